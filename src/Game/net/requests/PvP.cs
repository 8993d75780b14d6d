/*
 * Carries the PvP flow: status, formation setup, matchmaking, result, ranking and another player's
 * formation, plus the saving of a battle formation that has no PvP type. Saving formations and
 * finishing a match are answered to the battle observer, the rest to the lobby observer. Requests
 * hold the PvP type as an int, while the responses that include it use the PvPType enum, so
 * filling a request from a response needs a cast. Finishing a match also sends an analytics event.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetPvPStatusRequest : HttpResponse { public int pvpType; }

public class GetPvPStatusResponse : HttpResponse
{
    public List<ServerPvPStatus> pvpStatus = [];
    public SavedFormation? formation;
    public List<ServerPvPRecentRecord> pvpRecentRecord = [];
    public int changedScore;
    public PvPType pvpType;
    public List<ServerPvPState> states = [];
}

public sealed class GetPvPStatusResponseHandler
    : ResponseHandler<GetPvPStatusResponseHandler, GetPvPStatusResponse, IServerLobbyResponseObserver>
{
    private GetPvPStatusResponseHandler() : base((lobby, response) => lobby.OnGetPvPStatus(response)) { }
}

/// <summary>
/// Starting and setting are separate messages with separate observers: the answer to this one goes
/// to the lobby, the answer to SetPvPFormationRequest to the battle observer.
/// </summary>
public class StartSetPvPFormationRequest : HttpResponse { public int pvpType; }

public class StartSetPvPFormationResponse : HttpResponse
{
    public List<ServerPvPStatus> pvpStatus = [];
    public PvPType pvpType;
}

public sealed class StartSetPvPFormationResponseHandler
    : ResponseHandler<StartSetPvPFormationResponseHandler, StartSetPvPFormationResponse, IServerLobbyResponseObserver>
{
    private StartSetPvPFormationResponseHandler() : base((lobby, response) => lobby.OnStartSetPvPFormation(response)) { }
}

public class SetPvPFormationRequest : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    /// <summary>
    /// All three are plain ints, so the compiler catches neither a mix-up between them nor a
    /// pvpType without a matching PvPType member.
    /// </summary>
    public int presetId, battleMode, pvpType;
}

public class SetPvPFormationResponse : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public SavedFormation? formation;
    public int battleFloor;
}

public sealed class SetPvPFormationResponseHandler
    : ResponseHandler<SetPvPFormationResponseHandler, SetPvPFormationResponse, IServerBattleResponseObserver>
{
    private SetPvPFormationResponseHandler() : base((battle, response) => battle.OnSetPvPFormation(response)) { }
}

/// <summary>
/// Differs from SetPvPFormationRequest only in having no pvpType, and its response likewise has no
/// battleFloor. A field added to one pair may be needed in the other.
/// </summary>
public class SaveBattleFormationRequest : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public int presetId, battleMode;
}

public class SaveBattleFormationResponse : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public SavedFormation? formation;
}

public sealed class SaveBattleFormationResponseHandler
    : ResponseHandler<SaveBattleFormationResponseHandler, SaveBattleFormationResponse, IServerBattleResponseObserver>
{
    private SaveBattleFormationResponseHandler() : base((battle, response) => battle.OnSaveBattleFormation(response)) { }
}

public class PvPMatchmakingRequest : HttpResponse { public int pvpType; }

public class PvPMatchmakingResponse : HttpResponse
{
    /// <summary>
    /// Declared nullable, so the observer must handle a response that brings no opponent, even if
    /// the other fields are filled.
    /// </summary>
    public PvPOpponent? opponent;
    public PvPType pvpType;
    public List<ServerPvPStatus> pvpStatus = [];
}

public sealed class PvPMatchmakingResponseHandler
    : ResponseHandler<PvPMatchmakingResponseHandler, PvPMatchmakingResponse, IServerLobbyResponseObserver>
{
    private PvPMatchmakingResponseHandler() : base((lobby, response) => lobby.OnPvPMatchmaking(response)) { }
}

public class FinishPvPRequest : HttpResponse { public int pvpResult, pvpType; }

public class FinishPvPResponse : HttpResponse
{
    public PvPResult pvpResult;
    public List<ServerPvPStatus> pvpStatus = [];
    public int changedScore;
    public List<ServerPvPRecentRecord> pvpRecentRecord = [];
}

public sealed class FinishPvPResponseHandler
    : ResponseHandler<FinishPvPResponseHandler, FinishPvPResponse, IServerBattleResponseObserver>
{
    private FinishPvPResponseHandler() : base((battle, response) => battle.OnFinishPvP(response)) { }

    protected override void Succeed(FinishPvPResponse response, IServerBattleResponseObserver? battle)
    {
        // Comes before the log call, so an exception in the common handling stops the event from
        // being logged.
        base.Succeed(response, battle);
        // Sends only the event name, so pvpResult doesn't show in it. The call doesn't use battle,
        // so a null observer makes no difference to it.
        AnalyticsManager.Instance.LogAppEvent("FinishPvP");
    }
}

public class GetPvPTopRankingRequest : HttpResponse { public int pvpType; }

public class GetPvPTopRankingResponse : HttpResponse
{
    public PvPType pvpType;
    public int myRank;
    /// <summary>
    /// Scores and infos are separate lists, and nothing here ties their order or length together,
    /// so don't assume that equal indexes mean the same player.
    /// </summary>
    public List<ServerPvpRankerScore> rankerScores = [];
    public List<ServerPvpRankerInfo> rankerInfos = [];
}

public sealed class GetPvPTopRankingResponseHandler
    : ResponseHandler<GetPvPTopRankingResponseHandler, GetPvPTopRankingResponse, IServerLobbyResponseObserver>
{
    private GetPvPTopRankingResponseHandler() : base((lobby, response) => lobby.OnGetPvPTopRanking(response)) { }
}

public class GetPvPOtherFormationRequest : HttpResponse
{
    public ulong opponentId;
    public int pvpType;
}

public class GetPvPOtherFormationResponse : HttpResponse
{
    public PvPType pvpType;
    public SavedFormation? formation;
    public List<ServerCharacterData> characters = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerPetData> pets = [];
}

public sealed class GetPvPOtherFormationResponseHandler
    : ResponseHandler<GetPvPOtherFormationResponseHandler, GetPvPOtherFormationResponse, IServerLobbyResponseObserver>
{
    private GetPvPOtherFormationResponseHandler() : base((lobby, response) => lobby.OnGetPvPOtherFormation(response)) { }
}
