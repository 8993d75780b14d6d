/*
 * Loads the guild's members, records attendance, answers applications, and banishes or appoints
 * members.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetGuildMember() =>
        Send("/guild/getGuildMember", new GetGuildMemberRequest(), GetGuildMemberResponseHandler.Instance);

    public void AttendGuild() =>
        Send("/guild/attendGuild", new AttendGuildRequest(), AttendGuildResponseHandler.Instance);

    /// <summary>
    /// Handles both answers: true accepts the applicant and false turns the application down. The
    /// applicant's id is an int, while the members' ids below are ulong.
    /// </summary>
    public void AcceptGuildApplication(int applicantId, bool isAccept) =>
        Send("/guild/acceptApplication",
            new AcceptGuildApplicationRequest { applicantId = applicantId, isAccept = isAccept },
            AcceptGuildApplicationResponseHandler.Instance);

    public void BanishGuildMember(ulong memberId) =>
        Send("/guild/banishGuildMember",
            new BanishGuildMemberRequest { memberId = memberId },
            BanishGuildMemberResponseHandler.Instance);

    /// <summary>
    /// Sends the position as the integer value of the enum, so the numbers of GuildPositionType
    /// must match those of the server.
    /// </summary>
    public void AppointGuildPosition(ulong memberId, GuildPositionType positionType) =>
        Send("/guild/appointGuildPosition",
            new AppointGuildPositionRequest { memberId = memberId, position = (int)positionType },
            AppointGuildPositionResponseHandler.Instance);
}
