/*
 * Names what a reward can grant and which goods exist. The reward rows parse their type cells into
 * RewardType.
 */
namespace Karvex.Misc;

public enum RewardType
{
    None = 0,
    Gold = 1,
    Gem = 2,
    PaidGem = 3,
    Item = 4,
    EntrancePoint = 5,
    AccountExp = 6,
    CharacterExp = 7,
    ExclusiveWeaponRune = 8,
    SeasonPassPoint = 9,
    CharacterSkin = 10,
    SeasonPassPremium = 11,
    ShopClearChapter = 12,
    CharacterCard = 13,
    FriendshipPoint = 14,
    RuneRandomBox = 15,
    RemoveAdvertisement = 16,
    ShopRandomBox = 17,
    AccessoryRandomBox = 18,
    Accessory = 19,
    ExclusiveWeaponRuneGrade = 20,
    AccessoryGrade = 21,
    AccessoryNecklaceGrade = 22,
    PetCard = 23,
    DailyEntrancePointGold = 24,
    DailyEntrancePointArtifact = 25,
    DailyEntrancePointExclusiveWeapon = 26,
}

/// <summary>
/// Gem and Gold have swapped numbers compared with RewardType: 1 is Gem here and Gold there.
/// Casting between the two would exchange the currencies without an error.
/// </summary>
public enum GoodsType
{
    None = 0,
    Gem = 1,
    Gold = 2,
    EntrancePoint = 3,
    CharacterExp = 4,
    CharacterCard = 5,
    ArtifactCard = 6,
    PetCard = 7,
    FriendshipPoint = 8,
}
