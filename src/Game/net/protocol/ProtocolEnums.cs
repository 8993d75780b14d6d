namespace Karvex.Misc;

/// <summary>The reason for a change to the player's possessions.</summary>
public enum ChangeHavingReasonType
{
    Normal = 1,
    DailyAttendance = 2,
    EventAttendance = 3,
    AccountLevelUpReward = 4,
}

public enum PvPState
{
    Progress = 1,
    SetFormation = 2,
}

public enum PvPResult
{
    Win = 1,
    Lose = 2,
    Draw = 3,
}

/// <summary>The number of heroes or pets in a summon. Each member's value is that number.</summary>
public enum DrawCountType
{
    Count1 = 1,
    Count10 = 10,
    Count50 = 50,
    Count100 = 100,
}

public enum GuildJoinType
{
    GuildJoin_Immediately = 1,
    GuildJoin_Accept = 2,
}

public enum GuildAttendanceState
{
    UnableToAttend = 0,
    AlreadyAttended = 1,
    NotAttend = 2,
}

public enum OfflineModeState
{
    Ready = 0,
    Progress = 1,
}
