using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Finished and skipped lessons.</summary>
public sealed partial class BattleMain
{
    /// <summary>A lesson that stopped the time is over.</summary>
    public override void OnEnd_ChangeTimeScaleTutorial() => ResumeTime();

    /// <summary>A player who skips the very first lesson has won the whole guided battle.</summary>
    public override void FinishTutorial(int tutorialId, int group, bool isSkip)
    {
        base.FinishTutorial(tutorialId, group, isSkip);
        if (isSkip && IsFirstLesson(tutorialId)) SkipFirstNight();
        else if (isSkip) CancelLessons();
        ResumeTime();
    }

    /// <summary>It comes only once: whoever leaves it later takes its presents along, too.</summary>
    private void SkipFirstNight()
    {
        CancelLessons();
        StopRound(winners: null);
        SetTutorialProcess(false);
        EndRun(isWon: true);
    }

    private protected override string SkipQuestion(int tutorialId) =>
        IsFirstLesson(tutorialId) ? "SkipTutorialConfirmDescAll" : base.SkipQuestion(tutorialId);

    public override void OnSetTutorialProgress(SetTutorialProgressResponse answer)
    {
        base.OnSetTutorialProgress(answer);
        if (answer.tutorialProgress is { } progress && IsFirstLesson(progress.tutorialId)) Device.IsFinishedFirstBattleTutorial = true;
    }

    private void CancelLessons()
    {
        isBattleManaTutorial = isBattlePetSkillTutorial = isBattleSpeedUpTutorial = false;
        CancelDueLessons();
    }

    /// <summary>A lesson about a fight that has ended waits for the next one.</summary>
    private void CancelDueLessons()
    {
        CancelCalls(nameof(SetBattleTutorialCharacterMp));
        CancelCalls(nameof(SetBattleTutorialPetSkill));
        CancelCalls(nameof(SetBattleTutorialSpeedUp));
    }

    private void ResumeTime()
    {
        ResetTimeScale();
        RefreshUserSpeedUp();
    }

    private static bool IsFirstLesson(int tutorialId) => Data.GetTutorial(tutorialId)?.EStartEventType == TutorialStartEventType.FirstBattle1;
}
