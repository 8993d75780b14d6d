using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Guilds;

/// <summary>Manages the members of guilds and their ranks.</summary>
internal static class Membership
{
    public const int MostMembers = 30;
    private const int MostAides = 2, MostGuards = 3;

    public static Guild OwnGuild(Call call) =>
        call.Realm.Guilds.Find(call.Player.Account.guildId) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD);

    public static ServerGuildMember Own(Call call) =>
        OwnGuild(call).Member(call.Player.Id) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD_MEMBER);

    public static GuildPositionType RankOf(ServerGuildMember member) => (GuildPositionType)member.position;

    /// <summary>Refuses the request if the player is in a guild or has left one today.</summary>
    public static void NeedFree(Call call, Player player, ServerErrorCode hasGuild)
    {
        Refusal.Unless(player.Account.guildId == 0, hasGuild);
        Refusal.If(ServerCalendar.DayOf(player.Contacts.leftGuild) == ServerCalendar.DayOf(call.Time), ServerErrorCode.NOT_GUILD_REJOIN_TIME);
    }

    public static void Enter(Call call, Guild guild, int personId, GuildPositionType rank)
    {
        Refusal.Unless(guild.members.Count < guild.card.maxMemberCount, ServerErrorCode.EXCEED_GUILD_MEMBER_COUNT);
        guild.members.Add(new ServerGuildMember { guildId = guild.card.id, memberId = (ulong)personId, position = (int)rank, regTime = call.Time });
        // Withdraw all applications. Otherwise, another guild could accept the player after the player has left this guild.
        foreach (var one in call.Realm.Guilds.All) one.applications.RemoveAll(application => application.accountId == personId);
        guild.card.memberCount = guild.members.Count;
        if (call.Other((ulong)personId) is not { } player) return;
        player.Account.guildId = guild.card.id;
        player.Contacts.raided = call.Time;
        Battles.Abandon(player, BattleKind.GuildRaid); // A battle for the former guild doesn't count for this one.
        if (personId != call.Player.Id) call.Realm.AcceptedByGuild(personId, guild.card.id);
    }

    public static void Leave(Call call, Guild guild, int personId)
    {
        guild.members.RemoveAll(one => one.memberId == (ulong)personId);
        // Keep the records of members who have dealt damage, because they still get their reward at the end of the week.
        guild.memberRaids.RemoveAll(one => one.memberId == personId && one.damage == 0);
        // Let other members fight the boss, because the battle of the former member no longer counts for this guild.
        foreach (var raid in guild.raids.Where(one => one.lastBattleMemberId == personId)) raid.battleState = 0;
        guild.card.memberCount = guild.members.Count;
        if (call.Realm.ComputerPlayers.Find((ulong)personId) is { } computer) computer.GuildId = 0;
        if (call.Other((ulong)personId) is not { } player) return;
        player.Account.guildId = 0;
        player.Contacts.leftGuild = call.Time;
        call.Realm.LeftGuild(personId, personId != call.Player.Id);
    }

    /// <summary>Removes the player from the guild before the player's account is deleted.</summary>
    public static void LeaveBeforeDeletion(Call call)
    {
        var (guild, own) = (OwnGuild(call), Own(call));
        // The next leader is the member with the highest rank, and among equals the one who joined first.
        var next = guild.members.Where(one => one != own).OrderBy(one => one.position).ThenBy(one => one.regTime).FirstOrDefault();
        if (next != null && guild.card.leaderId == call.Player.Id)
        {
            next.position = (int)GuildPositionType.Guild_Leader;
            guild.card.leaderId = (int)next.memberId;
        }

        Leave(call, guild, call.Player.Id);
    }

    /// <summary>Changes the rank of a member. Appointing a new leader demotes the former one.</summary>
    /// <returns>The id of the former leader, or 0 if the leader stays.</returns>
    public static ulong Appoint(Call call, ulong memberId, GuildPositionType rank)
    {
        var (guild, own) = (OwnGuild(call), Own(call));
        var member = guild.members.Find(one => one.memberId == memberId) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD_MEMBER);
        Refusal.Unless(Enum.IsDefined(rank));
        Refusal.Unless(RankOf(own).CanAppoint() && own.position < member.position, ServerErrorCode.NOT_GUILD_AUTHORITY);
        Refusal.Unless(own.position == (int)GuildPositionType.Guild_Leader || own.position < (int)rank, ServerErrorCode.NOT_GUILD_AUTHORITY);
        var holders = guild.members.Count(one => one != member && RankOf(one) == rank);
        Refusal.If(rank == GuildPositionType.Guild_Aide && holders >= MostAides, ServerErrorCode.EXCEED_GUILD_AIDE_COUNT);
        Refusal.If(rank == GuildPositionType.Guild_Guard && holders >= MostGuards, ServerErrorCode.EXCEED_GUILD_GUARD_COUNT);
        if (rank != GuildPositionType.Guild_Leader)
        {
            member.position = (int)rank;
            return 0;
        }

        Refusal.Unless(RankOf(member) == GuildPositionType.Guild_Aide, ServerErrorCode.DO_NOT_APPOINT_GUILD_LEADER_NOT_AIDE);
        (member.position, own.position) = ((int)rank, (int)GuildPositionType.Guild_Normal);
        guild.card.leaderId = (int)memberId;
        return own.memberId;
    }

    /// <summary>Returns the open applications to the guild, or none if the player's rank is too low to accept them.</summary>
    public static List<ServerGuildApplication> ApplicationsFor(Call call, Guild guild) => !RankOf(Own(call)).CanAppoint() ? [] :
        guild.applications.FindAll(one => one.expireTime > call.Time && call.Other((ulong)one.accountId) is { Account.guildId: 0 });

    /// <summary>Updates the name, portrait, last visit and attendance of all members, and returns the members.</summary>
    public static List<ServerGuildMember> Look(Call call, Guild guild)
    {
        foreach (var member in guild.members)
        {
            if (Everybody.Find(call, member.memberId) is not { } person) continue;
            (member.memberName, member.memberExp, member.profilePortraitId) = (person.NameFor(call), person.Exp, person.PortraitId);
            (member.aideCharacterId, member.lastLoginTime) = (person.FaceId, person.LastSeenAt(call.Time));
            member.attendanceState = StateOf(call, member);
        }

        return guild.members;
    }

    private static GuildAttendanceState StateOf(Call call, ServerGuildMember member)
    {
        var today = ServerCalendar.DayOf(call.Time);
        return ServerCalendar.DayOf(member.regTime) == today ? GuildAttendanceState.UnableToAttend
            : ServerCalendar.DayOf(member.attendanceTime) == today ? GuildAttendanceState.AlreadyAttended
            : GuildAttendanceState.NotAttend;
    }
}
