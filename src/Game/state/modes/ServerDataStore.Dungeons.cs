using Karvex.Data;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the tower, the event dungeons, the trial dungeon and the alchemist's dungeon.</summary>
public sealed partial class ServerDataStore
{
    public int InfiniteTowerBattleFloor => infiniteTowerBattleFloor;

    public void SetInfiniteTowerBattleFloor(int floor) => infiniteTowerBattleFloor = floor;

    public ServerInfiniteTower GetInfiniteTower() => infiniteTower;

    public void SetInfiniteTower(ServerInfiniteTower? tower) => infiniteTower = tower ?? new();

    /// <summary>Returns the next floor, or 0 if the player has cleared the highest one.</summary>
    public int GetInfiniteTowerNextFloor() => ClientDataStore.Instance.GetInfiniteTowerData(infiniteTower.floor + 1)?.Floor ?? 0;

    /// <summary>Returns the last record from the server. Ignores the id, because only the record of one event is kept.</summary>
    public ServerEventBossDungeon GetEventBossDungeon(int eventId) => eventBossDungeon;

    public void SetEventDungeonBoss(ServerEventBossDungeon? dungeon) => eventBossDungeon = dungeon ?? new();

    public ServerTrialDungeon GetTrialDungeon() => trialDungeon;

    public void SetTrialDungeon(ServerTrialDungeon? dungeon) => trialDungeon = dungeon ?? new();

    public void SetTrialInfos(List<ServerTrialInfo> infos) => trialInfos = infos;

    public ServerAlchemistDungeon GetAlchemistDungeon() => alchemistDungeon;

    public void SetAlchemistDungeon(ServerAlchemistDungeon? dungeon) => alchemistDungeon = dungeon ?? new();

    public ServerAlchemistDungeonFormation? GetAlchemistDungeonFormation(int presetId) =>
        alchemistDungeonFormations.Find(one => one.presetId == presetId);

    public void SetAlchemistDungeonFormation(List<ServerAlchemistDungeonFormation> formations) =>
        alchemistDungeonFormations = formations;

    /// <summary>Replaces the stored formation that has the same preset id. Does nothing if there is none.</summary>
    public void ChangeAlchemistDungeonFormation(ServerAlchemistDungeonFormation? formation)
    {
        if (formation != null && GetAlchemistDungeonFormation(formation.presetId) != null)
            alchemistDungeonFormations.Upsert(formation, static one => one.presetId);
    }

    public List<ServerAlchemistDungeonBuff> GetAlchemistDungeonBuffs() => alchemistDungeonBuffs;

    public void SetAlchemistDungeonBuff(List<ServerAlchemistDungeonBuff> buffs) => alchemistDungeonBuffs = buffs;

    public List<ServerAlchemistDungeonDrawnBuff> GetAlchemistDungeonDrawnBuffs() => alchemistDungeonDrawnBuffs;

    public void SetAlchemistDungeonDrawnBuff(List<ServerAlchemistDungeonDrawnBuff> buffs) => alchemistDungeonDrawnBuffs = buffs;
}
