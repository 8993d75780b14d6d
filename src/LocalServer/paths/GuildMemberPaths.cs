/*
 * Answers requests that concern the members of the player's own guild. Each handler finds the
 * guild through Membership.OwnGuild or leaves that to Membership, which also carries out entering,
 * leaving and appointing. GuildRights and the member's rank decide who may act, and these checks
 * come before the change they protect. Attendance raises both the member's contribution and the
 * guild's exp.
 */
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests about guild members: attendance, applications, ranks and removal.</summary>
internal static class GuildMemberPaths
{
    /// <summary>
    /// Added in full to both the member's contribution and the guild's exp for each attendance.
    /// </summary>
    private const int Contribution = 100;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetGuildMemberRequest, GetGuildMemberResponse>("/guild/getGuildMember", Get);
        routes.AddShared<AttendGuildRequest, AttendGuildResponse>("/guild/attendGuild", Attend);
        routes.AddShared<AcceptGuildApplicationRequest, AcceptGuildApplicationResponse>("/guild/acceptApplication", Accept);
        routes.AddShared<BanishGuildMemberRequest, BanishGuildMemberResponse>("/guild/banishGuildMember", Banish);
        routes.AddShared<AppointGuildPositionRequest, AppointGuildPositionResponse>("/guild/appointGuildPosition", (call, request) => new()
        {
            changeLeaderId = Membership.Appoint(call, request.memberId, (GuildPositionType)request.position),
            memberId = request.memberId,
            position = request.position,
        });
    }

    private static GetGuildMemberResponse Get(Call call, GetGuildMemberRequest request)
    {
        var guild = Membership.OwnGuild(call);
        return new GetGuildMemberResponse { guildMembers = Membership.Look(call, guild), guildApplications = Membership.ApplicationsFor(call, guild) };
    }

    private static AttendGuildResponse Attend(Call call, AttendGuildRequest request)
    {
        var (guild, own, today) = (Membership.OwnGuild(call), Membership.Own(call), ServerCalendar.DayOf(call.Time));
        Refusal.Unless(GuildRights.TakesPart(own, call.Now), ServerErrorCode.DO_NOT_ACTIVE_GUILD_JOIN_DAY);
        // Has to be checked before attendanceTime is overwritten below, while the record still
        // shows the previous attendance.
        Refusal.If(GuildRights.HasGreeted(own, call.Now), ServerErrorCode.NOT_PASSED_ATTENDANCE_TIME);
        // Set before the response is built, so that participantCount can include this player among
        // today's members.
        own.attendanceTime = call.Time;
        own.contribution += Contribution;
        guild.card.exp += Contribution;
        call.Quests.Count(QuestEventType.AttendGuild);
        return new AttendGuildResponse
        {
            contributionPoint = Contribution,
            attendanceTime = own.attendanceTime,
            participantCount = guild.members.Count(one => ServerCalendar.DayOf(one.attendanceTime) == today),
        };
    }

    private static AcceptGuildApplicationResponse Accept(Call call, AcceptGuildApplicationRequest request)
    {
        var guild = Membership.OwnGuild(call);
        Refusal.Unless(Membership.RankOf(Membership.Own(call)).CanAppoint(), ServerErrorCode.NOT_GUILD_AUTHORITY);
        // Drops expired applications first, so that answering one of them is refused as not
        // existing. An application that expires exactly now counts as expired.
        guild.applications.RemoveAll(one => one.expireTime <= call.Time);
        // Takes the application off the list for both answers, because a declined one is settled
        // too. Nothing removed means that there was no valid application.
        Refusal.Unless(guild.applications.RemoveAll(one => one.accountId == request.applicantId) > 0, ServerErrorCode.NOT_EXIST_GUILD_APPLICATION);
        var response = new AcceptGuildApplicationResponse { applicantId = request.applicantId, isAccept = request.isAccept };
        // Declining needs no look at the applicant, and the response then carries no guild or
        // members.
        if (!request.isAccept) return response;
        // Check the applicant, who may have joined another guild or deleted the account since applying.
        var applicant = call.Other((ulong)request.applicantId) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD_APPLICATION);
        Membership.NeedFree(call, applicant, ServerErrorCode.ALREADY_GUILD_MEMBER);
        // Must come before the response is filled, so that the card and the member list are read
        // after the applicant has entered.
        Membership.Enter(call, guild, applicant.Id, GuildPositionType.Guild_Normal);
        (response.guild, response.guildMembers) = (GuildPaths.Card(call, guild.card), Membership.Look(call, guild));
        return response;
    }

    private static BanishGuildMemberResponse Banish(Call call, BanishGuildMemberRequest request)
    {
        var (guild, own) = (Membership.OwnGuild(call), Membership.Own(call));
        var member = guild.members.Find(one => one.memberId == request.memberId) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD_MEMBER);
        // A smaller position number is a higher rank. The comparison is strict, so members can't
        // remove themselves or anybody of equal rank, even if their rank may banish.
        Refusal.Unless(Membership.RankOf(own).CanBanish() && own.position < member.position, ServerErrorCode.NOT_GUILD_AUTHORITY);
        // Nobody can be removed while ServerCalendar.IsCounting is true for the current time.
        Refusal.If(ServerCalendar.IsCounting(call.Time), ServerErrorCode.IS_NOT_GUILD_BANISH_TIME);
        Membership.Leave(call, guild, (int)member.memberId);
        return new BanishGuildMemberResponse { memberId = request.memberId };
    }
}
