using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class PromotionPetRequest : HttpResponse { public int petId; }

public class PromotionPetResponse : HttpResponse { public ServerPetData? pet; }

public class EquipFormationPetRequest : HttpResponse
{
    public int position; // Always 0.
    public int did, presetId;
}

public class EquipFormationPetResponse : HttpResponse
{
    public ServerBattleFormationPet? battleFormationPet;
}

public class ReleaseFormationPetRequest : HttpResponse { public int presetId, position; }

public class ReleaseFormationPetResponse : HttpResponse
{
    public ServerBattleFormationPet? battleFormationPet;
}
