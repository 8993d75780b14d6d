/*
 * Carries guild raids from the lobby to the end of the battle: reading the raid state, loading a
 * formation, announcing formation setup, starting, finishing and reading the ranking. Most
 * handlers report to the lobby observer, but the finish handler reports to the battle observer.
 * Raid state comes back as two lists, one for the guild's raids and one for its members' raids,
 * and several responses bring these lists along so that the observer can refresh them without a
 * further request.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetGuildRaidRequest : HttpResponse;

public class GetGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
}

public sealed class GetGuildRaidResponseHandler
    : ResponseHandler<GetGuildRaidResponseHandler, GetGuildRaidResponse, IServerLobbyResponseObserver>
{
    private GetGuildRaidResponseHandler() : base((lobby, response) => lobby.OnGetGuildRaid(response)) { }
}

public class GetGuildRaidBossRequest : HttpResponse { public int saveBattleMode; }

/// <summary>
/// The formation is null if the response brings none, so OnGetGuildRaidBoss has to allow for that.
/// </summary>
public class GetGuildRaidBossResponse : HttpResponse { public SavedFormation? formation; }

public sealed class GetGuildRaidBossResponseHandler
    : ResponseHandler<GetGuildRaidBossResponseHandler, GetGuildRaidBossResponse, IServerLobbyResponseObserver>
{
    private GetGuildRaidBossResponseHandler() : base((lobby, response) => lobby.OnGetGuildRaidBoss(response)) { }
}

public class StartSetRaidFormationRequest : HttpResponse { public int bossId; }

public class StartSetRaidFormationResponse : HttpResponse
{
    public int bossId;
    /// <summary>
    /// Only the members' list is sent at this step. The guild's raids come with the get, start and
    /// finish responses.
    /// </summary>
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
}

public sealed class StartSetRaidFormationResponseHandler
    : ResponseHandler<StartSetRaidFormationResponseHandler, StartSetRaidFormationResponse, IServerLobbyResponseObserver>
{
    private StartSetRaidFormationResponseHandler() : base((lobby, response) => lobby.OnStartSetRaidFormation(response)) { }
}

public class StartGuildRaidRequest : HttpResponse { public int bossId; }

public class StartGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
    /// <summary>
    /// Repeats the requested boss, so OnStartGuildRaid knows which battle to open without keeping
    /// the request.
    /// </summary>
    public int bossId;
}

public sealed class StartGuildRaidResponseHandler
    : ResponseHandler<StartGuildRaidResponseHandler, StartGuildRaidResponse, IServerLobbyResponseObserver>
{
    private StartGuildRaidResponseHandler() : base((lobby, response) => lobby.OnStartGuildRaid(response)) { }
}

/// <summary>
/// Both fields are int, so the damage reported for one battle can't exceed 2,147,483,647.
/// </summary>
public class FinishGuildRaidRequest : HttpResponse { public int bossId, damage; }

public class FinishGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
    /// <summary>
    /// The response has no bossId of its own, unlike the start response, so the battle observer
    /// gets just the damage figure beside the lists.
    /// </summary>
    public int damage;
}

public sealed class FinishGuildRaidResponseHandler
    : ResponseHandler<FinishGuildRaidResponseHandler, FinishGuildRaidResponse, IServerBattleResponseObserver>
{
    /// <summary>
    /// The third type argument makes the lambda's first parameter a battle observer. A lobby
    /// observer has no part in this response.
    /// </summary>
    private FinishGuildRaidResponseHandler() : base((battle, response) => battle.OnFinishGuildRaid(response)) { }
}

public class GetGuildRaidRankingRequest : HttpResponse;

public class GetGuildRaidRankingResponse : HttpResponse
{
    public List<ServerGuildRaidRanking> guildRaidRanking = [];
}

public sealed class GetGuildRaidRankingResponseHandler
    : ResponseHandler<GetGuildRaidRankingResponseHandler, GetGuildRaidRankingResponse, IServerLobbyResponseObserver>
{
    private GetGuildRaidRankingResponseHandler() : base((lobby, response) => lobby.OnGetGuildRaidRanking(response)) { }
}
