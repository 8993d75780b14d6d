/*
 * Raises a hero's exclusive weapon by one level at a time, by chance. A weapon without a saved
 * entry counts as level 0 throughout, and the entry is created at the first paid attempt.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests to enhance exclusive weapons, each of which belongs to one hero.</summary>
internal static class WeaponPaths
{
    public static void Add(Routes routes) =>
        routes.Add<EnhanceExclusiveWeaponRequest, EnhanceExclusiveWeaponResponse>("/character/enhanceExclusiveWeapon", Enhance);

    /// <summary>
    /// Returns the table row for the weapon's current level, or null if the table has none for it.
    /// </summary>
    public static ClientExclusiveWeaponLevel? LevelOf(Call call, int characterId)
    {
        var level = call.Player.Roster.weapons.Find(one => one.characterId == characterId)?.enhanceLevel ?? 0;
        return call.Data.GetExclusiveWeaponLevelData().Find(row => row.Level == level);
    }

    /// <summary>Tries to enhance a weapon. A failure costs as much as a success.</summary>
    private static EnhanceExclusiveWeaponResponse Enhance(Call call, EnhanceExclusiveWeaponRequest request)
    {
        var hero = HeroPaths.FindOwned(call, request.characterId);
        Refusal.Unless(ExclusiveWeapons.AreOpen(call.Data, hero.grade));
        var weapon = call.Player.Roster.weapons.Find(one => one.characterId == hero.characterId);
        var level = weapon?.enhanceLevel ?? 0;
        // Without a price for this level the request is refused. Payment comes before the roll, so
        // its result can't affect the cost.
        call.Goods.Pay(call.Prices.WeaponEnhancement(hero.characterId, level) ?? throw new Refusal());
        if (weapon == null) call.Player.Roster.weapons.Add(weapon = new ServerExclusiveWeapon { characterId = hero.characterId });
        // The rate is in the row of the level to be reached: a weapon at level 3 rolls with the
        // rate of level 4.
        var isHit = call.Chance.Hits(call.Data.GetExclusiveWeaponLevelData().Find(row => row.Level == level + 1)!.EnhanceRate);
        if (isHit) weapon.enhanceLevel++;
        call.Quests.Count(QuestEventType.EnhanceExclusiveWeapon);
        return new EnhanceExclusiveWeaponResponse { exclusiveWeapon = weapon, isEnhanceSuccess = isHit };
    }
}
