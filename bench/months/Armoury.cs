/*
 * Spends a simulated player's gold on weapon levels, then hands out spare runes and accessories
 * and sells the surplus, all through server requests. Weapons come first because their level
 * decides how many rune places a hero has, and selling comes last so that it only takes what
 * nobody uses. The helpers look up the player's current state through home, so a later step sees
 * what earlier requests have changed.
 */
using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>
/// Simulates how a player uses equipment: upgrades weapons, gives the squad the best runes and accessories, and sells spare ones.
/// </summary>
internal sealed class Armoury(Home home)
{
    private const int EnoughSpares = 100;

    /// <summary>The last digit in the id of a rune that only helps heroes with physical attacks (3) or with magic attacks (4).</summary>
    private const int RuneOfStrength = 3, RuneOfMagic = 4;

    public void Equip()
    {
        // Sorts the squad again on each pass, which keeps its weapons at similar levels. Ends once
        // no hero has a next level that is both affordable and accepted by the server.
        while (RaiseWeapon()) { }
        // The descending order matters, because SetRune takes the first suitable rune as the best
        // one. The hundreds of the id rank before the status value.
        var spareRunes = home.Player.Gear.runes.Where(IsSpare).OrderByDescending(static rune => (rune.runeDid / 100, rune.statusValue)).ToList();
        foreach (var hero in home.Squad)
            for (var place = 1; place <= (RowOf(WeaponLevel(hero))?.RuneCount ?? 0); place++) SetRune(hero, place, spareRunes);
        foreach (var accessory in home.Player.Gear.accessories.Where(IsSpare).OrderByDescending(static one => one.did % 100).ToList())
            Wear(accessory);
        SellSpares();
    }

    /// <summary>
    /// Runes in the sockets of heroes outside the squad don't count as spare either, so they are
    /// neither moved nor sold.
    /// </summary>
    private bool IsSpare(ServerInventoryRune rune) => !home.Player.Gear.sockets.Exists(one => one.runeUid == rune.uid);

    private bool IsSpare(ServerInventoryAccessory accessory) => !home.Player.Gear.worn.Exists(one => one.uid == accessory.uid);

    private int WeaponLevel(ServerCharacterData hero) =>
        home.Player.Roster.weapons.Find(one => one.characterId == hero.characterId)?.enhanceLevel ?? 0;

    private static ClientExclusiveWeaponLevel? RowOf(int level) => Home.Data.GetExclusiveWeaponLevelData().Find(row => row.Level == level);

    /// <summary>
    /// Upgrades one weapon, preferably the weakest one in the squad. Spends at most half of the gold, because promotions need gold, too.
    /// Returns whether a weapon was upgraded.
    /// </summary>
    private bool RaiseWeapon() => home.Squad.OrderBy(WeaponLevel).Concat(home.Heroes).Any(hero =>
        RowOf(WeaponLevel(hero) + 1) is { } next && home.Account.gold >= 2 * next.Gold
        && home.Try("/character/enhanceExclusiveWeapon", new EnhanceExclusiveWeaponRequest { characterId = hero.characterId }));

    /// <summary>
    /// Fills an empty place or replaces a rune of a lower grade. Id 503 means grade 5 and kind 3,
    /// which a mage skips. A spare of equal grade stays unused, even with a higher status value. An
    /// equipped rune leaves the shared list, so that the next hero isn't offered it again.
    /// </summary>
    private void SetRune(ServerCharacterData hero, int place, List<ServerInventoryRune> spares)
    {
        var socket = home.Player.Gear.sockets.Find(one => (one.characterId, one.positionId) == (hero.characterId, place));
        var grade = socket == null ? 0 : home.Player.Gear.runes.Find(one => one.uid == socket.runeUid)!.runeDid / 100;
        var isMage = Home.Data.GetCharacterData(hero.characterId)!.ECharacterClassType is CharacterClassType.Magician or CharacterClassType.Healer;
        if (spares.Find(rune => rune.runeDid % 100 != (isMage ? RuneOfStrength : RuneOfMagic)) is { } best && best.runeDid / 100 > grade
            && home.Try("/character/equipExclusiveWeaponRune",
                new EquipExclusiveWeaponRuneRequest { characterId = hero.characterId, positionId = place, runeUid = best.uid }))
            spares.Remove(best);
    }

    private void Wear(ServerInventoryAccessory accessory)
    {
        // Id 203 means quality 3 for place 2. The first squad member with something worse there,
        // or with nothing (quality 0), gets it.
        var (place, quality) = (accessory.did / 100, accessory.did % 100);
        if (home.Squad.Find(hero => QualityAt(hero, place) < quality) is { } wearer)
            home.Try("/character/equipAccessory",
                new EquipAccessoryRequest { characterId = wearer.characterId, positionId = place, uid = accessory.uid });
    }

    private int QualityAt(ServerCharacterData hero, int place) =>
        home.Player.Gear.worn.Find(one => (one.characterId, one.positionId) == (hero.characterId, place)) is { } worn
            ? home.Player.Gear.accessories.Find(one => one.uid == worn.uid)!.did % 100 : 0;

    /// <summary>
    /// Looks for spares anew, so pieces that were just replaced count, too. With exactly 100
    /// nothing is sold; with 101 all of them go, not just the surplus.
    /// </summary>
    private void SellSpares()
    {
        var runes = home.Player.Gear.runes.FindAll(IsSpare);
        if (runes.Count > EnoughSpares)
            home.Try("/character/sellExclusiveWeaponRune",
                new SellExclusiveWeaponRuneRequest { selectedUids = runes.ConvertAll(static rune => rune.uid) });
        var accessories = home.Player.Gear.accessories.FindAll(IsSpare);
        if (accessories.Count > EnoughSpares)
            home.Try("/character/sellAccessories", new SellAccessoriesRequest { selectedUids = accessories.ConvertAll(static one => one.uid) });
    }
}
