using Karvex.Misc;

namespace Karvex.Server.Data;

/// <summary>The player's state in one kind of duel.</summary>
public class ServerPvPStatus
{
    public int pvpType; // PvPType
    public int score;
    public int winCount;
    public int loseCount;
    public int entranceCount;
    public int additionalEntranceCount;
    public int additionalEntranceCountMax;
    public int setFormationCount;
}

public class ServerPvPState
{
    public PvPType type;
    public PvPState state;
}

public class ServerPvpRankerInfo
{
    public ulong accountId;
    public string nickName = "";
    public int profilePortraitId;
    public int pvpType; // PvPType
}

public class ServerPvpRankerScore
{
    public int id;
    public int score;
    public int pvpType; // PvPType
}

public class ServerPvPRecentRecord
{
    public ulong opponentId;
    public ulong accountId;
    public string nickName = "";
    public int exp;
    public int profilePortraitId;
    public long battleTime; // Unix time in ms.
    public int result; // PvPResult
    public int pvpType; // PvPType
    public int currentScore;
    public int changeScore;
}

/// <summary>The player's result in the previous week.</summary>
public class ServerPrevPvPStatus
{
    public int pvpType; // PvPType
    public int score;
    public int rank;
}
