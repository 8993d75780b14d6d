/*
 * Handles the artifacts a player owns and the preset slots that hold them. Owned artifacts are in
 * the roster, while slots are in the squads and refer to an artifact by its did, with 0 for an
 * empty slot. Equip and Unequip change slots, Promote and ToggleLock change one owned artifact,
 * and Draw and Reset add and remove artifacts. Draw and Reset share one price scale, which depends
 * on the number of owned artifacts, so a change to one affects the other. Reset also has to empty
 * slots that refer to removed artifacts.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class ArtifactPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<EquipFormationArtifactRequest, EquipFormationArtifactResponse>("/artifact/equipFormationArtifact", Equip);
        routes.Add<UnEquipFormationArtifactRequest, UnEquipFormationArtifactResponse>("/artifact/unEquipFormationArtifact", Unequip);
        routes.Add<PromotionArtifactRequest, PromotionArtifactResponse>("/artifact/promotion", Promote);
        routes.Add<ToggleLockArtifactRequest, ToggleLockArtifactResponse>("/artifact/toggleLock", ToggleLock);
        routes.Add<ResetArtifactDrawRequest, ResetArtifactDrawResponse>("/artifact/resetArtifactDraw", Reset);
        routes.Add<DrawArtifactRequest, DrawArtifactResponse>("/lobby/draw/artifact", Draw);
    }

    /// <summary>
    /// Finds an owned artifact, or refuses the request if the player doesn't have it.
    /// </summary>
    private static ServerArtifactData Find(Call call, int did) =>
        call.Player.Roster.artifacts.Find(one => one.did == did) ?? throw new Refusal();

    /// <summary>
    /// Returns the slots of a preset after checking that it may be changed. The list is new, but it
    /// holds the player's own slot objects, so setting a did on one changes the saved squad.
    /// </summary>
    private static List<ServerBattleFormationArtifact> ChangeableSlots(Call call, int presetId)
    {
        SquadRules.NeedChangeable(call.Player, presetId);
        return call.Player.Squads.artifacts.FindAll(one => one.presetId == presetId);
    }

    /// <summary>Puts an artifact into a slot. An artifact can be in a preset only once.</summary>
    private static EquipFormationArtifactResponse Equip(Call call, EquipFormationArtifactRequest request)
    {
        // The trial's preset uses lent artifacts, so there the did is checked against the loans
        // instead of the roster.
        if (request.presetId == Presets.Trial) Refusal.Unless(TrialLoans.HasArtifact(call.Data, request.did));
        else Find(call, request.did);
        SquadRules.NeedFree(request.presetId, call.Player.Squads.artifacts.Select(one => (one.presetId, one.did)), request.did);
        var slots = ChangeableSlots(call, request.presetId);
        var slot = slots.Find(one => one.position == request.position) ?? throw new Refusal();
        // Refuse an artifact that is already in another slot. The response contains only the new slot, so the client would show the artifact in both.
        Refusal.If(slots.Exists(one => one.did == request.did && one != slot));
        // This overwrites the slot's earlier artifact, so a swap needs no unequip first.
        slot.did = request.did;
        return new EquipFormationArtifactResponse { battleFormationArtifact = slot };
    }

    private static UnEquipFormationArtifactResponse Unequip(Call call, UnEquipFormationArtifactRequest request)
    {
        // Empty slots have the did 0, so without this check a request for 0 would find an empty
        // slot and succeed.
        Refusal.If(request.did == 0);
        (ChangeableSlots(call, request.presetId).Find(one => one.did == request.did) ?? throw new Refusal()).did = 0;
        return new UnEquipFormationArtifactResponse { did = request.did, presetId = request.presetId };
    }

    private static PromotionArtifactResponse Promote(Call call, PromotionArtifactRequest request)
    {
        var artifact = Find(call, request.did);
        // The price is for the current grade, so it must be read before the grade goes up. Without
        // a price there is no further grade, and the request is refused.
        call.Goods.Pay(call.Prices.Enhancement(artifact) ?? throw new Refusal());
        artifact.grade++;
        return new PromotionArtifactResponse { artifact = artifact };
    }

    private static ToggleLockArtifactResponse ToggleLock(Call call, ToggleLockArtifactRequest request)
    {
        var artifact = Find(call, request.did);
        artifact.isLock = !artifact.isLock;
        return new ToggleLockArtifactResponse { artifact = artifact };
    }

    /// <summary>Removes all artifacts except the locked ones, which cost gems to keep. Refunds the spent items, but not the gold.</summary>
    private static ResetArtifactDrawResponse Reset(Call call, ResetArtifactDrawRequest request)
    {
        var artifacts = call.Player.Roster.artifacts;
        var removed = artifacts.FindAll(one => !one.isLock);
        // Refuses before the payment if everything is locked, so the player doesn't pay gems for a
        // reset that removes nothing.
        Refusal.Unless(removed.Count > 0);
        call.Goods.PayFreeGem(call.Prices.KeptArtifacts(artifacts.Count - removed.Count));

        // Refunds the most expensive draws, as if the kept artifacts had been drawn first. With 5
        // artifacts and 2 locked, the range is 2, 3 and 4, which are the owned counts at which the
        // last three were priced.
        foreach (var owned in Enumerable.Range(artifacts.Count - removed.Count, removed.Count))
        {
            var draw = call.Prices.NextArtifact(owned);
            call.Goods.Give(RewardType.Item, draw.ItemId, draw.Count);
        }

        // Collects the enhancement rows up to each removed artifact's grade. An artifact of grade
        // 3 gives back the materials of the rows with a level of 3 or lower.
        var materials = removed.SelectMany(one => call.Data.GetArtifactExp().Where(row => row.Level <= one.grade));
        // Sums the materials per item, so that an item is given once with its total instead of
        // once per row.
        foreach (var material in materials.GroupBy(row => row.MaterialItemId))
            call.Goods.Give(RewardType.Item, material.Key, material.Sum(row => row.MaterialItemCount));

        // The refunds above calculate the kept count from the full list, so the removal has to
        // come after them.
        artifacts.RemoveAll(removed.Contains);
        SavedFormations.RemoveLostScarecrows(call);
        foreach (var slot in call.Player.Squads.artifacts) // Skip the trial's preset, because its artifacts are lent and don't belong to the player.
            if (slot.presetId != Presets.Trial && removed.Exists(one => one.did == slot.did)) slot.did = 0;
        return new ResetArtifactDrawResponse { artifacts = artifacts, battleFormationArtifacts = call.Player.Squads.artifacts };
    }

    /// <summary>Gives the player a random artifact that the player doesn't own yet.</summary>
    private static DrawArtifactResponse Draw(Call call, DrawArtifactRequest request)
    {
        var owned = call.Player.Roster.artifacts;
        // The table can have several rows with the same id, so Distinct gives every artifact the
        // same weight in the pick below.
        var missing = call.Data.GetArtifactAll().Select(row => row.Id).Distinct().Where(did => !owned.Exists(one => one.did == did)).ToList();
        Refusal.Unless(missing.Count > 0);
        // The price depends on the owned count before the new artifact is added. Reset refunds by
        // the same count.
        call.Goods.Pay(call.Prices.NextArtifact(owned.Count));
        var artifact = new ServerArtifactData { did = call.Chance.Pick(missing) };
        owned.Add(artifact);
        call.Quests.Count(QuestEventType.DrawArtifact);
        return new DrawArtifactResponse
        {
            artifacts = [artifact],
            drawnArtifacts = [new ServerDrawnArtifact { did = artifact.did }],
            artifactId = artifact.did,
        };
    }
}
