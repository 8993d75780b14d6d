/*
 * Gives the UI its dungeon data from three sources: State for Server-typed progress, Data for
 * Client-typed definitions, and Local for what is currently selected on screen. Two methods write,
 * ChangeStageDifficulty and SetSelectedInfiniteTowerFloor, and the rest only read. A screen
 * normally joins a State record with its Data row by id, and the two are fetched by separate
 * calls.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerDailyDungeon> GetDailyDungeon() => State.GetDailyDungeon();
    /// <summary>
    /// Narrows the parameterless overload to one dungeon type; the result is nullable, so handle a
    /// type that has no record.
    /// </summary>
    public ServerDailyDungeon? GetDailyDungeon(DailyDungeonType dailyDungeonType) => State.GetDailyDungeon(dailyDungeonType);
    public DailyDungeonType GetSelectedDailyDungeonType() => Local.SelectedDailyDungeonType;
    /// <summary>
    /// Stores the choice on Data, unlike the other selections, which live on Local.
    /// SetSelectedWorldDifficulty writes a different member, so calling one of the two does not
    /// update the other from here.
    /// </summary>
    public void ChangeStageDifficulty(int selectedDifficulty) => Data.SelectedStageDifficulty = selectedDifficulty;
    public List<ClientInfiniteTower> GetInfiniteTowerData() => Data.GetInfiniteTowerData();
    public ServerInfiniteTower GetInfiniteTower() => State.GetInfiniteTower();
    public int GetSelectedInfiniteTowerFloor() => Local.SelectedInfiniteTowerFloor;
    /// <summary>
    /// Passes the floor on without a range check, so the caller must supply a valid floor id.
    /// GetSelectedInfiniteTowerFloor reads the same Local member back.
    /// </summary>
    public void SetSelectedInfiniteTowerFloor(int selectedFloorId) => Local.SelectedInfiniteTowerFloor = selectedFloorId;
    public ServerBattleGround? GetBattleGround() => State.GetBattleGround();
    public int GetLastBattleGroundScore() => State.GetLastBattleGroundScore();
    public int GetPrevBattleGroundBestScore() => State.GetPrevBattleGroundBestScore();
    public ServerBattleGroundRankingInfo? GetBattleGroundRankingInfo() => State.GetBattleGroundRankingInfo();
    public ServerPrevBattleGroundRanking? GetPrevBattleGroundRanking() => State.GetPrevBattleGroundRanking();
    public List<ClientRankingReward> GetBattleGroundRankingReward() => Data.GetBattleGroundRankingReward();
    public List<ClientAlchemistNode> GetAlchemistNodeData() => Data.GetAlchemistNodeData();
    public ClientAlchemistNode? GetAlchemistNodeData(int id) => Data.GetAlchemistNodeData(id);
    /// <summary>
    /// Adds the difficulty to the key; the overload above looks up by id alone, so use this one
    /// when the difficulty matters.
    /// </summary>
    public ClientAlchemistNode? GetAlchemistNodeData(int id, AlchemistDifficultyType difficulty) =>
        Data.GetAlchemistNodeData(id, difficulty);
    public ServerAlchemistDungeon GetAlchemistDungeon() => State.GetAlchemistDungeon();
    public List<ServerAlchemistDungeonBuff> GetAlchemistDungeonBuffs() => State.GetAlchemistDungeonBuffs();
    public List<ClientAlchemistDungeonBuff> GetAlchemistDungeonBuffData() => Data.GetAlchemistDungeonBuffData();
    public List<ServerAlchemistDungeonDrawnBuff> GetAlchemistDungeonDrawnBuffs() => State.GetAlchemistDungeonDrawnBuffs();
    public List<ClientEventBossDungeon> GetEventBossDungeonData() => Data.GetEventBossDungeon();
    /// <summary>
    /// Yields a list even for a single id, so callers must choose a row, whereas
    /// GetEventBossDungeon returns one State record for an event id.
    /// </summary>
    public List<ClientEventBossDungeon> GetEventBossDungeonData(int id) => Data.GetEventBossDungeon(id);
    public ServerEventBossDungeon GetEventBossDungeon(int eventId) => State.GetEventBossDungeon(eventId);
    public List<ClientTrialDungeon> GetTrialDungeonData() => Data.GetTrialDungeonData();
    public ClientTrialDungeon? GetTrialDungeonData(int id) => Data.GetTrialDungeonData(id);
    public ServerTrialDungeon GetTrialDungeon() => State.GetTrialDungeon();
    public ServerDispatch? GetServerDispatch() => State.GetDispatch();
    public List<ServerDispatchCharacter> GetDispatchCharacters() => State.GetDispatchCharacters();
    public ClientDispatch? GetDispatchData(int level) => Data.GetDispatch(level);
    public List<ClientDispatchBoxReward> GetDispatchBoxRewards() => Data.GetDispatchBoxRewards();
}
