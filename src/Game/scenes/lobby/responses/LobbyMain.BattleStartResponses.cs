/*
 * Turns the server's answers to requests for a PvP match, a formation setup, a battleground, a
 * guild raid or a dungeon into a scene change. A callback copies its response into State, or into
 * Device for choices such as the preset, then looks up a ClientBattleScene in Data and hands it to
 * LoadBattle, which comes last. PvP and battleground scenes are found by type, raid scenes by type
 * and boss through RaidScene, and dungeon scenes through the SceneId of the dungeon's own row.
 */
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
    public void OnPvPMatchmaking(PvPMatchmakingResponse response)
    {
        State.SetPvPStatus(response.pvpStatus);
        State.SetPvPOpponent(response.opponent);
        // A pvpType other than TotalWar or Normal leaves the status and opponent stored but loads
        // no battle.
        if (response.pvpType == PvPType.TotalWar) LoadBattle(Data.GetBattleSceneType(SceneType.PvPBattleTotalWar));
        else if (response.pvpType == PvPType.Normal) LoadBattle(Data.GetBattleSceneType(SceneType.PvPBattleNormal));
    }

    public void OnStartSetPvPFormation(StartSetPvPFormationResponse response)
    {
        State.SetPvPStatus(response.pvpStatus);
        var isTotalWar = response.pvpType == PvPType.TotalWar;
        // Total war formations start from their own preset range, so its first id is selected
        // before the scene loads. Normal PvP leaves the last selected preset as it was.
        if (isTotalWar) Device.LastSelectedPresetId = GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID;
        var scene = Data.GetBattleSceneType(isTotalWar ? SceneType.PvPTotalWarFormation : SceneType.PvPFormation);
        // The stage battle is built here from the scene alone, and its sceneId falls back to 0
        // when no scene row is found for the type.
        State.SetStageBattle(new() { sceneId = scene?.Id ?? 0 });
        LoadBattle(scene);
    }

    public void OnStartBattleGround(StartBattleGroundResponse response)
    {
        State.ChangeBattleModePreset((int)PresetBattleMode.BattleGround, response.presetId);
        // A resumed battle has already used up its attempt.
        if (!InterruptedRun.IsWanted) State.ChangeDailyDungeonEntranceCount(DailyDungeonType.BattleGround, -1);
        State.SetStageBattle(response.stageBattle);
        LoadBattle(Data.GetBattleSceneType(SceneType.BattleGround));
    }

    public void OnStartGuildRaid(StartGuildRaidResponse response)
    {
        State.SetGuildRaids(response.guildRaids);
        State.SetGuildMemberRaids(response.guildMemberRaids);
        LoadBattle(RaidScene(SceneType.GuildRaidBoss, response.bossId));
    }

    public void OnStartSetRaidFormation(StartSetRaidFormationResponse response)
    {
        State.SetGuildMemberRaids(response.guildMemberRaids);
        LoadBattle(RaidScene(SceneType.GuildRaidBossFormation, response.bossId));
    }

    /// <summary>
    /// A row has to match both the type and the boss: GuildRaidBoss with bossId 3 finds the row of
    /// that type whose SubId is 3. Without a match the result is null, which goes to LoadBattle as
    /// it is.
    /// </summary>
    private static ClientBattleScene? RaidScene(SceneType type, int bossId) =>
        Data.GetBattleScene().Find(row => row.ESceneType == type && row.SubId == bossId);

    public void OnStartEventBossDungeon(StartEventBossDungeonResponse response)
    {
        State.SetStageBattle(response.stageBattle);
        // Without a row for this dungeon and difficulty the callback ends here, with the stage
        // battle stored but EventDungeonSubId unchanged and no scene loaded.
        if (Data.GetEventBossDungeon(response.dungeonId, response.difficulty) is not { } row) return;
        Device.EventDungeonSubId = response.subId;
        LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    public void OnStartAlchemistDungeonDungeon(StartAlchemistDungeonDungeonResponse response)
    {
        State.SetStageBattle(response.stageBattle);
        State.ChangeAlchemistDungeonFormation(response.alchemistDungeonFormation);
        ChangePreset(response.battleModePreset);
        if (Data.GetAlchemistNodeData(response.battleId) is { } row) LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    public void OnStartTrialDungeonDungeon(StartTrialDungeonDungeonResponse response)
    {
        State.SetStageBattle(response.stageBattle);
        ChangePreset(response.battleModePreset);
        if (Data.GetTrialDungeonData(response.battleId) is { } row) LoadBattle(Data.GetBattleScene(row.SceneId));
    }

    /// <summary>
    /// The preset may be null in a response, and then the stored preset for that mode stays in
    /// force.
    /// </summary>
    private static void ChangePreset(ServerBattleModePreset? preset)
    {
        if (preset != null) State.ChangeBattleModePreset(preset.battleMode, preset.presetId);
    }
}
