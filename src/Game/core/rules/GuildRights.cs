using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Rules for what a guild member can do today.</summary>
public static class GuildRights
{
    /// <summary>Whether the member can check in with the guild and take part in raids. New members can do so from the next day on.</summary>
    public static bool TakesPart(ServerGuildMember member, DateTime utcNow) => CodeHelper.IsOtherDay(member.regTime, utcNow);

    /// <summary>Whether the member has already checked in with the guild today. Members can do that once a day.</summary>
    public static bool HasGreeted(ServerGuildMember member, DateTime utcNow) => !CodeHelper.IsOtherDay(member.attendanceTime, utcNow);
}
