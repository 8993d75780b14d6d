/*
 * Holds the results of the last summons, the pickup rotation, the summon counts and the choices
 * for custom summons. Each setter for drawn heroes, pets or artifacts replaces the previous
 * result, so the checks for special summons refer only to the list set last. Counts and custom
 * choices can also be updated one record at a time.
 */
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerDrawnCharacter> GetDrawCharacters() => drawnCharacters;

    public void SetDrawnCharacters(List<ServerDrawnCharacter> drawn) => drawnCharacters = drawn;

    public List<ServerDrawnPet> GetDrawnPets() => drawnPets;

    public void SetDrawnPets(List<ServerDrawnPet> drawn) => drawnPets = drawn;

    public List<ServerArtifactData> DrawnArtifacts => drawnArtifacts;

    public void SetDrawnArtifacts(List<ServerArtifactData> drawn) => drawnArtifacts = drawn;

    /// <summary>Whether at least one hero in the last summon came with the maximum number of cards.</summary>
    public bool IsCharacterSummonedMaxSpecialSummonCount() => drawnCharacters.Exists(one => one.isSpecialSummon);

    /// <summary>
    /// False for an empty list, so also when no pets have been drawn.
    /// </summary>
    public bool IsPetSummonedMaxSpecialSummonCount() => drawnPets.Exists(one => one.isSpecialSummon);

    public List<ClientPickupRotation> GetSummonPickupRotation() => summonPickupRotation;

    public void SetPickUpRotation(List<ClientPickupRotation> rotation) => summonPickupRotation = rotation;

    public List<ServerSummonCount> GetSummonCounts() => summonCounts;

    public void SetSummonCounts(List<ServerSummonCount> counts) => summonCounts = counts;

    public void ChangeSummonCount(ServerSummonCount? count) => summonCounts.Upsert(count, static one => one.pickupId);

    /// <summary>Returns the record with the hero or pet that the player has chosen for a custom summon (pickup).</summary>
    public ServerCustomSummon? GetCustomSummon(int drawType, int pickupId) =>
        customSummons.Find(one => one.drawType == drawType && one.pickupId == pickupId);

    public void SetCustomSummons(List<ServerCustomSummon> summons) => customSummons = summons;

    /// <summary>
    /// The key is the pair of both values: (1, 5) and (2, 5) are different choices, even though the
    /// pickup id is the same.
    /// </summary>
    public void SetCustomSummon(ServerCustomSummon? summon) => customSummons.Upsert(summon, static one => (one.drawType, one.pickupId));

    public void ResetCustomSummon(int drawType, int pickupId)
    {
        // Clears the choice but keeps the record, so GetCustomSummon still returns an object
        // afterwards. Callers must check characterId for 0 and not rely on null alone.
        if (GetCustomSummon(drawType, pickupId) is { } summon) summon.characterId = 0;
    }
}
