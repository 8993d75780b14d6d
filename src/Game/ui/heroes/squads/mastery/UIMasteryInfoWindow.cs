using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the bonus that a mastery gives a squad now, and the bonus after the next mastery point.</summary>
public sealed class UIMasteryInfoWindow : UILobbyWindowBase
{
    public int masteryId;
    public int presetId;

    public Image icon = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public Label descText = null!;
    public Label currentText = null!;
    public Label nextText = null!;

    /// <summary>The text that explains the mastery's effect.</summary>
    public Label aboutText = null!;
    public Button levelUpBtn = null!;

    /// <summary>The parent of the next bonus and the upgrade button. Hidden while the mastery is locked.</summary>
    public SceneObject levelUpInfo = null!;

    /// <summary>The message that is shown if the masteries before this one are still too low.</summary>
    public SceneObject notEnoughPreconditionDesc = null!;
    public string enhanceBtnEffectName = "";
    public string enhanceCharacterEffectName = "";

    private VisualEffect? enhanceBtnEffect;
    private VisualEffect? enhanceCharacterEffect;

    public override void Refresh()
    {
        base.Refresh();
        if (dataStore.GetMasteryData(masteryId) is not { } row) return;
        var level = dataStore.GetServerMasteryLevel(presetId, masteryId);
        var isOpen = dataStore.CheckPreconditionMastery(presetId, masteryId);
        icon.Sprite = CodeHelper.GetSprite("UI_Mastery", row.ResourceIcon);
        icon.SetGrayScale(!isOpen);
        nameText.Text = GetText(row.NameKey);
        aboutText.Text = GetText(row.DescKey);
        levelText.Text = $"{level} / {row.MaxLevel}";
        currentText.Text = level > 0 ? CodeHelper.GetMasteryStatusText(row, level) : GetText("NoEffect");
        nextText.Text = level < row.MaxLevel ? CodeHelper.GetMasteryStatusText(row, level + 1) : GetText("MaxLevel");
        descText.Text = isOpen ? "" : GetText("ReleasePrevMastery");
        levelUpInfo.IsActive = isOpen;
        notEnoughPreconditionDesc.IsActive = !isOpen;
        SetRefusal(levelUpBtn, dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true } ? "SquadIsConfirmed"
            : !isOpen ? "ReleasePrevMastery"
            : level >= row.MaxLevel ? "MaxLevel"
            : dataStore.GetRemainMasterPoint(presetId) > 0 ? "" : "NotEnoughPoint");
    }

    public void PlayLevelUpEffect()
    {
        PlayEffect(ref enhanceBtnEffect, enhanceBtnEffectName, levelUpBtn.Object);
        PlayEffect(ref enhanceCharacterEffect, enhanceCharacterEffectName, icon.Object);
    }

    public void OnClick_LevelUp() => eventHandler.OnClick_LevelUpMastery(presetId, masteryId);
}
