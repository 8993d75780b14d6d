using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>The guided first battle: which lesson comes when, and what the board has to show for it.</summary>
public sealed partial class BattleMain
{
    private const int LessonRounds = 5;

    /// <summary>A lesson holds the board: no way back, no buttons.</summary>
    private bool isTutorialProgress;

    // Lessons for the next fight.
    private bool isBattleManaTutorial;
    private bool isBattlePetSkillTutorial;
    private bool isBattleSpeedUpTutorial;

    private UITutorialWindow? TutorialWindow => windowController.GetWindowType<UITutorialWindow>();

    private bool IsTutorialProgress(TutorialStartEventType startEvent) => TutorialWindow?.IsTutorialProgress(startEvent) == true;

    /// <summary>Each of the first rounds has a lesson.</summary>
    private void CheckTutorialProcess()
    {
        if (!selectedSceneData.IsTutorialScene() || Difficulty != WorldDifficulty.Normal) return;
        if (battleData.GetCurrentRound() is >= 1 and <= LessonRounds and var round) SetTutorialEvent((TutorialStartEventType)round);
    }

    /// <summary>The lesson of a round is about the board, which rewards cover. They may bring lessons of their own.</summary>
    private IEnumerator<Wait> TeachAfterRewards()
    {
        yield return Wait.Until(() => !IsRewardShown() && TutorialWindow is not { IsOpened: true });
        CheckTutorialProcess();
    }

    private bool IsRewardShown() =>
        windowController.IsOpenedWindow<UIBattleItemGetResultWindow>()
        || windowController.IsOpenedWindow<UIBattleItemSelectWindow>()
        || windowController.IsOpenedWindow<UIBattleStageShopWindow>()
        || windowController.IsOpenedWindow<UIBattleRouletteWindow>();

    /// <summary>Once for each player.</summary>
    /// <returns>The lesson, when it has begun.</returns>
    private ClientTutorial? SetTutorialEvent(TutorialStartEventType startEvent)
    {
        if (Data.GetTutorial(startEvent) is not { } lesson || State.GetTutorialProgress(lesson.Id) != null) return null;
        if (lesson.SaleCharacterIdList.Count > 0)
        {
            battleData.SetForceSaleCharacters(lesson.SaleCharacterIdList);
            battleData.SelectSaleCharacters(false);
            WaitingWindow?.Refresh();
        }

        PrepareLesson(startEvent);
        if (lesson.IsFocusPlayer == 1 && Board.GetAlivePlayersSameTeam(TeamType.Blue).FirstOrDefault() is { } unit)
            TutorialWindow?.SetForceFocusPosition(CodeHelper.WorldToUIPosition(characterCamera, overUICamera, unit.GetPosition()));
        AnalyticsManager.Instance.LogTutorialProgress(1, lesson.Group);
        return windowController.OpenWindowType<UITutorialWindow>(window => window.tutorialId = lesson.Id) == null ? null : lesson;
    }

    private void PrepareLesson(TutorialStartEventType startEvent)
    {
        switch (startEvent)
        {
            case TutorialStartEventType.FirstBattle1:
                SetTutorialProcess(true);
                isBattleManaTutorial = true;
                ForceSetWaitingRoomCamera();
                break;
            case TutorialStartEventType.FirstBattle2: isBattlePetSkillTutorial = true; break;
            case TutorialStartEventType.FirstBattle3: isBattleSpeedUpTutorial = true; break;
            case TutorialStartEventType.FirstBattleItemShop: SetTutorialProcess(false); break;
        }
    }

    private void SetTutorialProcess(bool isProgress)
    {
        isTutorialProgress = isProgress;
        Hud?.ShowBtns(!isProgress);
    }

    private void SetBattleTutorialCharacterMp()
    {
        isBattleManaTutorial = false;
        TeachInFight(TutorialStartEventType.FirstBattleMp);
    }

    private void SetBattleTutorialPetSkill()
    {
        isBattlePetSkillTutorial = false;
        TeachInFight(TutorialStartEventType.FirstBattlePetSkill);
    }

    /// <summary>Its flag stays until the round is won: the whole round runs at the player's speed.</summary>
    private void SetBattleTutorialSpeedUp() => TeachInFight(TutorialStartEventType.SpeedUp);

    private void TeachInFight(TutorialStartEventType startEvent)
    {
        if (SetTutorialEvent(startEvent) is { ChangeScaleZero: 1 }) World.Clock.TimeScale = 0;
    }
}
