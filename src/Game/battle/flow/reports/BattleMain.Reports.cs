/*
 * Decides whether a result is reported, gathers it in a BattleReport, and sends it with the server
 * call for the scene type. MakeReport copies the result from the run and the board, and SendReport
 * reads these values from the stored report, so sending it again repeats the same result. Each
 * server call gets OnReportFailed as its failure callback.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The reports to the server at the end of a run.</summary>
public sealed partial class BattleMain
{
    /// <summary>Whether the result is reported to the server.</summary>
    private bool IsReported(bool isWon) => SceneType switch
    {
        SceneType.Stage or SceneType.BattleGround or SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar => true,
        SceneType.GuildRaidBoss => !isPractice,
        // In all other modes, don't report a defeat, because it gives no reward.
        _ => isWon,
    };

    private BattleReport MakeReport(bool isWon)
    {
        var made = BattleReport.Begin();
        (made.sceneId, made.isWon, made.currentRound) = (selectedSceneData.Id, isWon, battleData.GetCurrentRound());
        // A report made before the phase reaches Fought counts as cut short, so the phase must
        // change first when a run ends normally.
        made.isCutShort = !phase.IsRunOver;
        // A win counts all rounds of the scene. Otherwise the current round doesn't count: a
        // defeat in round 5 gives 4, and one in round 1 gives 0.
        made.clearedRound = isWon ? CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty) : made.currentRound - 1;
        (made.killMonsterCount, made.achievedMissions) = (Board.KillMonsterCount, AchievedMissions());
        (made.score, made.guildRaidDamage) = (score, guildRaidDamage);
        return made;
    }

    /// <summary>
    /// Needs a stored report, and throws if there is none.
    /// </summary>
    private void SendReport()
    {
        var (it, chosen) = (report!, report!.choices);
        switch (SceneType)
        {
            case SceneType.Stage:
                Server.ClearStageBattle(
                    it.stageBattle, chosen.stageBattleMode, it.isWon, chosen.worldDifficulty, it.clearedRound, it.killMonsterCount, it.achievedMissions,
                    chosen.presetId, OnReportFailed);
                break;
            // This call doesn't say whether the run was won, so it must follow a win. The same
            // goes for the tower, alchemist, trial and event calls, and IsReported returns false
            // for a defeat in these modes.
            case SceneType.DailyDungeon: Server.ClearDailyDungeon(it.stageBattle, chosen.stageDifficulty, OnReportFailed); break;
            case SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar:
                Server.FinishPvP(chosen.pvpType, it.isWon ? PvPResult.Win : PvPResult.Lose, OnReportFailed);
                break;
            case SceneType.InfiniteTower: Server.FinishInfiniteTower(OnReportFailed); break;
            case SceneType.BattleGround: Server.FinishBattleGround(it.stageBattle, it.currentRound, it.score, OnReportFailed); break;
            // Sent after a defeat too, because the damage is the result here.
            case SceneType.GuildRaidBoss: Server.FinishGuildRaid(chosen.raidBossId, it.guildRaidDamage, OnReportFailed); break;
            case SceneType.AlchemistDungeon:
                Server.FinishAlchemistDungeon(chosen.presetId, (int)chosen.alchemistDifficulty, it.stageBattle.token, OnReportFailed);
                break;
            case SceneType.TrialDungeon: Server.FinishTrialDungeon(chosen.presetId, it.stageBattle.token, OnReportFailed); break;
            default:
                // A scene type without an event type sends nothing, so OnReportFailed isn't called
                // either.
                if (SceneType.GetEventType() is { } type)
                    Server.FinishEventBossDungeon(
                        it.stageBattle, chosen.eventDifficulty, type, CodeHelper.GetEventDungeonSubId(type, it.sceneId), OnReportFailed);
                break;
        }
    }

    /// <summary>
    /// Gathered for each report, but only the call for SceneType.Stage sends it.
    /// </summary>
    private List<int> AchievedMissions() => Data.GetStageBattleMissions(State.StageBattle.sceneId, Device.SelectedWorldDifficulty)
        .FindAll(IsAchieved).ConvertAll(static mission => mission.Order);

    /// <summary>
    /// A mission counts as achieved unless the board has recorded a breach. If only a pet skill was
    /// used, NoDeathRound and NoUseEquipment are achieved, but NoUseGuardian isn't. Unknown types
    /// are never achieved.
    /// </summary>
    private static bool IsAchieved(ClientStageBattleMission mission) => mission.EMissionType switch
    {
        StageBattleMissionType.NoDeathRound => !Board.IsRoundFail,
        StageBattleMissionType.NoUseEquipment => !Board.IsEquipItem,
        StageBattleMissionType.NoUseGuardian => !Board.IsUsePetSkill,
        _ => false,
    };
}
