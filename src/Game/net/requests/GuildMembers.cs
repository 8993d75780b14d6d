using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetGuildMemberRequest : HttpResponse;

public class GetGuildMemberResponse : HttpResponse
{
    public List<ServerGuildMember> guildMembers = [];
    public List<ServerGuildApplication> guildApplications = [];
}

public class AttendGuildRequest : HttpResponse;

public class AttendGuildResponse : HttpResponse
{
    public int contributionPoint;
    public long attendanceTime;
    public int participantCount;
}

public class AcceptGuildApplicationRequest : HttpResponse
{
    public int applicantId;
    public bool isAccept;
}

public class AcceptGuildApplicationResponse : HttpResponse
{
    public ServerGuild? guild;
    public List<ServerGuildMember> guildMembers = [];
    public int applicantId;
    public bool isAccept;
}

public class BanishGuildMemberRequest : HttpResponse { public ulong memberId; }

public class BanishGuildMemberResponse : HttpResponse { public ulong memberId; }

public class AppointGuildPositionRequest : HttpResponse
{
    public ulong memberId;
    public int position;
}

public class AppointGuildPositionResponse : HttpResponse
{
    public ulong memberId;
    public int position;
    public ulong changeLeaderId; // Who gives up the leader position when it is handed over.
}
