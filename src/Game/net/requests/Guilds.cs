/*
 * Covers a guild's life as the player sees it: reading, creating, configuring, searching, joining
 * and leaving, with fresh suggestions for players who have none. Each handler passes its response
 * to the lobby observer through the lambda given to its base class. Replies that put the player in
 * a guild bring the guild together with its members, so the observer can show it without a second
 * request. ServerGuildApplication is also part of the guild member responses, so a change to it
 * affects both groups of messages.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetGuildRequest : HttpResponse;

public class GetGuildResponse : HttpResponse
{
    /// <summary>
    /// Having no guild shows as id 0 and not as null, so a null check alone would take such a
    /// player for a member.
    /// </summary>
    public ServerGuild? guild; // The id is 0 if the player has no guild.
    public List<ServerGuildMember> guildMembers = [];
    public List<ServerGuildApplication> guildApplications = [];
    public int myGuildRanking;
    /// <summary>
    /// RefreshRecommendGuildResponse has a list of the same type, which lets the suggestions be
    /// renewed without reading the guild again.
    /// </summary>
    public List<ServerGuild> recommendGuilds = []; // Suggestions for players without a guild.
}

public sealed class GetGuildResponseHandler
    : ResponseHandler<GetGuildResponseHandler, GetGuildResponse, IServerLobbyResponseObserver>
{
    private GetGuildResponseHandler() : base((lobby, response) => lobby.OnGetGuild(response)) { }
}

public class CreateGuildRequest : HttpResponse
{
    public string name = "";
    public string greeting = "";
    public int joinType;
    public string emblemInfo = "";
}

public class CreateGuildResponse : HttpResponse
{
    public ServerGuild? guild;
    /// <summary>
    /// Filled along with the guild, so the new guild's window has its member list at once.
    /// </summary>
    public List<ServerGuildMember> guildMembers = [];
}

public sealed class CreateGuildResponseHandler
    : ResponseHandler<CreateGuildResponseHandler, CreateGuildResponse, IServerLobbyResponseObserver>
{
    private CreateGuildResponseHandler() : base((lobby, response) => lobby.OnCreateGuild(response)) { }
}

public class ConfigGuildRequest : HttpResponse
{
    public string greeting = "";
    public string emblemInfo = "";
    public int joinType;
}

/// <summary>
/// Mirrors the three fields of the request, so OnConfigGuild can copy the values from here. The
/// guild's name isn't among them and can't be changed by this message.
/// </summary>
public class ConfigGuildResponse : HttpResponse
{
    public string greeting = "";
    public string emblemInfo = "";
    public int joinType;
}

public sealed class ConfigGuildResponseHandler
    : ResponseHandler<ConfigGuildResponseHandler, ConfigGuildResponse, IServerLobbyResponseObserver>
{
    private ConfigGuildResponseHandler() : base((lobby, response) => lobby.OnConfigGuild(response)) { }
}

public class SearchGuildRequest : HttpResponse { public string name = ""; }

/// <summary>
/// An empty list means that the search found nothing, and is also the starting value.
/// </summary>
public class SearchGuildResponse : HttpResponse { public List<ServerGuild> guilds = []; }

public sealed class SearchGuildResponseHandler
    : ResponseHandler<SearchGuildResponseHandler, SearchGuildResponse, IServerLobbyResponseObserver>
{
    private SearchGuildResponseHandler() : base((lobby, response) => lobby.OnSearchGuild(response)) { }
}

public class RefreshRecommendGuildRequest : HttpResponse;

public class RefreshRecommendGuildResponse : HttpResponse { public List<ServerGuild> recommendGuilds = []; }

public sealed class RefreshRecommendGuildResponseHandler
    : ResponseHandler<RefreshRecommendGuildResponseHandler, RefreshRecommendGuildResponse, IServerLobbyResponseObserver>
{
    private RefreshRecommendGuildResponseHandler() : base((lobby, response) => lobby.OnRefreshRecommendGuild(response)) { }
}

public class JoinGuildRequest : HttpResponse { public int guildId; }

public class JoinGuildResponse : HttpResponse
{
    /// <summary>
    /// Read this before guild: when it is true, the player must not be shown as a member, whatever
    /// the other two fields hold.
    /// </summary>
    public bool isApplication; // Whether the player has only applied and isn't a member yet.
    public ServerGuild? guild;
    public List<ServerGuildMember> guildMembers = [];
}

public sealed class JoinGuildResponseHandler
    : ResponseHandler<JoinGuildResponseHandler, JoinGuildResponse, IServerLobbyResponseObserver>
{
    private JoinGuildResponseHandler() : base((lobby, response) => lobby.OnJoinGuild(response)) { }
}

public class LeaveGuildRequest : HttpResponse;

/// <summary>
/// Has no fields of its own, so OnLeaveGuild has to clear the guild data by itself.
/// </summary>
public class LeaveGuildResponse : HttpResponse;

public sealed class LeaveGuildResponseHandler
    : ResponseHandler<LeaveGuildResponseHandler, LeaveGuildResponse, IServerLobbyResponseObserver>
{
    private LeaveGuildResponseHandler() : base((lobby, response) => lobby.OnLeaveGuild(response)) { }
}

/// <summary>An application to join the player's guild.</summary>
public class ServerGuildApplication
{
    public int guildId;
    /// <summary>
    /// An int that matches applicantId in AcceptGuildApplicationRequest, so it can be passed there
    /// without a cast.
    /// </summary>
    public int accountId;
    public long applicationTime; // Unix time in ms.
    /// <summary>
    /// An absolute time, not a duration. With applicationTime 1,000 and expireTime 61,000, the
    /// application lasts 60 seconds.
    /// </summary>
    public long expireTime; // Unix time in ms.
    public string name = "";
    public int profilePortraitId;
    public int accountExp;
    public int profileSkinId;
}
