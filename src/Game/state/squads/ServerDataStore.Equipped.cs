/*
 * Keeps the slots of all presets in two flat lists, one for artifacts and one for pets, in which
 * presetId and position identify a slot and did names what it holds. Unequipping an artifact sets
 * its did to 0 and keeps the record, so code that reads the slots has to expect such records.
 * CanEquipArtifact combines the two questions of whether a slot is free and whether an unused
 * artifact is left.
 */
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the artifacts and pets in the presets. A slot is empty if its id is 0 or if it has no record.</summary>
public sealed partial class ServerDataStore
{
    public void SetBattleFormationArtifact(List<ServerBattleFormationArtifact> slots) => battleFormationArtifacts = slots;

    public List<ServerBattleFormationArtifact> GetFormationArtifacts() => battleFormationArtifacts;

    public List<ServerBattleFormationArtifact> GetFormationArtifactsPresetId(int presetId) =>
        battleFormationArtifacts.FindAll(slot => slot.presetId == presetId);

    /// <summary>
    /// Searching for did 0 would find an emptied slot, so pass the id of a real artifact.
    /// </summary>
    public ServerBattleFormationArtifact? GetFormationArtifact(int presetId, int did) =>
        battleFormationArtifacts.Find(slot => slot.presetId == presetId && slot.did == did);

    /// <summary>
    /// The key is the slot and not the artifact: putting artifact 7 into position 1 replaces
    /// artifact 5 there, but doesn't empty another position that already holds 7.
    /// </summary>
    public void AddBattleFormationArtifacts(ServerBattleFormationArtifact? slot) =>
        battleFormationArtifacts.Upsert(slot, static one => (one.presetId, one.position));

    public void UnEquipFormationArtifact(int presetId, int did)
    {
        if (GetFormationArtifact(presetId, did) is { } slot) slot.did = 0;
    }

    /// <summary>
    /// Checks positions from 0 up to one below the maximum. With a maximum of 3 and filled records
    /// for positions 0 and 1, position 2 has no record and therefore counts as empty.
    /// </summary>
    public bool HasEmptyArtifactSlot(int presetId) =>
        Enumerable.Range(0, GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT).Any(position =>
            battleFormationArtifacts.Find(slot => slot.presetId == presetId && slot.position == position) is null or { did: 0 });

    public bool CanEquipArtifact(int presetId) => HasEmptyArtifactSlot(presetId) && GetNoEquipArtifacts(presetId).Count > 0;

    /// <summary>
    /// Returns the artifacts that the preset doesn't contain yet. In the trial dungeon, these are the artifacts lent to the player.
    /// </summary>
    public List<ServerArtifactData> GetNoEquipArtifacts(int presetId)
    {
        var slots = GetFormationArtifactsPresetId(presetId);
        var held = presetId == GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID ? trialArtifacts : artifacts;
        // Compares with this preset's slots alone, so an artifact that is equipped in another
        // preset is still offered.
        return held.FindAll(artifact => !slots.Exists(slot => slot.did == artifact.did));
    }

    public void SetBattleFormationPet(List<ServerBattleFormationPet> slots) => battleFormationPets = slots;

    public List<ServerBattleFormationPet> GetBattleFormationPets() => battleFormationPets;

    public List<ServerBattleFormationPet> GetBattleFormationPets(int presetId) =>
        battleFormationPets.FindAll(slot => slot.presetId == presetId);

    public ServerBattleFormationPet? GetBattleFormationPet(int presetId, int petId) =>
        battleFormationPets.Find(slot => slot.presetId == presetId && slot.did == petId);

    public void ChangeBattleFormationPet(ServerBattleFormationPet? slot) =>
        battleFormationPets.Upsert(slot, static one => (one.presetId, one.position));
}
