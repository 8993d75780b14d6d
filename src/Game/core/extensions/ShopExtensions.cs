namespace Karvex.Misc;

public static class ShopDisplayCategoryExt
{
    /// <summary>Whether the category has its own tab.</summary>
    public static bool IsShowTab(this ShopDisplayCategory category) => category is not
        (ShopDisplayCategory.None or ShopDisplayCategory.Daily or ShopDisplayCategory.OutBreak
        or ShopDisplayCategory.Event or ShopDisplayCategory.Alchemist);
}

public static class ShopPaymentMethodTypeExt
{
    /// <summary>Returns the name of the icon. The name is empty for items, which have their own icons.</summary>
    public static string GetIconName(this ShopPaymentMethodType type) => type switch
    {
        ShopPaymentMethodType.Gem => "common_icon_dia",
        ShopPaymentMethodType.Gold => "common_icon_gold",
        ShopPaymentMethodType.FriendshipPoint => "common_icon_friendship_point",
        ShopPaymentMethodType.Advertisement => "common_icon_advertisement",
        ShopPaymentMethodType.SeasonPassPoint => "common_icon_coin_pass",
        _ => "",
    };
}

public static class ShopProductTypeExt
{
    public static bool IsPromotion(this ShopOutbreakType type) => type is
        ShopOutbreakType.FirstPromotion or ShopOutbreakType.ElevenPromotion or ShopOutbreakType.SeventeenPromotion;
}
