/*
 * Carries summoning: the draw information, draws of characters, pets and artifacts, mileage
 * rewards and the choice of a custom summon character. The handlers forward responses to the lobby
 * observer, and the three draw handlers also send an analytics event once base.Succeed has
 * returned. Character and pet draws have parallel fields and log the same six values, so a change
 * to one may be needed in the other. An artifact draw logs only an artifact id.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDrawInfoRequest : HttpResponse;

public class GetDrawInfoResponse : HttpResponse
{
    public List<ClientPickupRotation> pickupRotation = [];
    public List<ServerSummonCount> summonCounts = [];
    public List<ServerCustomSummon> customSummons = [];
}

public sealed class GetDrawInfoResponseHandler
    : ResponseHandler<GetDrawInfoResponseHandler, GetDrawInfoResponse, IServerLobbyResponseObserver>
{
    private GetDrawInfoResponseHandler() : base((lobby, response) => lobby.OnGetDrawInfo(response)) { }
}

public class DrawCharacterRequest : HttpResponse { public int drawType, drawCountType, pickupId; }

public class DrawCharacterResponse : HttpResponse
{
    public List<ServerCharacterData> characters = []; // All heroes after the draw, or only those that have changed.
    public List<ServerDrawnCharacter> drawnCharacters = [];
    public ServerSummonCount? summonCount;
    public int drawCountType, zeroGradeCount, beforeContractCount;
    public bool isCustomPickUp;
}

public sealed class DrawCharacterResponseHandler
    : ResponseHandler<DrawCharacterResponseHandler, DrawCharacterResponse, IServerLobbyResponseObserver>
{
    private DrawCharacterResponseHandler() : base((lobby, response) => lobby.OnDrawCharacter(response)) { }

    protected override void Succeed(DrawCharacterResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // The pickup id falls back to 0 without a summonCount. The fourth argument is the size of
        // characters, not of drawnCharacters: with 10 drawn entries and 4 in characters, it is 4.
        // The list is counted after base.Succeed, so changes made to it during that call would
        // show in the number.
        AnalyticsManager.Instance.LogSummonCharacter(
            response.summonCount?.pickupId ?? 0, response.isCustomPickUp, response.drawCountType, response.characters.Count,
            response.zeroGradeCount, response.beforeContractCount);
    }
}

public class DrawPetRequest : HttpResponse { public int drawType, drawCountType, pickupId; }

public class DrawPetResponse : HttpResponse
{
    /// <summary>
    /// Succeed counts this list for its event, whereas drawnPets is only passed on to the observer.
    /// </summary>
    public List<ServerPetData> changedPets = [];
    public List<ServerDrawnPet> drawnPets = [];
    public ServerSummonCount? summonCount;
    public int drawCountType, zeroGradeCount, beforeContractCount;
    public bool isCustomPickUp;
}

public sealed class DrawPetResponseHandler
    : ResponseHandler<DrawPetResponseHandler, DrawPetResponse, IServerLobbyResponseObserver>
{
    private DrawPetResponseHandler() : base((lobby, response) => lobby.OnDrawPet(response)) { }

    protected override void Succeed(DrawPetResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // Keeps the argument order of the character draw. The last four arguments are all ints, so
        // the compiler wouldn't notice if two of them were swapped.
        AnalyticsManager.Instance.LogSummonGuardian(
            response.summonCount?.pickupId ?? 0, response.isCustomPickUp, response.drawCountType, response.changedPets.Count,
            response.zeroGradeCount, response.beforeContractCount);
    }
}

public class DrawArtifactRequest : HttpResponse
{
    public int drawType; // Always 0, like drawCountType, because the server needs neither of them.
    public int drawCountType;
}

public class DrawArtifactResponse : HttpResponse
{
    public List<ServerArtifactData> artifacts = [];
    public List<ServerDrawnArtifact> drawnArtifacts = [];
    /// <summary>
    /// A single id beside the list of drawn artifacts. The event reports this id and ignores the
    /// list, so if nothing sets it, 0 is logged.
    /// </summary>
    public int artifactId;
}

public sealed class DrawArtifactResponseHandler
    : ResponseHandler<DrawArtifactResponseHandler, DrawArtifactResponse, IServerLobbyResponseObserver>
{
    private DrawArtifactResponseHandler() : base((lobby, response) => lobby.OnDrawArtifact(response)) { }

    protected override void Succeed(DrawArtifactResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        AnalyticsManager.Instance.LogSummonArtifact(response.artifactId);
    }
}

public class RewardSummonMileageRequest : HttpResponse { public int drawType, pickupId; }

public class RewardSummonMileageResponse : HttpResponse
{
    public ServerSummonCount? summonCount;
    public List<ServerDrawnCharacter> drawnCharacters = [];
    public List<ServerDrawnPet> drawnPets = [];
    /// <summary>
    /// One response type has room for characters and pets, and nothing here says which is filled,
    /// so the observer must check character and pet for null before using them.
    /// </summary>
    public ServerCharacterData? character;
    public ServerPetData? pet;
}

public sealed class RewardSummonMileageResponseHandler
    : ResponseHandler<RewardSummonMileageResponseHandler, RewardSummonMileageResponse, IServerLobbyResponseObserver>
{
    private RewardSummonMileageResponseHandler() : base((lobby, response) => lobby.OnRewardSummonMileage(response)) { }
}

public class SetCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId, characterId; }

public class SetCustomSummonCharacterResponse : HttpResponse { public ServerCustomSummon? customSummon; }

public sealed class SetCustomSummonCharacterResponseHandler
    : TypedResponseHandler<SetCustomSummonCharacterResponseHandler, SetCustomSummonCharacterResponse, IServerLobbyResponseObserver>
{
    private SetCustomSummonCharacterResponseHandler() : base((lobby, response) => lobby.OnSetCustomSummonCharacter(response)) { }
}

public class InitCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId; }

/// <summary>
/// Repeats the request's two fields and brings no ServerCustomSummon, unlike the response to
/// setting a character, so the observer has to find the entry concerned by drawType and pickupId.
/// </summary>
public class InitCustomSummonCharacterResponse : HttpResponse { public int drawType, pickupId; }

public sealed class InitCustomSummonCharacterResponseHandler
    : ResponseHandler<InitCustomSummonCharacterResponseHandler, InitCustomSummonCharacterResponse, IServerLobbyResponseObserver>
{
    private InitCustomSummonCharacterResponseHandler() : base((lobby, response) => lobby.OnInitCustomSummonCharacter(response)) { }
}
