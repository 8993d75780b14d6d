using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDrawInfoRequest : HttpResponse;

public class GetDrawInfoResponse : HttpResponse
{
    public List<ClientPickupRotation> pickupRotation = [];
    public List<ServerSummonCount> summonCounts = [];
    public List<ServerCustomSummon> customSummons = [];
}

public class DrawCharacterRequest : HttpResponse { public int drawType, drawCountType, pickupId; }

public class DrawCharacterResponse : HttpResponse
{
    public List<ServerCharacterData> characters = []; // All owned heroes after the draw.
    public List<ServerDrawnCharacter> drawnCharacters = [];
    public ServerSummonCount? summonCount;
    public int drawCountType, zeroGradeCount, beforeContractCount;
    public bool isCustomPickUp;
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

public class DrawArtifactRequest : HttpResponse
{
    public int drawType; // Always 0, as is the count.
    public int drawCountType;
}

public class DrawArtifactResponse : HttpResponse
{
    public List<ServerArtifactData> artifacts = [];
    public List<ServerDrawnArtifact> drawnArtifacts = [];
    public int artifactId;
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

public class SetCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId, characterId; }

public class SetCustomSummonCharacterResponse : HttpResponse { public ServerCustomSummon? customSummon; }

public class InitCustomSummonCharacterRequest : HttpResponse { public int drawType, pickupId; }

public class InitCustomSummonCharacterResponse : HttpResponse { public int drawType, pickupId; }
