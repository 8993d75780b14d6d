using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks the ids of rewards in tables. The meaning of an id depends on the type of the reward.</summary>
internal static class RewardRules
{
    /// <summary>Maps each reward type that only works in certain tables to the names of these tables.</summary>
    /// <remarks>Players wouldn't see such rewards from other tables, or wouldn't get them.</remarks>
    private static readonly Dictionary<RewardType, string[]> untold = new()
    {
        [RewardType.PetCard] = ["PvPWeekendReward", "PvPWeekendRankingReward", "GuildRaidRankingReward"],
        [RewardType.DailyEntrancePointGold] = ["AdvertisementReward"],
        [RewardType.DailyEntrancePointArtifact] = ["AdvertisementReward"],
        [RewardType.DailyEntrancePointExclusiveWeapon] = ["AdvertisementReward"],
        [RewardType.ShopClearChapter] = ["ShopData"],
    };

    /// <summary>Returns a description of the expected id, or null if the id is correct.</summary>
    public static string? Explain(string typeName, string id, Row row, Checker checker)
    {
        if (!Enum.TryParse<RewardType>(typeName, out var type)) return null; // The reader has already reported the invalid type.
        if (untold.TryGetValue(type, out var tables) && !tables.Contains(row.Table.Name))
            return $"another kind of reward: {type} works only in {string.Join(", ", tables)}";
        return type switch
        {
            RewardType.Item => Known("ItemData"),
            RewardType.CharacterCard => Known("Character"),
            RewardType.PetCard => Known("PetData"),
            RewardType.CharacterSkin => checker.Use("CharacterSkin", "CharacterId/Id", $"{id}/{row["RewardId2"]}")
                ? null : "a hero, with the id of one of its skins in RewardId2",
            RewardType.ExclusiveWeaponRune when id != "0" => Known("ExclusiveWeaponRune"),
            RewardType.Accessory => Known("AccessoryData"),
            RewardType.ShopRandomBox => Known("ShopRandomBox"),
            RewardType.RuneRandomBox => checker.Use("RandomBoxRate", "Type/Id", $"Rune/{id}") ? null : "a rune box of RandomBoxRate",
            RewardType.AccessoryRandomBox => checker.Use("RandomBoxRate", "Type/Id", $"Accessory/{id}") ? null : "a jewellery box of RandomBoxRate",
            RewardType.SeasonPassPoint or RewardType.SeasonPassPremium => checker.Use("SeasonPassReward", "Id", id) ? null : "the id of a season",
            RewardType.ShopClearChapter =>
                int.TryParse(id, out var number) && Enum.IsDefined((WorldDifficulty)number) ? null : "the number of a difficulty",
            RewardType.ExclusiveWeaponRuneGrade or RewardType.AccessoryGrade or RewardType.AccessoryNecklaceGrade =>
                id is "1" or "2" or "3" or "4" or "5" ? null : "a grade from 1 to 5",
            _ => id == "0" ? null : $"0, since {type} has no kinds",
        };

        string? Known(string table) => checker.Use(table, "Id", id) ? null : $"the id of a row in {table}";
    }
}
