/*
 * Gives goods and rewards their icon names, and rewards the keys of their name and description.
 * `GoodsType` and `RewardType` are separate enums with one `GetIconName` overload each, and the
 * argument's type selects the list. Types that occur in both lists, such as gold and gems, use the
 * same icon, so a changed sprite name must be changed in both. Callers must handle the empty name
 * of unlisted types.
 */
namespace Karvex.Misc;

/// <summary>Icons and text keys of goods and rewards. Types such as items have no icon name, because each item has its own icon.</summary>
public static class GoodsTypeExt
{
    public static string GetIconName(this GoodsType type) => type switch
    {
        GoodsType.Gem => "common_icon_dia",
        GoodsType.Gold => "common_icon_gold",
        GoodsType.EntrancePoint => "common_icon_meat",
        GoodsType.CharacterExp => "common_icon_exp",
        GoodsType.CharacterCard => "common_icon_card",
        GoodsType.ArtifactCard => "common_icon_artifact_stuff",
        GoodsType.PetCard => "common_icon_card_pet",
        GoodsType.FriendshipPoint => "common_icon_friendship_point",
        _ => "",
    };

    public static string GetIconName(this RewardType type) => type switch
    {
        RewardType.Gold => "common_icon_gold",
        RewardType.Gem => "common_icon_dia",
        RewardType.EntrancePoint => "common_icon_meat",
        RewardType.AccountExp => "common_icon_exp_account",
        RewardType.CharacterExp => "common_icon_exp",
        RewardType.SeasonPassPoint => "common_icon_coin_pass",
        RewardType.CharacterCard => "common_icon_card",
        RewardType.FriendshipPoint => "common_icon_friendship_point",
        RewardType.RemoveAdvertisement => "common_icon_advertisement_remove",
        RewardType.PetCard => "common_icon_card_pet",
        RewardType.DailyEntrancePointGold => "icon_item_dungeon_gold",
        RewardType.DailyEntrancePointArtifact => "icon_item_dungeon_character_dice",
        RewardType.DailyEntrancePointExclusiveWeapon => "icon_item_dungeon_exclusive_weapon",
        _ => "",
    };

    /// <summary>
    /// Returns only the key, such as "Gold_Name" for `Gold`; the caller has to look up the text.
    /// </summary>
    public static string GetNameKey(this RewardType type) => type + "_Name";

    public static string GetDescKey(this RewardType type) => type + "_Desc";
}
