/*
 * Describes shop products: how they are grouped and displayed, what opens a timed offer, how they
 * are paid for and how often they can be bought.
 */
namespace Karvex.Misc;

public enum ProductCategory
{
    Single = 1,
    Package = 2,
    PackageComponent = 3,
}

public enum ShopDisplayCategory
{
    None = 0,
    Recommendation = 1,
    Gem = 2,
    Goods = 3,
    PickupPackage = 4,
    NormalPackage = 5,
    Daily = 6,
    CharacterSkin = 7,
    DailyReceive = 8,
    ClearChapter = 9,
    PvP = 10,
    OutBreak = 11,
    FriendshipPoint = 12,
    Guild = 13,
    RuneDisassembleMaterial = 14,
    Event = 15,
    Alchemist = 16,
}

/// <summary>The event that opens a timed offer.</summary>
public enum ShopOutbreakType
{
    None = 0,
    FirstPromotion = 1,
    ElevenPromotion = 2,
    SeventeenPromotion = 3,
    ClearFirstNormalStage = 4,
}

/// <summary>
/// Free is 0, so an unset field reads as free of charge. Gem and Gold are 2 and 3, which matches
/// neither RewardType nor GoodsType.
/// </summary>
public enum ShopPaymentMethodType
{
    Free = 0,
    Cash = 1,
    Gem = 2,
    Gold = 3,
    Item = 4,
    FriendshipPoint = 5,
    Advertisement = 6,
    SeasonPassPoint = 7,
}

/// <summary>
/// Daily, Weekly and Monthly have the same numbers as in QuestInitType.
/// </summary>
public enum ShopBuyLimitType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    Eternally = 4,
    Period = 5,
}

public enum RandomBoxType
{
    Rune = 1,
    Accessory = 2,
}

public enum CommonDrawType
{
    Character = 1,
    Pet = 2,
}

public enum AdvertisementCategory
{
    FreeShopProduct = 1,
    DailyDungeonEntranceCount = 2,
    ResetAlchemistDungeon = 3,
}
