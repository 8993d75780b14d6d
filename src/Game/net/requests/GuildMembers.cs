/*
 * Covers the running of a guild by its members: listing members and applicants, daily attendance,
 * answering applications, banishing and appointing to a position. Each handler forwards its
 * response to the lobby observer and does nothing else. The responses repeat the ids and choices
 * of their requests where the observer needs them to tell which member or applicant changed.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetGuildMemberRequest : HttpResponse;

public class GetGuildMemberResponse : HttpResponse
{
    public List<ServerGuildMember> guildMembers = [];
    /// <summary>
    /// Comes with the members, so one request is enough to show both. GetGuildResponse has the same
    /// two lists.
    /// </summary>
    public List<ServerGuildApplication> guildApplications = [];
}

public sealed class GetGuildMemberResponseHandler
    : ResponseHandler<GetGuildMemberResponseHandler, GetGuildMemberResponse, IServerLobbyResponseObserver>
{
    private GetGuildMemberResponseHandler() : base((lobby, response) => lobby.OnGetGuildMember(response)) { }
}

public class AttendGuildRequest : HttpResponse;

public class AttendGuildResponse : HttpResponse
{
    public int contributionPoint;
    public long attendanceTime;
    public int participantCount;
}

public sealed class AttendGuildResponseHandler
    : ResponseHandler<AttendGuildResponseHandler, AttendGuildResponse, IServerLobbyResponseObserver>
{
    private AttendGuildResponseHandler() : base((lobby, response) => lobby.OnAttendGuild(response)) { }
}

public class AcceptGuildApplicationRequest : HttpResponse
{
    /// <summary>
    /// An int, like accountId in ServerGuildApplication, while the member ids further down are
    /// ulong.
    /// </summary>
    public int applicantId;
    public bool isAccept;
}

public class AcceptGuildApplicationResponse : HttpResponse
{
    public ServerGuild? guild;
    public List<ServerGuildMember> guildMembers = [];
    public int applicantId;
    /// <summary>
    /// The same response type serves acceptance and rejection, so OnAcceptGuildApplication has to
    /// branch on this before it treats the applicant as a member.
    /// </summary>
    public bool isAccept;
}

public sealed class AcceptGuildApplicationResponseHandler
    : ResponseHandler<AcceptGuildApplicationResponseHandler, AcceptGuildApplicationResponse, IServerLobbyResponseObserver>
{
    private AcceptGuildApplicationResponseHandler() : base((lobby, response) => lobby.OnAcceptGuildApplication(response)) { }
}

public class BanishGuildMemberRequest : HttpResponse { public ulong memberId; }

/// <summary>
/// Holds only the id and no new member list, so the observer has to remove the member from its own
/// copy.
/// </summary>
public class BanishGuildMemberResponse : HttpResponse { public ulong memberId; }

public sealed class BanishGuildMemberResponseHandler
    : ResponseHandler<BanishGuildMemberResponseHandler, BanishGuildMemberResponse, IServerLobbyResponseObserver>
{
    private BanishGuildMemberResponseHandler() : base((lobby, response) => lobby.OnBanishGuildMember(response)) { }
}

public class AppointGuildPositionRequest : HttpResponse
{
    public ulong memberId;
    public int position;
}

public class AppointGuildPositionResponse : HttpResponse
{
    public ulong memberId;
    public int position;
    /// <summary>
    /// Stays 0 if nothing sets it. If member 7 becomes leader in place of member 3, memberId is 7
    /// and this is 3, so two members need updating.
    /// </summary>
    public ulong changeLeaderId; // The former leader, if the leadership has been handed over.
}

public sealed class AppointGuildPositionResponseHandler
    : ResponseHandler<AppointGuildPositionResponseHandler, AppointGuildPositionResponse, IServerLobbyResponseObserver>
{
    private AppointGuildPositionResponseHandler() : base((lobby, response) => lobby.OnAppointGuildPosition(response)) { }
}
