/*
 * Turns a reward type and id into what the UI draws: an icon name, the atlas that holds it, a text
 * key and, for some types, a portrait or background. GetIconInfoReward makes the choice, and the
 * name and sprite lookups go through it, so a new reward type needs its case there. A case guarded
 * by a table lookup is skipped when the row is missing. Control then reaches the last case, which
 * uses the generic icon of the type, or an empty IconInfo if the type has no icon name.
 */
using Engine;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    private const string RuneAtlas = "UI_Rune";

    /// <summary>Returns the icon and name of a reward.</summary>
    public static IconInfo GetIconInfoReward(RewardType rewardType, int rewardId, IUICommonDataStore dataStore) => rewardType switch
    {
        RewardType.Item when dataStore.GetItemData(rewardId) is { } item => Common(item.IconName, item.NameKey),
        RewardType.ExclusiveWeaponRune when dataStore.GetExclusiveWeaponRuneData(rewardId) is { } rune =>
            new() { iconName = rune.IconName, atlasName = RuneAtlas, nameKey = rune.NameTextKey },
        RewardType.PaidGem => Common(RewardType.Gem.GetIconName(), rewardType.GetNameKey()),
        RewardType.ExclusiveWeaponRuneGrade => new() { iconName = RuneGrade.Common.GetDropIconName(), atlasName = RuneAtlas },
        RewardType.AccessoryGrade or RewardType.AccessoryNecklaceGrade =>
            new() { iconName = AccessoryType.Necklace.GetShapeIconName(), atlasName = "UI_Accessory" },
        RewardType.CharacterSkin or RewardType.SeasonPassPremium or RewardType.ShopClearChapter => Common("common_icon_hero_promotion_stuff"),
        RewardType.CharacterCard => new()
        {
            iconName = rewardType.GetIconName(),
            atlasName = CommonAtlas,
            nameKey = dataStore.GetCharacterData(rewardId)?.NameKey ?? "",
            characterThumbnail = dataStore.GetCharacterData(rewardId)?.Thumbnail ?? "",
        },
        RewardType.RuneRandomBox => Box(rewardId switch
        {
            1 => "RuneRandomBox_Common",
            2 => "RuneRandomBox_Rare",
            3 => "RuneRandomBox_Epic",
            4 => "RuneRandomBox_Legend",
            _ => "",
        }),
        RewardType.ShopRandomBox => Common("common_icon_ShopRandomBox", rewardId == 1 ? "ShopRandomBox_1" : ""),
        RewardType.AccessoryRandomBox => Box(rewardId switch
        {
            1 => "AccessoryRandomBox_Common",
            2 => "AccessoryRandomBox_Rare",
            3 => "AccessoryRandomBox_Legend",
            _ => "",
        }),
        RewardType.Accessory when dataStore.GetAccessoryData(rewardId) is { } accessory =>
            new()
            {
                iconName = accessory.IconName,
                atlasName = accessory.AtlasName,
                bgName = accessory.EGrade.GetBgIconName(),
                nameKey = accessory.NameTextKey,
            },
        _ => rewardType.GetIconName() is { Length: > 0 } icon ? Common(icon, rewardType.GetNameKey()) : new(),
    };

    /// <summary>
    /// Resolves the name again from type and id, because UIRewardInfo carries no text key.
    /// </summary>
    public static string GetRewardName(UIRewardInfo reward, IUICommonDataStore dataStore) =>
        GetText(GetIconInfoReward(reward.rewardType, reward.rewardId, dataStore).nameKey);

    /// <summary>
    /// Uses only the atlas and icon name. The portrait of a hero card and the grade background of
    /// an accessory are dropped, so callers that need them must use GetIconInfoReward.
    /// </summary>
    public static Sprite? GetSpriteReward(RewardType rewardType, int rewardId, IUICommonDataStore dataStore)
    {
        var icon = GetIconInfoReward(rewardType, rewardId, dataStore);
        return CodeHelper.GetSprite(icon.atlasName, icon.iconName);
    }

    private static IconInfo Common(string iconName, string nameKey = "") => new() { iconName = iconName, atlasName = CommonAtlas, nameKey = nameKey };

    /// <summary>
    /// The text key doubles as the end of the icon name, so both must be renamed together. For
    /// example, rune box id 2 gives the key "RuneRandomBox_Rare" and the icon
    /// "common_icon_RuneRandomBox_Rare".
    /// </summary>
    private static IconInfo Box(string nameKey) => Common($"common_icon_{nameKey}", nameKey);
}
