/*
 * Fetches data about other players: the battle power ranking, a player's formation and account
 * details. Each handler passes its response on through a callback. The ranking and the formation
 * go to the lobby observer, while account details go to an IServerResponseObserver.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetRankingInfoRequest : HttpResponse;

public class GetRankingInfoResponse : HttpResponse
{
    public List<ServerBattlePowerRanking> battlePowerRankings = [];
}

public sealed class GetRankingInfoResponseHandler
    : ResponseHandler<GetRankingInfoResponseHandler, GetRankingInfoResponse, IServerLobbyResponseObserver>
{
    private GetRankingInfoResponseHandler() : base((lobby, response) => lobby.OnGetRankingInfo(response)) { }
}

public class GetOtherFormationRequest : HttpResponse
{
    /// <summary>
    /// Signed here, while otherId in GetOtherAccountInfoRequest is a ulong, so C# needs an explicit
    /// cast to use one value for both.
    /// </summary>
    public long opponentId;
    public int presetId;
}

public class GetOtherFormationResponse : HttpResponse
{
    /// <summary>
    /// Stays null when nothing sets it, whereas the lists below start empty, so check formation
    /// before use.
    /// </summary>
    public OtherFormation? formation;
    public List<ServerCharacterData> characters = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerPetData> pets = [];
}

public sealed class GetOtherFormationResponseHandler
    : ResponseHandler<GetOtherFormationResponseHandler, GetOtherFormationResponse, IServerLobbyResponseObserver>
{
    private GetOtherFormationResponseHandler() : base((lobby, response) => lobby.OnGetOtherFormation(response)) { }
}

public class GetOtherAccountInfoRequest : HttpResponse { public ulong otherId; }

public class GetOtherAccountInfoResponse : HttpResponse { public ServerOtherAccount? otherAccount; }

public sealed class GetOtherAccountInfoResponseHandler
    : ResponseHandler<GetOtherAccountInfoResponseHandler, GetOtherAccountInfoResponse, IServerResponseObserver>
{
    private GetOtherAccountInfoResponseHandler() : base((scene, response) => scene.OnGetOtherAccountInfo(response)) { }
}
