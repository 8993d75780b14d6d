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
    private GetDrawInfoResponseHandler() : base((lobby, answer) => lobby.OnGetDrawInfo(answer)) { }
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
    private DrawCharacterResponseHandler() : base((lobby, answer) => lobby.OnDrawCharacter(answer)) { }

    protected override void Succeed(DrawCharacterResponse answer, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(answer, lobby);
        AnalyticsManager.Instance.LogSummonCharacter(
            answer.summonCount?.pickupId ?? 0, answer.isCustomPickUp, answer.drawCountType, answer.characters.Count,
            answer.zeroGradeCount, answer.beforeContractCount);
    }
}

public class DrawPetRequest : HttpResponse { public int drawType, drawCountType, pickupId; }

public class DrawPetResponse : HttpResponse
{
    public List<ServerPetData> changedPets = [];
    public List<ServerDrawnPet> drawnPets = [];
    public ServerSummonCount? summonCount;
    public int drawCountType, zeroGradeCount, beforeContractCount;
    public bool isCustomPickUp;
}

public sealed class DrawPetResponseHandler
    : ResponseHandler<DrawPetResponseHandler, DrawPetResponse, IServerLobbyResponseObserver>
{
    private DrawPetResponseHandler() : base((lobby, answer) => lobby.OnDrawPet(answer)) { }

    protected override void Succeed(DrawPetResponse answer, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(answer, lobby);
        AnalyticsManager.Instance.LogSummonGuardian(
            answer.summonCount?.pickupId ?? 0, answer.isCustomPickUp, answer.drawCountType, answer.changedPets.Count,
            answer.zeroGradeCount, answer.beforeContractCount);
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
    public int artifactId;
}

public sealed class DrawArtifactResponseHandler
    : ResponseHandler<DrawArtifactResponseHandler, DrawArtifactResponse, IServerLobbyResponseObserver>
{
    private DrawArtifactResponseHandler() : base((lobby, answer) => lobby.OnDrawArtifact(answer)) { }

    protected override void Succeed(DrawArtifactResponse answer, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(answer, lobby);
        AnalyticsManager.Instance.LogSummonArtifact(answer.artifactId);
    }
}

public class RewardSummonMileageRequest : HttpResponse { public int drawType, pickupId; }

public class RewardSummonMileageResponse : HttpResponse
{
    public ServerSummonCount? summonCount;
    public List<ServerDrawnCharacter> drawnCharacters = [];
    public List<ServerDrawnPet> drawnPets = [];
    public ServerCharacterData? character;
    public ServerPetData? pet;
}

public sealed class RewardSummonMileageResponseHandler
    : ResponseHandler<RewardSummonMileageResponseHandler, RewardSummonMileageResponse, IServerLobbyResponseObserver>
{
    private RewardSummonMileageResponseHandler() : base((lobby, answer) => lobby.OnRewardSummonMileage(answer)) { }
}

public class SetCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId, characterId; }

public class SetCustomSummonCharacterResponse : HttpResponse { public ServerCustomSummon? customSummon; }

public sealed class SetCustomSummonCharacterResponseHandler
    : TypedResponseHandler<SetCustomSummonCharacterResponseHandler, SetCustomSummonCharacterResponse, IServerLobbyResponseObserver>
{
    private SetCustomSummonCharacterResponseHandler() : base((lobby, answer) => lobby.OnSetCustomSummonCharacter(answer)) { }
}

public class InitCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId; }

public class InitCustomSummonCharacterResponse : HttpResponse { public int drawType, pickupId; }

public sealed class InitCustomSummonCharacterResponseHandler
    : ResponseHandler<InitCustomSummonCharacterResponseHandler, InitCustomSummonCharacterResponse, IServerLobbyResponseObserver>
{
    private InitCustomSummonCharacterResponseHandler() : base((lobby, answer) => lobby.OnInitCustomSummonCharacter(answer)) { }
}
