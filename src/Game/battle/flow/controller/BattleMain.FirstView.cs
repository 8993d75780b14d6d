using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Prepares what the player sees when a battle opens: heroes, banners and buttons, depending on the mode.</summary>
public sealed partial class BattleMain
{
    private void OnFinishPreload()
    {
        SpawnEnemies();
        WaitingWindow?.SetEnableSpecialBtn(false);
        PrepareScene();
        ShowWaitingWindowButtons();
        ResetAllPlayerStatus();
        if (!isSavedBattle || battleData.GetCurrentRound() == 1) CheckTutorialProcess();
        // Don't open a banner during the first tutorial, because the banner would cover the shop.
        if (SceneType.IsFixedCamera() || isTutorialProgress) return;
        if (SceneType == SceneType.Stage) ShowRoundUI();
        // A daily dungeon has already opened its own banner, which starts the fight when it closes.
        else if (SceneType != SceneType.DailyDungeon)
            windowController.OpenBattleStateWindow(BattleUIState.StartNormalStage, battleData.GetCurrentRound());
    }

    private void PrepareScene()
    {
        switch (SceneType)
        {
            case SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar:
                SpawnSavedPlayers();
                windowController.OpenWindowType<UIPvPBattleVSWindow>();
                break;
            case SceneType.DailyDungeon: StartSavedFormation(BattleUIState.StartDailyDungeon, 0); break;
            case SceneType.InfiniteTower: StartSavedFormation(BattleUIState.StartInfiniteTower, Data.SelectedInfiniteTowerFloor); break;
            case SceneType.GuildRaidBoss: StartSavedFormation(BattleUIState.StartGuildRaidBoss, 0); break;
            case SceneType.TrialDungeon when !isSavedBattle: AddTrialHeroes(); break;
        }
    }

    private void StartSavedFormation(BattleUIState banner, int round)
    {
        SpawnSavedPlayers();
        // Make room for all heroes, so that a hero who is moved to the bench between two fights can return.
        battleData.SetForceSquadCapacity(Math.Max(battleData.SquadCapacity, battleData.GetBattleFieldCharacterCount()));
        windowController.CloseAllWindow();
        windowController.OpenBattleStateWindow(banner, round);
    }

    /// <summary>Adds the heroes that the player has borrowed for the trial. They start with a high battle grade.</summary>
    private void AddTrialHeroes()
    {
        var members = State.GetBattleSquadPresetId(GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID)
            .FindAll(static member => member.characterId != 0);
        foreach (var member in members)
        {
            var hero = battleData.AddBattleCharacter(
                State.GetTrialCharacter(member.characterId), GameFixedConfig.TRIAL_CHARACTER_BATTLE_GRADE, out _);
            if (hero != null) CreateGroundCharacter(hero, isWaiting: true, isResetAllStatus: false);
        }

        battleData.SetForceSquadCapacity(members.Count);
        RefreshWaitingPlayer();
    }

    private void ShowWaitingWindowButtons()
    {
        WaitingWindow?.normalShopBtn.Object.Parent!.IsActive = SceneType.IsNormalShopBtnEnabled();
        WaitingWindow?.shopBtn.Object.IsActive = SceneType.IsFormationShopBtnEnabled();
        // Hide the briefing in modes that have no rewards or shops between rounds, such as daily dungeons.
        WaitingWindow?.briefObj.IsActive = SceneType.IsBattleRoundType();
        WaitingWindow?.ShowTrade(SceneType.HasBattleGold(), SceneType.IsSellingHeroes());
        WaitingWindow?.saleLockBtn.Object.IsActive = SceneType.IsBattleRoundType();
        WaitingWindow?.rouletteBtn.Object.IsActive = SceneType.IsFormationRouletteBtnEnabled();
        WaitingWindow?.setFormationBtn.Object.IsActive = SceneType.IsSetFormationBtnEnabled();
        WaitingWindow?.totalWarAFormationBtn.Object.IsActive = SceneType == SceneType.PvPTotalWarFormation;
    }

    public void OnStartPvP_Battle()
    {
        windowController.CloseAllWindow();
        BattleStartProcess();
    }
}
