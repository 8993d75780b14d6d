using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The banner between two phases of a battle. It closes by itself, and the battle goes on from what it reports.</summary>
public sealed partial class UIBattleStateWindow : UIBattleWindowBase
{
    /// <summary>Of the board behind the banner. After a round its winners hop there, and stay to be seen.</summary>
    private const float Darkness = 0.78f, DarknessAfterRound = 0.35f;

    /// <summary>Seconds of game time.</summary>
    private const float Long = 3, Short = 2, SlideSeconds = 0.3f;

    /// <summary>Of the end that the cover takes: it falls, then all is dark for a moment.</summary>
    private const float CoverSeconds = 0.4f;

    /// <summary>From the end of a banner until the cover has gone, with which the next one would be dimmed.</summary>
    private const float LiftSeconds = 0.35f;

    public SceneObject victory = null!;
    public SceneObject fail = null!;
    public SceneObject startRound = null!;
    public Label roundText = null!;
    public Label victoryText = null!;
    public Label failText = null!;

    /// <summary>Lies under the banner and catches touches.</summary>
    public Image blockerImage = null!;
    public ScaleTween titleTweenScale = null!;

    /// <summary>Covers a board that changes: what is placed for the next round stands there when it is seen again.</summary>
    public AlphaTween cover = null!;

    /// <summary>Only heard.</summary>
    public VisualEffect wonSound = null!, lostSound = null!;

    /// <summary>Seconds.</summary>
    public float textEffectDelayTime;
    public string textEffectName = "";
    public SceneObject textEffectPivot = null!;

    [SetByCode]
    public BattleUIState state;

    /// <summary>Or the floor of a tower.</summary>
    [SetByCode]
    public int round;

    /// <summary>When the banner has closed.</summary>
    [SetByCode]
    public bool isBoardChanging;

    private VisualEffect? textEffect;

    /// <summary>In game time: from then on the cover that the last banner left behind dims nothing.</summary>
    private double liftedAt;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // A squad of a total war is no more than a part of its side.
        victoryText.Text = GetText(state == BattleUIState.PvPTotalWarRoundWin ? "SquadWon" : "Victory");
        failText.Text = GetText(state == BattleUIState.PvPTotalWarRoundLose ? "SquadLost" : "Lose");
        foreach (var banner in new[] { victory, fail, startRound, gameLife, titleTweenScale.Object }) banner.IsActive = false;
        blockerImage.Alpha = state switch
        {
            BattleUIState.Start or BattleUIState.StartBattleGroundRound or BattleUIState.PvPTotalWarRoundStart => Darkness,
            BattleUIState.Victory or BattleUIState.Fail => DarknessAfterRound,
            _ => 0,
        };
        cover.Enabled = false;
        ShowBanner();
        PutAside();
        if (liftedAt > World.Clock.Time) CallLater(nameof(SlideIn), (float)(liftedAt - World.Clock.Time));
        else SlideIn();
        if (victory.IsActive) wonSound.PlaySound();
        if (fail.IsActive) lostSound.PlaySound();
        if (state == BattleUIState.Start) return;
        var length = state is BattleUIState.Victory or BattleUIState.Fail or BattleUIState.StartBattleGroundRound ? Long : Short;
        CallLater(nameof(SlideOut), length - SlideSeconds);
        if (isBoardChanging) CallLater(nameof(CoverBoard), length - CoverSeconds);
        CallLater(nameof(Finish), length);
    }

    public void SetRound(int round) => this.round = round;

    public override void OnBackKey() { }

    public void Finish()
    {
        var ended = state;
        if (isBoardChanging) liftedAt = World.Clock.Time + LiftSeconds;
        CloseStackWindow();
        iuiBattleEventHandler.CloseBattleStateWindow(ended == BattleUIState.StartNormalStage ? BattleUIState.StartStageRound : ended);
    }

    /// <summary>So that it is gone when the window closes.</summary>
    public void SlideOut()
    {
        foreach (var slide in ShownSlides())
        {
            slide.ClosedPosition = slide.ClosedPosition with { X = Math.Abs(slide.ClosedPosition.X) };
            slide.Close();
        }
    }

    private void CoverBoard()
    {
        cover.From = blockerImage.Alpha;
        cover.Play();
    }

    public void PlayTextEffect()
    {
        if (textEffect == null) return;
        textEffect.Object.IsActive = true;
        textEffect.Play();
    }

    private void SlideIn()
    {
        foreach (var slide in ShownSlides()) slide.Open();
    }

    private void PutAside()
    {
        foreach (var slide in ShownSlides())
        {
            slide.ClosedPosition = slide.ClosedPosition with { X = -Math.Abs(slide.ClosedPosition.X) };
            slide.JumpTo(0);
        }
    }

    private IEnumerable<OpenCloseTween> ShownSlides() =>
        new[] { victory, fail, startRound }.Where(static banner => banner.IsActive).Select(static banner => banner.GetComponent<OpenCloseTween>()!);

    private void ShowBanner()
    {
        switch (state)
        {
            case BattleUIState.Victory: ShowVictory(); break;
            case BattleUIState.PvPTotalWarRoundWin: victory.IsActive = true; break;
            case BattleUIState.Fail:
                ShowLives();
                fail.IsActive = true;
                break;
            case BattleUIState.PvPTotalWarRoundLose: fail.IsActive = true; break;
            case BattleUIState.StartBattleGroundRound or BattleUIState.StartStageRound or BattleUIState.PvPTotalWarRoundStart:
                ShowText(string.Format(GetText("NumberRound"), round));
                break;
            case BattleUIState.StartInfiniteTower: ShowText(string.Format(GetText("NumberFloor"), round)); break;
            case BattleUIState.StartGuildRaidBoss: ShowText(GetText("GuildRaid")); break;
            case BattleUIState.StartDailyDungeon: ShowText(GetText("DailyDungeon")); break;
        }
    }

    private void ShowVictory()
    {
        victory.IsActive = true;
        textEffect ??= CreateVisualEffect(textEffectName, textEffectPivot, isPlay: false);
        if (textEffect != null) textEffect.Object.IsActive = false;
        CallLater(nameof(PlayTextEffect), textEffectDelayTime);
        titleTweenScale.Object.IsActive = true;
        titleTweenScale.Play();
    }

    private void ShowText(string text)
    {
        startRound.IsActive = true;
        roundText.Text = text;
    }
}
