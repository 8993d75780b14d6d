using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Ends tutorials that were finished or skipped.</summary>
public sealed partial class BattleMain
{
    /// <summary>Called between two groups of tutorial steps if the first group paused the game time.</summary>
    public override void OnEnd_ChangeTimeScaleTutorial() => ResumeTime();

    /// <summary>Ends a tutorial. If the player skips the very first tutorial, the whole tutorial battle counts as won.</summary>
    public override void FinishTutorial(int tutorialId, int group, bool isSkip)
    {
        base.FinishTutorial(tutorialId, group, isSkip);
        if (isSkip && IsFirstTutorial(tutorialId)) SkipTutorialBattle();
        else if (isSkip) CancelTutorials();
        ResumeTime();
    }

    /// <summary>Ends the tutorial battle as a victory, because players can't play it again.</summary>
    private void SkipTutorialBattle()
    {
        CancelTutorials();
        StopRound(winners: null);
        SetTutorialProcess(false);
        EndRun(isWon: true);
    }

    private protected override string SkipQuestion(int tutorialId) =>
        IsFirstTutorial(tutorialId) ? "SkipTutorialConfirmDescAll" : base.SkipQuestion(tutorialId);

    public override void OnSetTutorialProgress(SetTutorialProgressResponse response)
    {
        base.OnSetTutorialProgress(response);
        if (response.tutorialProgress is { } progress && IsFirstTutorial(progress.tutorialId)) Device.IsFinishedFirstBattleTutorial = true;
    }

    private void CancelTutorials()
    {
        isBattleManaTutorial = isBattlePetSkillTutorial = isBattleSpeedUpTutorial = false;
        CancelDueTutorials();
    }

    /// <summary>Prevents the scheduled tutorials from starting in this fight. If they are still due, they start in the next fight.</summary>
    private void CancelDueTutorials()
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

    private static bool IsFirstTutorial(int tutorialId) => Data.GetTutorial(tutorialId)?.EStartEventType == TutorialStartEventType.FirstBattle1;
}
