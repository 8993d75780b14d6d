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

    /// <summary>From it on the squad may grow, and fights may run faster.</summary>
    private const int RoundOfFreedom = 3;

    /// <summary>Seconds of game time without a purchase or a new offer, after which nobody is about to click on.</summary>
    private const float PauseOfBuyer = 1.5f;

    /// <summary>A lesson holds the board: no way back, no buttons.</summary>
    private bool isTutorialProgress;

    // Lessons for the next fight.
    private bool isBattleManaTutorial;
    private bool isBattlePetSkillTutorial;
    private bool isBattleSpeedUpTutorial;

    private UITutorialWindow? TutorialWindow => windowController.GetWindowType<UITutorialWindow>();

    private bool IsTutorialProgress(TutorialStartEventType startEvent) => TutorialWindow?.IsTutorialProgress(startEvent) == true;

    private bool IsTaughtToBuy => IsTutorialProgress(TutorialStartEventType.FirstBattle1) || IsTutorialProgress(TutorialStartEventType.FirstBattle2);

    private TutorialStartEventType? LessonOfRound =>
        selectedSceneData.IsTutorialScene() && battleData.GetCurrentRound() is <= LessonRounds and not RoundOfFreedom and var round
            ? (TutorialStartEventType)round : null;

    /// <summary>Each of the first rounds has a lesson; that of the third waits until it is of use.</summary>
    private void CheckTutorialProcess()
    {
        if (Difficulty != WorldDifficulty.Normal || SceneType != SceneType.Stage) return;
        var round = battleData.GetCurrentRound();
        if (selectedSceneData.IsTutorialScene())
        {
            isBattleSpeedUpTutorial |= round == RoundOfFreedom && !IsKnown(TutorialStartEventType.SpeedUp);
            if (LessonOfRound is { } lesson) SetTutorialEvent(lesson);
        }

        TeachMoreRoom();
    }

    /// <summary>The heroes that the round's lesson is about stand there from the start, not only when it begins.</summary>
    private void RefreshSaleForRound()
    {
        if (LessonOfRound is { } lesson && !IsKnown(lesson) && Data.GetTutorial(lesson) is { SaleCharacterIdList: { Count: > 0 } heroes })
            battleData.SetForceSaleCharacters(heroes);
        battleData.RefreshSaleCharacters(true);
    }

    /// <summary>When the board is full and there is gold to change that.</summary>
    private void TeachMoreRoom()
    {
        if (selectedSceneData.IsTutorialScene() && battleData.GetCurrentRound() < RoundOfFreedom || TutorialWindow is not { IsOpened: false }) return;
        if (SceneType == SceneType.Stage && Board.IsReady() && battleData.IsSquadFull && dataStore.CanExpandSquad())
            SetTutorialEvent(TutorialStartEventType.FirstBattle3);
    }

    /// <summary>Amid buying, whoever clicks on in a steady rhythm would close the lesson unread. A drag that has begun since then ends first.</summary>
    private void TeachBuyer()
    {
        if (World.Service<Input>().Touches.Length > 0) Restart(nameof(TeachBuyer), PauseOfBuyer);
        else if (!windowController.IsOpenedWindow()) TeachMoreRoom();
    }

    /// <summary>Lessons are about the board, which rewards cover. They may bring lessons of their own.</summary>
    private IEnumerator<Wait> TeachAfterRewards()
    {
        // All buttons are there by the time that fights can run faster.
        if (battleData.GetCurrentRound() >= RoundOfFreedom) SetTutorialProcess(false);
        yield return NoReward();
        if (battleData.IsExistNoEquipItem()) SetTutorialEvent(TutorialStartEventType.FirstBattleGetEquipment);
        yield return NoReward();
        CheckTutorialProcess();

        Wait NoReward() => Wait.Until(() => !IsRewardShown() && TutorialWindow is not { IsOpened: true });
    }

    private static bool IsKnown(TutorialStartEventType startEvent) =>
        Data.GetTutorial(startEvent) is not { } lesson || State.GetTutorialProgress(lesson.Id) != null;

    private bool IsRewardShown() =>
        windowController.IsOpenedWindow<UIBattleItemGetResultWindow>()
        || windowController.IsOpenedWindow<UIBattleItemSelectWindow>()
        || windowController.IsOpenedWindow<UIBattleStageShopWindow>()
        || windowController.IsOpenedWindow<UIBattleRouletteWindow>();

    /// <summary>Once for each player.</summary>
    /// <returns>The lesson, when it has begun.</returns>
    private ClientTutorial? SetTutorialEvent(TutorialStartEventType startEvent)
    {
        if (IsKnown(startEvent) || Data.GetTutorial(startEvent) is not { } lesson) return null;
        if (lesson.SaleCharacterIdList.Count > 0 && !battleData.IsOnSale(lesson.SaleCharacterIdList))
        {
            battleData.SetForceSaleCharacters(lesson.SaleCharacterIdList);
            battleData.SelectSaleCharacters(false);
            WaitingWindow?.Refresh();
        }

        PrepareLesson(startEvent);
        if (lesson.IsFocusPlayer == 1) PointAtUnit();
        AnalyticsManager.Instance.LogTutorialProgress(1, lesson.Group);
        return windowController.OpenWindowType<UITutorialWindow>(window => window.tutorialId = lesson.Id) == null ? null : lesson;
    }

    private void PointAtUnit()
    {
        if (Board.GetAlivePlayersSameTeam(TeamType.Blue).FirstOrDefault() is { } unit)
            TutorialWindow?.SetForceFocusPosition(CodeHelper.WorldToUIPosition(characterCamera, overUICamera, unit.GetPosition()));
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

    /// <summary>Its flag stays until the round is won: the whole round runs at the player's speed.
    /// A player who has found the button needs no lesson, and at the highest speed a touch would slow the fight down.</summary>
    private void SetBattleTutorialSpeedUp()
    {
        if (Device.BattleSpeedUpStep <= 1) TeachInFight(TutorialStartEventType.SpeedUp);
    }

    private void TeachInFight(TutorialStartEventType startEvent)
    {
        if (SetTutorialEvent(startEvent) is { ChangeScaleZero: 1 }) World.Clock.TimeScale = 0;
    }
}
