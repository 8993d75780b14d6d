/*
 * Setters replace the lists of statuses, states, rankers and records with new ones, and most
 * getters then pick out the entries of one duel type. The opponent, the last result and the
 * player's own rank are single values without a type, so each new one overwrites the one before.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>Data about duels against other players' formations.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>
    /// Lets callers get a plain number when there is no record for the type. It is greater than any
    /// rank below 999999, so it compares as a worse place.
    /// </summary>
    private const int NoRank = 999999;

    public PvPOpponent? GetPvPOpponent() => pvpOpponent;

    public void SetPvPOpponent(PvPOpponent? opponent) => pvpOpponent = opponent;

    /// <summary>
    /// The record holds the type as a number, hence the cast; null means that no status is stored
    /// for this type.
    /// </summary>
    public ServerPvPStatus? GetPvPStatus(PvPType type) => pvpStatus.Find(status => status.pvpType == (int)type);

    public void SetPvPStatus(List<ServerPvPStatus> statuses) => pvpStatus = statuses;

    public List<ServerPvPState> GetPvPStates() => pvpStates;

    public void SetPvPState(List<ServerPvPState> states) => pvpStates = states;

    /// <summary>Marks a type of duel as ready, because the server has accepted the player's formation for it.</summary>
    public void EndPvPSetFormation(PvPType type)
    {
        // Without a stored state for this type nothing happens, and no new entry is created.
        if (pvpStates.Find(one => one.type == type) is { } known) known.state = PvPState.Progress;
    }

    public PvPResultInfo GetPvPResult() => pvpResultInfo;

    public void SetPvPResult(PvPResult result, int changedScore)
    {
        // The result and the score change are set together, so that they describe the same duel.
        pvpResultInfo.pvpResult = result;
        pvpResultInfo.changedScore = changedScore;
    }

    public int GetMyPvPRank() => myPvPRanking;

    public void SetMyPvPRank(int rank) => myPvPRanking = rank;

    /// <summary>
    /// FindAll builds a new list, so adding or removing entries in it doesn't affect the store.
    /// </summary>
    public List<ServerPvpRankerInfo> GetPvPRankerInfos(PvPType type) => pvpRankerInfos.FindAll(one => one.pvpType == (int)type);

    public void SetPvPRankerInfos(List<ServerPvpRankerInfo> infos) => pvpRankerInfos = infos;

    public List<ServerPvpRankerScore> GetPvPRankerScores(PvPType type) => pvpRankerScores.FindAll(one => one.pvpType == (int)type);

    public void SetPvPRankerScores(List<ServerPvpRankerScore> scores) => pvpRankerScores = scores;

    public List<ServerPvPRecentRecord> GetPvPRecentRecord() => pvpRecentRecords;

    public void SetPvPRecentRecord(List<ServerPvPRecentRecord> records) => pvpRecentRecords = records;

    /// <summary>Returns the player's rank at the end of the previous week, or <see cref="NoRank"/>.</summary>
    public int GetMyPrevPvpRank(PvPType type) => prevPvPStatuses.Find(status => status.pvpType == (int)type)?.rank ?? NoRank;

    public void SetPrevPvPStatus(List<ServerPrevPvPStatus> statuses) => prevPvPStatuses = statuses;
}
