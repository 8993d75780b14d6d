using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>What a member may do for the guild today.</summary>
public static class GuildRights
{
    /// <summary>Who has joined helps from the next day on, at the greeting as in the raids.</summary>
    public static bool TakesPart(ServerGuildMember member, DateTime utcNow) => CodeHelper.IsOtherDay(member.regTime, utcNow);

    /// <summary>Members can greet once a day.</summary>
    public static bool HasGreeted(ServerGuildMember member, DateTime utcNow) => !CodeHelper.IsOtherDay(member.attendanceTime, utcNow);
}
