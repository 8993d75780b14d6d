/*
 * Carries pet promotion and the equipping and releasing of a formation's pet. The handlers forward
 * each response to the lobby observer. Equipping also overrides Succeed to report to analytics,
 * which promotion and release don't do here.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class PromotionPetRequest : HttpResponse { public int petId; }

public class PromotionPetResponse : HttpResponse { public ServerPetData? pet; }

public sealed class PromotionPetResponseHandler
    : ResponseHandler<PromotionPetResponseHandler, PromotionPetResponse, IServerLobbyResponseObserver>
{
    private PromotionPetResponseHandler() : base((lobby, response) => lobby.OnPromotionPet(response)) { }
}

public class EquipFormationPetRequest : HttpResponse
{
    public int position; // Always 0, because a squad has only one slot for a pet.
    public int did, presetId;
}

public class EquipFormationPetResponse : HttpResponse
{
    public ServerBattleFormationPet? battleFormationPet;
}

public sealed class EquipFormationPetResponseHandler
    : TypedResponseHandler<EquipFormationPetResponseHandler, EquipFormationPetResponse, IServerLobbyResponseObserver>
{
    private EquipFormationPetResponseHandler() : base((lobby, response) => lobby.OnEquipFormationPet(response)) { }

    protected override void Succeed(EquipFormationPetResponse response, IServerLobbyResponseObserver? lobby)
    {
        // Runs the common handling first; if it throws, the analytics call below is never reached.
        base.Succeed(response, lobby);
        // The pattern checks for null and names the value in one step, so a response without a
        // slot logs nothing. presetId and did come from the response, not from the request, so the
        // event describes what the server returned.
        if (response.battleFormationPet is { } slot) AnalyticsManager.Instance.LogEquipGuardian(slot.presetId, slot.did);
    }
}

public class ReleaseFormationPetRequest : HttpResponse { public int presetId, position; }

public class ReleaseFormationPetResponse : HttpResponse
{
    public ServerBattleFormationPet? battleFormationPet;
}

public sealed class ReleaseFormationPetResponseHandler
    : TypedResponseHandler<ReleaseFormationPetResponseHandler, ReleaseFormationPetResponse, IServerLobbyResponseObserver>
{
    private ReleaseFormationPetResponseHandler() : base((lobby, response) => lobby.OnReleaseFormationPet(response)) { }
}
