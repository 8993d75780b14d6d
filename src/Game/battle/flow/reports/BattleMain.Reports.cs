using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.Battle;

/// <summary>What the server is told when a run is over.</summary>
public sealed partial class BattleMain
{
    /// <summary>The run has been reported, and is not stored any more.</summary>
    private bool isRunOver;

    /// <summary>What the server has been told about the run's end, until it answers.</summary>
    private Action? unansweredReport;

    /// <summary>A run ends once, whatever still happens on the board.</summary>
    private void EndRun(Action report)
    {
        if (isRunOver) return;
        isRunOver = true;
        ForgetSavedRun();
        unansweredReport = report;
        report();
    }

    /// <summary>A report that has not reached the server can be sent again: all that was won in the run depends on it.</summary>
    private void OnServerRespond(int error)
    {
        if (unansweredReport is { } report && (ServerErrorCode)error is ServerErrorCode.CANNOT_CONNECT_SERVER or ServerErrorCode.NO_REACHABLE_NETWORK)
            windowController.OpenOptionalConfirmWindow(Text(((ServerErrorCode)error).ToString()), report, Text("Retry"), null, Text("Cancel"), null, "");
        else windowController.OpenErrorMessagePopup(error);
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

    private void ClearProcessStage(bool isClear, int clearRound)
    {
        // Without the story that came first.
        unansweredReport = () => ClearProcessStage(isClear, clearRound);
        Server.ClearStageBattle(
            State.StageBattle, Device.StageBattleMode, isClear, Device.SelectedWorldDifficulty, clearRound, Board.KillMonsterCount,
            AchievedMissions(), Device.LastSelectedPresetId);
    }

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
