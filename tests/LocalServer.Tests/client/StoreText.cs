/*
 * Turns a player state store into sorted lines of text, so that two stores can be compared without
 * comparing objects. Of writes one labelled JSON line per record, and Differences compares the
 * lines of two stores and names the side that has each unmatched one.
 */
using Engine;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Describes what an account response fills in the player state store, as text to compare. Leaves out quests, the guild and the buff cards on offer.
/// The order of lists doesn't matter.
/// </summary>
internal static class StoreText
{
    /// <summary>
    /// Sections keep a fixed order, and only the records within a section are sorted. Squad
    /// artifacts and squad pets with a did of 0 are left out, so a store that lists such a place
    /// equals one that doesn't.
    /// </summary>
    public static string Of(ServerDataStore store) => string.Join('\n',
    [
        $"account {RecordJson.Write(store.account)}",
        .. Lines("hero", store.characters), .. Lines("dice", store.characterDiceStatus), .. Lines("skin", store.characterSkins),
        .. Lines("story reward", store.characterStoryRewards), .. Lines("weapon", store.exclusiveWeapons), .. Lines("pet", store.pets),
        .. Lines("artifact", store.artifacts), .. Lines("collection", store.collectingBookReward),
        .. Lines("item", store.items), .. Lines("rune", store.inventoryRune), .. Lines("socket", store.characterWeaponRunes),
        .. Lines("accessory", store.inventoryAccessories), .. Lines("option", store.accessoryOptions), .. Lines("worn", store.characterAccessories),
        .. Lines("squad", store.battleSquad), .. Lines("squad artifact", store.battleFormationArtifacts.FindAll(static place => place.did != 0)),
        .. Lines("squad pet", store.battleFormationPets.FindAll(static place => place.did != 0)), .. Lines("mastery", store.masteryData),
        .. Lines("preset name", store.battlePresetNames), .. Lines("mode preset", store.battleModePresets),
        .. Lines("scene", store.battleScenes), .. Lines("round reward", store.stageRoundRewards), .. Lines("mission", store.stageBattleMissions),
        .. Lines("story", store.battleSceneStories), .. Lines("tutorial", store.tutorialProgresses),
        .. Lines("attendance", store.eventAttendances), .. Lines("advert", store.advertisementRewards),
        .. Lines("bought", store.shopBuyCounts), .. Lines("offer", store.shopOutbreakProducts), .. Lines("link", store.platformLinks),
        $"tower {RecordJson.Write(store.infiniteTower)}", $"alchemist {RecordJson.Write(store.alchemistDungeon)}",
        .. Lines("alchemist buff", store.alchemistDungeonBuffs), .. Lines("dispatched", store.dispatchCharacters),
    ]);

    /// <param name="truth">The state that the server has.</param>
    public static IEnumerable<string> Differences(ServerDataStore store, ServerDataStore truth)
    {
        // Relies on each record taking one line. A record that differs appears twice, once for
        // each side: a pet with another level gives one "the client has pet …" and one "the server
        // has pet …". Except works on sets, so repeated equal lines count once.
        var (held, real) = (Of(store).Split('\n'), Of(truth).Split('\n'));
        return [.. held.Except(real).Select(static line => $"the client has {line}"), .. real.Except(held).Select(static line => $"the server has {line}")];
    }

    /// <summary>
    /// Sorts by ordinal value, so the order doesn't depend on the culture of the machine. An empty
    /// list adds no line.
    /// </summary>
    private static IEnumerable<string> Lines<T>(string name, List<T> records) =>
        records.Select(record => $"{name} {RecordJson.Write(record!)}").Order(StringComparer.Ordinal);
}
