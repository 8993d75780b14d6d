using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Rolling on until a wanted line comes up. The lobby's controller rolls; here the player sees it and can end it.</summary>
public sealed partial class UICharacterDiceStatusWindow
{
    /// <summary>Covers the controls, but for the one that ends it.</summary>
    public SceneObject autoAssign = null!;

    /// <summary>Tells what is looked for.</summary>
    public SceneObject autoDiceInfo = null!;
    public Label autoDiceGradText = null!;
    public Image autoDiceGradImage = null!;
    public SceneObject autoStatusGrid = null!;

    [SetByCode]
    public bool isAutoDice;

    private readonly List<UICharacterDiceStatusAutoSlot> autoSlots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        SetAutoDice(false);
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        SetAutoDice(false);
    }

    public void SetAutoDice(bool isAutoDice)
    {
        if (this.isAutoDice && !isAutoDice) GuardFinds();
        this.isAutoDice = isAutoDice;
        autoAssign.IsActive = autoDiceInfo.IsActive = isAutoDice;
    }

    public void SetAutoDiceInfo(CharacterDiceGrade grade, Dictionary<CharacterStatusType, bool> gradeEnableInfos)
    {
        autoDiceGradText.Text = GetText(grade.ToString());
        autoDiceGradImage.Sprite = DiceTexts.IconOf(grade);
        UIHelper.CreateSlot(nameof(UICharacterDiceStatusAutoSlot), autoSlots, autoStatusGrid, 1, gradeEnableInfos.Count);
        UIHelper.ShowSlots(autoSlots, [.. gradeEnableInfos.Keys], (slot, stat) => slot.statusText.Text = GetText(stat.ToString()));
    }

    public void OnClick_CancelAuto() => SetAutoDice(false);

    /// <summary>What ends the rolling lies over the button that would roll away what was found. Perhaps it has just ended by itself.</summary>
    private void GuardFinds()
    {
        AwaitPause();
        MustBeSeen();
    }
}
