using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The automatic mode, which keeps rolling dice lines (random stat bonuses) to get one that the player wants.</summary>
public sealed partial class UICharacterDiceStatusWindow
{
    /// <summary>The overlay that blocks the panel's controls, except the stop button.</summary>
    public SceneObject autoAssign = null!;

    /// <summary>The panel that shows which grade and stats end the automatic rolling.</summary>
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
        if (this.isAutoDice && !isAutoDice) IgnoreLateClicks();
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

    /// <summary>Ignores clicks for a moment. The roll button replaces the stop button, so a late click would start a new roll.</summary>
    private void IgnoreLateClicks()
    {
        AwaitPause();
        IgnoreEarlyPresses();
    }
}
