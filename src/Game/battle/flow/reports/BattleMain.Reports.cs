using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What the server is told when a run is over.</summary>
public sealed partial class BattleMain
{
    /// <summary>The run has been reported, and is not stored any more.</summary>
    private bool isRunOver;

    /// <summary>A run ends once, whatever still happens on the board.</summary>
    private void EndRun(Action report)
    {
        if (isRunOver) return;
        isRunOver = true;
        ForgetSavedRun();
        report();
    }

    private void ClearServerProcess(bool isClear) => EndRun(() => Report(isClear));

    private void Report(bool isClear)
    {
        if (SceneType == SceneType.Stage)
        {
            var round = isClear ? CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty) : battleData.GetCurrentRound() - 1;
            if (!TryShowStory(selectedSceneData.ClearStoryDialogId, () => ClearProcessStage(isClear, round))) ClearProcessStage(isClear, round);
        }
        else if (isClear) ReportVictory();
        else ShowClearResultWindow(false);
    }

    private void ReportVictory()
    {
        switch (SceneType)
        {
            case SceneType.DailyDungeon: Server.ClearDailyDungeon(State.StageBattle, Data.SelectedStageDifficulty); break;
            case SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar: Server.FinishPvP(Device.SelectedPvPType, PvPResult.Win); break;
            case SceneType.InfiniteTower: Server.FinishInfiniteTower(); break;
            case SceneType.BattleGround: FinishBattleGround(); break;
            case SceneType.GuildRaidBoss: FinishGuildRaid(); break;
            case SceneType.EventBossDungeon: FinishEventDungeon(GameEventType.BossDungeon); break;
            case SceneType.EventHeroDungeon: FinishEventDungeon(GameEventType.HeroDungeon); break;
            case SceneType.EventScarecrowDungeon: FinishEventDungeon(GameEventType.ScarecrowDungeon); break;
            case SceneType.AlchemistDungeon:
                Server.FinishAlchemistDungeon(Device.LastSelectedPresetId, (int)Device.SelectedAlchemistDifficultyType, State.StageBattle.token);
                break;
            case SceneType.TrialDungeon: Server.FinishTrialDungeon(Device.LastSelectedPresetId, State.StageBattle.token); break;
        }
    }

    private void ClearProcessStage(bool isClear, int clearRound) => Server.ClearStageBattle(
        State.StageBattle, Device.StageBattleMode, isClear, Device.SelectedWorldDifficulty, clearRound, Board.KillMonsterCount,
        AchievedMissions(), Device.LastSelectedPresetId);

    private List<int> AchievedMissions() => Data.GetStageBattleMissions(State.StageBattle.sceneId, Device.SelectedWorldDifficulty)
        .FindAll(IsAchieved).ConvertAll(static mission => mission.Order);

    private static bool IsAchieved(ClientStageBattleMission mission) => mission.EMissionType switch
    {
        StageBattleMissionType.NoDeathRound => !Board.IsRoundFail,
        StageBattleMissionType.NoUseEquipment => !Board.IsEquipItem,
        StageBattleMissionType.NoUseGuardian => !Board.IsUsePetSkill,
        _ => false,
    };

    private void FinishBattleGround() => Server.FinishBattleGround(State.StageBattle, battleData.GetCurrentRound(), score);

    private void FinishEventDungeon(GameEventType eventType) => Server.FinishEventBossDungeon(
        State.StageBattle, Device.SelectedEventBossDungeonDifficulty, eventType, CodeHelper.GetEventDungeonSubId(eventType, selectedSceneData.Id));

    private void FinishGuildRaid()
    {
        if (Device.IsGuildRaidPractice) ShowGuildRaidResult(guildRaidDamage);
        else Server.FinishGuildRaid(Device.GetLastGuildBossId(), guildRaidDamage);
        Device.IsGuildRaidPractice = false;
    }
}
