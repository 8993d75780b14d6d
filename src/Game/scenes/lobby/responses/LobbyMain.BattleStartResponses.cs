using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that start a battle. They must update the data store first, because the battle's scene reads it.</summary>
public sealed partial class LobbyMain
{
    public void OnPvPMatchmaking(PvPMatchmakingResponse answer)
    {
        State.SetPvPStatus(answer.pvpStatus);
        State.SetPvPOpponent(answer.opponent);
        if (answer.pvpType == PvPType.TotalWar) LoadBattle(Data.GetBattleSceneType(SceneType.PvPBattleTotalWar));
        else if (answer.pvpType == PvPType.Normal) LoadBattle(Data.GetBattleSceneType(SceneType.PvPBattleNormal));
    }

    public void OnStartSetPvPFormation(StartSetPvPFormationResponse answer)
    {
        State.SetPvPStatus(answer.pvpStatus);
        var isTotalWar = answer.pvpType == PvPType.TotalWar;
        if (isTotalWar) Device.LastSelectedPresetId = GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID;
        var scene = Data.GetBattleSceneType(isTotalWar ? SceneType.PvPTotalWarFormation : SceneType.PvPFormation);
        State.SetStageBattle(new() { sceneId = scene?.Id ?? 0 });
        LoadBattle(scene);
    }

    public void OnStartBattleGround(StartBattleGroundResponse answer)
    {
        State.ChangeBattleModePreset((int)PresetBattleMode.BattleGround, answer.presetId);
        // A resumed battle has already used up its attempt.
        if (!InterruptedRun.IsWanted) State.ChangeDailyDungeonEntranceCount(DailyDungeonType.BattleGround, -1);
        State.SetStageBattle(answer.stageBattle);
        LoadBattle(Data.GetBattleSceneType(SceneType.BattleGround));
    }

    public void OnStartGuildRaid(StartGuildRaidResponse answer)
    {
        State.SetGuildRaids(answer.guildRaids);
        State.SetGuildMemberRaids(answer.guildMemberRaids);
        LoadBattle(RaidScene(SceneType.GuildRaidBoss, answer.bossId));
    }

    public void OnStartSetRaidFormation(StartSetRaidFormationResponse answer)
    {
        State.SetGuildMemberRaids(answer.guildMemberRaids);
        LoadBattle(RaidScene(SceneType.GuildRaidBossFormation, answer.bossId));
    }

    private static ClientBattleScene? RaidScene(SceneType type, int bossId) =>
        Data.GetBattleScene().Find(row => row.ESceneType == type && row.SubId == bossId);

    public void OnStartEventBossDungeon(StartEventBossDungeonResponse answer)
    {
        State.SetStageBattle(answer.stageBattle);
        if (Data.GetEventBossDungeon(answer.dungeonId, answer.difficulty) is not { } row) return;
        Device.EventDungeonSubId = answer.subId;
        LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    public void OnStartAlchemistDungeonDungeon(StartAlchemistDungeonDungeonResponse answer)
    {
        State.SetStageBattle(answer.stageBattle);
        State.ChangeAlchemistDungeonFormation(answer.alchemistDungeonFormation);
        ChangePreset(answer.battleModePreset);
        if (Data.GetAlchemistNodeData(answer.battleId) is { } row) LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    public void OnStartTrialDungeonDungeon(StartTrialDungeonDungeonResponse answer)
    {
        State.SetStageBattle(answer.stageBattle);
        ChangePreset(answer.battleModePreset);
        if (Data.GetTrialDungeonData(answer.battleId) is { } row) LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    private static void ChangePreset(ServerBattleModePreset? preset)
    {
        if (preset != null) State.ChangeBattleModePreset(preset.battleMode, preset.presetId);
    }
}
