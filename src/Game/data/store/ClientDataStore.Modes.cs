/*
 * Answers lookups for the game modes outside the normal stages from tables that Load fills.
 * Callers either take a whole table, whose rows they must not change, or pass key values and get
 * the matching row or null. Some ids occur in combination with a difficulty, and the overloads
 * differ in whether they compare it.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for the tower, dungeons, guild raids and hero dispatches.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientInfiniteTower> infiniteTowers = new();
    private Table<ClientEventBossDungeon> eventBossDungeons = new();
    private Table<ClientAlchemistNode> alchemistNodes = new();
    private Table<ClientAlchemistDungeonBuff> alchemistDungeonBuffs = new();
    private Table<ClientTrialDungeon> trialDungeons = new();
    private Table<ClientGuildRaid> guildRaid = new();
    private Table<ClientGuildRaidReward> guildRaidRewards = new();
    /// <summary>
    /// Shares its row type with the battleground table below, but each is loaded from its own file.
    /// Keep them apart, because the compiler won't notice if they are swapped.
    /// </summary>
    private Table<ClientRankingReward> battleGuildRaidRakingRewards = new();
    private Table<ClientRankingReward> battleGroundRakingRewards = new();
    private Table<ClientDispatch> dispatches = new();
    private Table<ClientDispatchBoxReward> dispatchBoxRewards = new();

    public List<ClientInfiniteTower> GetInfiniteTowerData() => infiniteTowers.Rows;

    public ClientInfiniteTower? GetInfiniteTowerData(int floor) => infiniteTowers.First(static row => row.Floor, floor);

    public List<ClientEventBossDungeon> GetEventBossDungeon() => eventBossDungeons.Rows;

    /// <summary>
    /// Gives the rows of all difficulties of one dungeon, hence a list. Pass a difficulty as well
    /// to get a single row.
    /// </summary>
    public List<ClientEventBossDungeon> GetEventBossDungeon(int id) => eventBossDungeons.All(static row => row.Id, id);

    public ClientEventBossDungeon? GetEventBossDungeon(int id, int difficulty) =>
        eventBossDungeons.First(static row => (row.Id, row.Difficulty), (id, difficulty));

    public List<ClientAlchemistNode> GetAlchemistNodeData() => alchemistNodes.Rows;

    public ClientAlchemistNode? GetAlchemistNodeData(int id) => alchemistNodes.First(static row => row.Id, id);

    /// <summary>
    /// Compares the difficulty too. The overload with only an id ignores it, so use this one if a
    /// node has different rows per difficulty.
    /// </summary>
    public ClientAlchemistNode? GetAlchemistNodeData(int nodeId, AlchemistDifficultyType difficultyType) =>
        alchemistNodes.First(static row => (row.Id, row.EDifficulty), (nodeId, difficultyType));

    public List<ClientAlchemistDungeonBuff> GetAlchemistDungeonBuffData() => alchemistDungeonBuffs.Rows;

    public ClientAlchemistDungeonBuff? GetAlchemistDungeonBuffData(int id) =>
        alchemistDungeonBuffs.First(static row => row.Id, id);

    public List<ClientTrialDungeon> GetTrialDungeonData() => trialDungeons.Rows;

    public ClientTrialDungeon? GetTrialDungeonData(int id) => trialDungeons.First(static row => row.Id, id);

    public List<ClientGuildRaid> GetGuildRaids() => guildRaid.Rows;

    public ClientGuildRaid? GetGuildRaid(int id) => guildRaid.First(static row => row.Id, id);

    public List<ClientGuildRaidReward> GetGuildRaidRewards() => guildRaidRewards.Rows;

    public List<ClientRankingReward> GetGuildRaidRankingRewardData() => battleGuildRaidRakingRewards.Rows;

    public List<ClientRankingReward> GetBattleGroundRankingReward() => battleGroundRakingRewards.Rows;

    public List<ClientDispatch> Dispatches => dispatches.Rows;

    /// <summary>
    /// Finds the row by its level, not by an id, and gives null for a level without a row.
    /// </summary>
    public ClientDispatch? GetDispatch(int level) => dispatches.First(static row => row.Level, level);

    public List<ClientDispatchBoxReward> GetDispatchBoxRewards() => dispatchBoxRewards.Rows;
}
