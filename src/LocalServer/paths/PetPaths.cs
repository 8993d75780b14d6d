/*
 * Promotes pets and places them in formation slots. Equip and release share Place, where a did of
 * 0 empties the slot. Place runs all its checks before it changes the slot, so a refused request
 * leaves the formation as it was.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class PetPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<PromotionPetRequest, PromotionPetResponse>("/lobby/pet/promotion", Promote);
        routes.Add<EquipFormationPetRequest, EquipFormationPetResponse>(
            "/lobby/pet/equip", (call, request) => new() { battleFormationPet = Place(call, request.presetId, request.position, request.did) });
        routes.Add<ReleaseFormationPetRequest, ReleaseFormationPetResponse>(
            "/lobby/pet/Release", (call, request) => new() { battleFormationPet = Place(call, request.presetId, request.position, 0) });
    }

    private static PromotionPetResponse Promote(Call call, PromotionPetRequest request)
    {
        var pet = call.Player.Roster.pets.Find(one => one.did == request.petId) ?? throw new Refusal();
        var price = call.Prices.Promotion(pet) ?? throw new Refusal();
        // Pets need all the cards themselves; master cards can't fill the gap as they do for
        // heroes. This also keeps pet.card from going below zero.
        Refusal.Unless(price.MissingCards(pet.card) == 0, ServerErrorCode.NOT_ENOUGH_MATERIAL_ITEM_COUNT);
        call.Goods.Pay(price);
        pet.card -= price.Cards;
        pet.grade++;
        return new PromotionPetResponse { pet = pet };
    }

    private static ServerBattleFormationPet Place(Call call, int presetId, int position, int did)
    {
        // The trial preset accepts pets on loan. Other presets need a pet from the roster with a
        // grade above 0, so a pet of grade 0 has to be promoted first.
        Refusal.Unless(did == 0 || (presetId == Presets.Trial
            ? TrialLoans.HasPet(call.Data, did)
            : call.Player.Roster.pets.Exists(one => one.did == did && one.grade > 0)));
        SquadRules.NeedChangeable(call.Player, presetId);
        // Gets the pets of all presets with their preset ids, so the rule can look beyond the
        // requested preset.
        SquadRules.NeedFree(presetId, call.Player.Squads.pets.Select(one => (one.presetId, one.did)), did);
        // Slots must already exist in the player's data; an unknown position is refused instead of
        // being created.
        var slot = call.Player.Squads.pets.Find(one => one.presetId == presetId && one.position == position) ?? throw new Refusal();
        slot.did = did;
        return slot;
    }
}
