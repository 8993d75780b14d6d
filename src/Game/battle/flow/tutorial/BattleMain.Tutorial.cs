using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Starts the tutorials in battles, and prepares the battle for them.</summary>
public sealed partial class BattleMain
{
    private const int TutorialRounds = 5;

    /// <summary>The first round of the tutorial battle in which the speed button and the tutorial about expanding the squad can appear.</summary>
    private const int FirstFreeRound = 3;

    /// <summary>
    /// Seconds of game time to wait after a purchase or a refresh of the shop before a tutorial opens, so that the tutorial doesn't interrupt a
    /// series of clicks.
    /// </summary>
    private const float PauseOfBuyer = 1.5f;

    /// <summary>Whether tutorials guide the player through the first rounds. Meanwhile, the player can't go back, and some buttons are hidden.</summary>
    private bool isTutorialProgress;

    // Whether the tutorials about MP and pet skills are due in the next fight.
    private bool isBattleManaTutorial;
    private bool isBattlePetSkillTutorial;

    /// <summary>Whether the round includes the tutorial about the speed button. Reset when the round is won or the player skips a tutorial.</summary>
    private bool isBattleSpeedUpTutorial;

    private UITutorialWindow? TutorialWindow => windowController.GetWindowType<UITutorialWindow>();

    private bool IsTutorialProgress(TutorialStartEventType startEvent) => TutorialWindow?.IsTutorialProgress(startEvent) == true;

    private bool IsBuyingTutorial => IsTutorialProgress(TutorialStartEventType.FirstBattle1) || IsTutorialProgress(TutorialStartEventType.FirstBattle2);

    private TutorialStartEventType? TutorialOfRound =>
        selectedSceneData.IsTutorialScene() && battleData.GetCurrentRound() is <= TutorialRounds and not FirstFreeRound and var round
            ? (TutorialStartEventType)round : null;

    /// <summary>Starts the tutorial of the round, if there is one.</summary>
    private void CheckTutorialProcess()
    {
        if (Difficulty != WorldDifficulty.Normal || SceneType != SceneType.Stage) return;
        var round = battleData.GetCurrentRound();
        if (selectedSceneData.IsTutorialScene())
        {
            isBattleSpeedUpTutorial |= round == FirstFreeRound && !IsKnown(TutorialStartEventType.SpeedUp);
            if (TutorialOfRound is { } tutorial) SetTutorialEvent(tutorial);
        }

        // The tutorial of the third round starts as soon as the player can expand the squad.
        StartSquadSizeTutorial();
    }

    /// <summary>
    /// Refreshes the sale list after a round, unless the player has locked the list. If a tutorial is due, the new list contains the tutorial's
    /// heroes, because the list would otherwise change when the tutorial begins.
    /// </summary>
    private void RefreshSaleForRound()
    {
        if (TutorialOfRound is { } tutorial && !IsKnown(tutorial) && Data.GetTutorial(tutorial) is { SaleCharacterIdList: { Count: > 0 } heroes })
            battleData.SetForceSaleCharacters(heroes);
        battleData.RefreshSaleCharacters(true);
    }

    /// <summary>Starts the tutorial about expanding the squad, if the squad is full and the player has enough gold to expand it.</summary>
    private void StartSquadSizeTutorial()
    {
        if (selectedSceneData.IsTutorialScene() && battleData.GetCurrentRound() < FirstFreeRound || TutorialWindow is not { IsOpened: false }) return;
        if (SceneType == SceneType.Stage && Board.IsReady() && battleData.IsSquadFull && dataStore.CanExpandSquad())
            SetTutorialEvent(TutorialStartEventType.FirstBattle3);
    }

    /// <summary>Starts a tutorial when the player has stopped buying. A player who is still clicking would close it unread.</summary>
    private void StartTutorialAfterBuying()
    {
        if (World.Service<Input>().Touches.Length > 0) Restart(nameof(StartTutorialAfterBuying), PauseOfBuyer);
        else if (!windowController.IsOpenedWindow()) StartSquadSizeTutorial();
    }

    /// <summary>Starts the tutorials of the preparation screen when all reward windows have closed.</summary>
    private IEnumerator<Wait> StartTutorialsAfterRewards()
    {
        // From this round on, show all buttons and let the player go back.
        if (battleData.GetCurrentRound() >= FirstFreeRound) SetTutorialProcess(false);
        yield return NoReward();
        if (battleData.IsExistNoEquipItem()) SetTutorialEvent(TutorialStartEventType.FirstBattleGetEquipment);
        yield return NoReward();
        CheckTutorialProcess();

        Wait NoReward() => Wait.Until(() => !IsRewardShown() && TutorialWindow is not { IsOpened: true });
    }

    private static bool IsKnown(TutorialStartEventType startEvent) =>
        Data.GetTutorial(startEvent) is not { } tutorial || State.GetTutorialProgress(tutorial.Id) != null;

    private bool IsRewardShown() =>
        windowController.IsOpenedWindow<UIBattleItemGetResultWindow>()
        || windowController.IsOpenedWindow<UIBattleItemSelectWindow>()
        || windowController.IsOpenedWindow<UIBattleStageShopWindow>()
        || windowController.IsOpenedWindow<UIBattleRouletteWindow>();

    /// <summary>Starts a tutorial and returns it.</summary>
    /// <returns>Null if there is no such tutorial, or if the player has already finished it.</returns>
    private ClientTutorial? SetTutorialEvent(TutorialStartEventType startEvent)
    {
        if (IsKnown(startEvent) || Data.GetTutorial(startEvent) is not { } tutorial) return null;
        if (tutorial.SaleCharacterIdList.Count > 0 && !battleData.IsOnSale(tutorial.SaleCharacterIdList))
        {
            battleData.SetForceSaleCharacters(tutorial.SaleCharacterIdList);
            battleData.SelectSaleCharacters(false);
            WaitingWindow?.Refresh();
        }

        PrepareTutorial(startEvent);
        if (tutorial.IsFocusPlayer == 1) PointAtUnit();
        AnalyticsManager.Instance.LogTutorialProgress(1, tutorial.Group);
        return windowController.OpenWindowType<UITutorialWindow>(window => window.tutorialId = tutorial.Id) == null ? null : tutorial;
    }

    private void PointAtUnit()
    {
        if (Board.GetAlivePlayersSameTeam(TeamType.Blue).FirstOrDefault() is { } unit)
            TutorialWindow?.SetForceFocusPosition(CodeHelper.WorldToUIPosition(characterCamera, overUICamera, unit.GetPosition()));
    }

    private void PrepareTutorial(TutorialStartEventType startEvent)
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
        StartTutorialInFight(TutorialStartEventType.FirstBattleMp);
    }

    private void SetBattleTutorialPetSkill()
    {
        isBattlePetSkillTutorial = false;
        StartTutorialInFight(TutorialStartEventType.FirstBattlePetSkill);
    }

    /// <summary>Starts the tutorial about the speed button, unless the player has already increased the speed.</summary>
    /// <remarks>Doesn't reset <see cref="isBattleSpeedUpTutorial"/>, which is needed until the round is won.</remarks>
    private void SetBattleTutorialSpeedUp()
    {
        if (Device.BattleSpeedUpStep <= 1) StartTutorialInFight(TutorialStartEventType.SpeedUp);
    }

    private void StartTutorialInFight(TutorialStartEventType startEvent)
    {
        if (SetTutorialEvent(startEvent) is { ChangeScaleZero: 1 }) World.Clock.TimeScale = 0;
    }
}
