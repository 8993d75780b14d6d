/*
 * Answers a battle's questions about a unit's equipment from the BattleSpawnType of its side. Item
 * data goes through OfSide, which treats OwnPlayer and PvPFormation alike, because both fight with
 * the player's own items. Placement and masteries differ between those two: OwnPlayer reads a
 * preset and PvPFormation reads the saved formation. For PvPOpponent everything comes from
 * pvpOpponent. A side without data gives an empty list, and a lookup of a single item then gives
 * null.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>Returns the data of either the player or the opponent, depending on whose side a unit fights on.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>
    /// For the player's sides this is the stored list and not a copy, so adding or removing entries
    /// changes the player's data.
    /// </summary>
    public List<ServerArtifactData> GetArtifacts(BattleSpawnType spawnType) =>
        OfSide(spawnType, artifacts, static opponent => opponent.artifacts);

    public ServerArtifactData? GetArtifact(BattleSpawnType spawnType, int did) => GetArtifacts(spawnType).Find(one => one.did == did);

    public List<ServerPetData> GetPetSpawnType(BattleSpawnType spawnType) => OfSide(spawnType, pets, static opponent => opponent.pets);

    public ServerPetData? GetPet(BattleSpawnType spawnType, int did) => GetPetSpawnType(spawnType).Find(one => one.did == did);

    public List<ServerCharacterDiceStatus> GetCharacterDiceStatus(BattleSpawnType spawnType, int characterId) =>
        OfSide(spawnType, characterDiceStatus, static opponent => opponent.characterDiceStatus)
            .FindAll(one => one.characterDid == characterId);

    public ServerExclusiveWeapon? GetExclusiveWeapon(BattleSpawnType spawnType, int characterId) =>
        OfSide(spawnType, exclusiveWeapons, static opponent => opponent.exclusiveWeapon)
            .Find(one => one.characterId == characterId);

    public List<ServerInventoryRune> GetInventoryRune(BattleSpawnType spawnType) =>
        OfSide(spawnType, inventoryRune, static opponent => opponent.runes);

    /// <summary>
    /// Returns one hero's records in a new list, whereas GetInventoryRune returns the runes of the
    /// whole side.
    /// </summary>
    public List<ServerCharacterWeaponRune> GetCharacterWeaponRune(BattleSpawnType spawnType, int characterId) =>
        OfSide(spawnType, characterWeaponRunes, static opponent => opponent.characterWeaponRune)
            .FindAll(one => one.characterId == characterId);

    public List<ServerInventoryAccessory> GetInventoryAccessory(BattleSpawnType spawnType) =>
        OfSide(spawnType, inventoryAccessories, static opponent => opponent.accessories);

    public List<ServerAccessoryOption> GetAccessoryOptions(BattleSpawnType spawnType) =>
        OfSide(spawnType, accessoryOptions, static opponent => opponent.accessoryOptions);

    public List<ServerCharacterAccessory> GetCharacterAccessory(BattleSpawnType spawnType, int characterId) =>
        OfSide(spawnType, characterAccessories, static opponent => opponent.characterAccessories)
            .FindAll(one => one.characterId == characterId);

    /// <summary>Returns the artifacts in the formation of one side.</summary>
    /// <param name="presetId">The player's preset. Ignored for saved formations, because they have their own list of artifacts.</param>
    public List<ServerBattleFormationBase> GetFormationArtifacts(BattleSpawnType spawnType, int presetId) => spawnType switch
    {
        BattleSpawnType.OwnPlayer => [.. GetFormationArtifactsPresetId(presetId)],
        BattleSpawnType.PvPFormation => [.. savedFormation.savedFormationArtifact],
        BattleSpawnType.PvPOpponent when pvpOpponent != null => [.. pvpOpponent.savedFormationArtifact],
        _ => [],
    };

    /// <summary>
    /// The presetId matters for OwnPlayer alone. Each case copies the records into a new list,
    /// because a list of a derived type can't be returned as a list of its base type. The records
    /// themselves are shared.
    /// </summary>
    public List<ServerBattleFormationBase> GetFormationPets(BattleSpawnType spawnType, int presetId) => spawnType switch
    {
        BattleSpawnType.OwnPlayer => [.. GetBattleFormationPets(presetId)],
        BattleSpawnType.PvPFormation => [.. savedFormation.savedFormationPet],
        BattleSpawnType.PvPOpponent when pvpOpponent != null => [.. pvpOpponent.savedFormationPet],
        _ => [],
    };

    /// <summary>
    /// Masteries of all presets are in one list, so OwnPlayer needs the filter: with presetId 2,
    /// records of preset 1 are left out. The saved formations carry their own masteries.
    /// </summary>
    public List<ServerMasteryBase> GetMastery(BattleSpawnType spawnType, int presetId) => spawnType switch
    {
        BattleSpawnType.OwnPlayer => [.. masteryData.Where(one => one.presetId == presetId)],
        BattleSpawnType.PvPFormation => [.. savedFormation.savedFormationMastery],
        BattleSpawnType.PvPOpponent when pvpOpponent != null => [.. pvpOpponent.savedMastery],
        _ => [],
    };

    /// <summary>
    /// Takes a function for the opponent's list instead of the list itself, because arguments are
    /// evaluated before the call and pvpOpponent can be null. The function runs only after the null
    /// check. With PvPOpponent and no opponent set, the last case returns a new empty list.
    /// </summary>
    private List<T> OfSide<T>(BattleSpawnType spawnType, List<T> own, Func<PvPOpponent, List<T>> ofOpponent) => spawnType switch
    {
        BattleSpawnType.OwnPlayer or BattleSpawnType.PvPFormation => own,
        BattleSpawnType.PvPOpponent when pvpOpponent != null => ofOpponent(pvpOpponent),
        _ => [],
    };
}
