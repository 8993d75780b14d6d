using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Celebrates a mode or feature that the player has just unlocked.</summary>
public sealed class UIContentsOpenWindow : UILobbyWindowBase
{
    public Label contentsNameText = null!;
    public Label purposeText = null!;
    public Image contentsIcon = null!;
    public string textEffectName = "";

    /// <summary>Seconds between the opening of the window and the effect on the title.</summary>
    public float textEffectDelayTime;
    public SceneObject effectPivot = null!;
    public ScaleTween textTweenScale = null!;

    [SetByCode]
    public ContentsOpenType contentsOpenType;

    private VisualEffect? textEffect;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // If the content has no table row, Refresh has already closed the window again.
        if (!IsOpened) return;
        textEffect ??= CreateVisualEffect(textEffectName, effectPivot, isPlay: false);
        if (textEffect != null) textEffect.Object.IsActive = false;
        CallLater(nameof(ShowTextEffect), textEffectDelayTime);
        textTweenScale.Play();
    }

    public override void Refresh()
    {
        base.Refresh();
        contentsNameText.Text = GetText(contentsOpenType.ToString());
        purposeText.Text = PurposeOf(contentsOpenType) is { } key ? GetText(key) : "";
        if (dataStore.GetContentsOpenData(contentsOpenType) is { } row)
        {
            contentsIcon.Sprite = CodeHelper.GetSprite(row.ResourceAtlas, row.ResourceImage);
            return;
        }

        Log.Warning("UIContentsOpenWindow::Refresh() - ContentsOpenData is null ContentsOpenType :" + contentsOpenType);
        BackWindow();
    }

    public override void CloseWindow()
    {
        // Report the closing only if the window was open. This method is also called once when the window is initialised.
        var wasOpened = IsOpened;
        base.CloseWindow();
        if (wasOpened) eventHandler.OnClose_ContentsOpenWindow(contentsOpenType);
    }

    public void ShowTextEffect()
    {
        if (textEffect == null) return;
        textEffect.Object.IsActive = true;
        textEffect.Play();
    }

    /// <summary>Returns the key of the text that explains the new mode, or null if there is none.</summary>
    private static string? PurposeOf(ContentsOpenType type) => type switch
    {
        ContentsOpenType.DailyDungeon or ContentsOpenType.InfiniteTower or ContentsOpenType.BattleGround or ContentsOpenType.AlchemistDungeon
            => $"BattleMode_{type}_Desc",
        ContentsOpenType.TrialDungeon => "BattleMode_Trial_Desc",
        ContentsOpenType.PvP => "PvP_Normal_Desc",
        ContentsOpenType.OfflineMode => "OfflineMode_Purpose",
        ContentsOpenType.TwoXMode => "ContentsHelpType_StageTwoXMode",
        ContentsOpenType.StageTotalWar => "StageTotalWarModeDesc",
        >= ContentsOpenType.StageHard and <= ContentsOpenType.StageHell5 => "HarderStages_Purpose",
        _ => null,
    };
}
