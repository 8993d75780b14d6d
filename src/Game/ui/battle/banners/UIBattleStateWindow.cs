using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>A banner between two phases of a battle, such as "Victory" or the number of the next round. Closes by itself.</summary>
public sealed partial class UIBattleStateWindow : UIBattleWindowBase
{
    /// <summary>The opacity of the backdrop, if the banner has one. After a victory, the board itself darkens behind the winners.</summary>
    private const float Darkness = 0.78f, DarknessAfterDefeat = 0.35f, DarknessAfterVictory = 0.18f;

    /// <summary>How long the long and short banners are shown, and how long a banner takes to slide in or out, in seconds of game time.</summary>
    private const float Long = 3, Short = 2, SlideSeconds = 0.3f;

    /// <summary>If the board changes, the dark cover starts to appear this many seconds before the banner closes.</summary>
    private const float CoverSeconds = 0.4f;

    /// <summary>Seconds until the dark cover has faded out after a banner. The next banner waits, because the cover would darken it.</summary>
    private const float LiftSeconds = 0.35f;

    public SceneObject victory = null!;
    public SceneObject fail = null!;
    public SceneObject startRound = null!;
    public Label roundText = null!;
    public Label victoryText = null!;
    public Label failText = null!;

    /// <summary>The backdrop of the banner. It catches touches.</summary>
    public Image blockerImage = null!;
    public ScaleTween titleTweenScale = null!;

    /// <summary>The tween that makes the backdrop opaque after a round, to hide the board while the units are placed again.</summary>
    public AlphaTween cover = null!;

    /// <summary>The sounds of a victory and of a defeat.</summary>
    public VisualEffect wonSound = null!, lostSound = null!;

    /// <summary>Seconds between the opening of the window and the effect on the title.</summary>
    public float textEffectDelayTime;
    public string textEffectName = "";
    public SceneObject textEffectPivot = null!;

    [SetByCode]
    public BattleUIState state;

    /// <summary>The number of the round, or of the floor in a tower.</summary>
    [SetByCode]
    public int round;

    /// <summary>Whether the board changes after the banner. If so, a dark cover hides the change.</summary>
    [SetByCode]
    public bool isBoardChanging;

    private VisualEffect? textEffect;

    /// <summary>The game time when the dark cover has faded out after the previous banner, in seconds.</summary>
    private double liftedAt;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // In a total war, announce only the squad's result, because the loser's next squad can still win.
        victoryText.Text = GetText(state == BattleUIState.PvPTotalWarRoundWin ? "SquadWon" : "Victory");
        failText.Text = GetText(state == BattleUIState.PvPTotalWarRoundLose ? "SquadLost" : "Lose");
        foreach (var banner in new[] { victory, fail, startRound, gameLife, titleTweenScale.Object }) banner.IsActive = false;
        blockerImage.Alpha = state switch
        {
            BattleUIState.Start or BattleUIState.StartBattleGroundRound or BattleUIState.PvPTotalWarRoundStart => Darkness,
            BattleUIState.Fail => DarknessAfterDefeat,
            BattleUIState.Victory => DarknessAfterVictory,
            _ => 0,
        };
        cover.Enabled = false;
        ShowBanner();
        PutAside();
        if (liftedAt > World.Clock.Time) CallLater(nameof(SlideIn), (float)(liftedAt - World.Clock.Time));
        else SlideIn();
        openSound = startRound.IsActive ? UISoundEffectType.Window_Normal : UISoundEffectType.None;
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

    /// <summary>Slides the banner out before the window closes.</summary>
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
