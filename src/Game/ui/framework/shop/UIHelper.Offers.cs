using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the timed offers that haven't expired and that the player hasn't bought.</summary>
    public static List<ServerShopOutbreakProduct> GetProgressOutBreakProducts(IUICommonDataStore dataStore) =>
        dataStore.GetServerShopOutbreakProducts().FindAll(offer =>
            dataStore.GetShopData(offer.productId) is { } product
            && dataStore.GetShopBuyCount(offer.productId) == 0
            && CodeHelper.UtcNow < ShopOffers.EndOf(offer, product));

    /// <summary>Returns the product that sells a single summon ticket of this type for gems.</summary>
    public static ClientShopData? GetTicketProduct(int itemId, IUICommonDataStore dataStore) =>
        dataStore.GetShopData().Find(row => row.ERewardType == RewardType.Item && row.RewardId == itemId && row.PackageId == 0
            && row.EPaymentMethodType == ShopPaymentMethodType.Gem);

    /// <summary>Returns the title of a summon tab, including the name of the featured hero or pet.</summary>
    public static string GetSummonPickupTabName(ClientPickupRotation rotation, IUICommonDataStore dataStore)
    {
        var type = rotation.GetDrawType();
        if (!rotation.isCustom) return rotation.did == 0 ? GetText("SummonTab" + type) : GetRateUpText(type, rotation.did, dataStore);
        var title = GetText("SummonCustomTab" + type);
        return dataStore.GetCustomSummon(type, rotation.id) is { characterId: not 0 and var chosen }
            ? $"{title}\n{GetRateUpText(type, chosen, dataStore)}"
            : title;
    }

    private static string GetRateUpText(CommonDrawType type, int did, IUICommonDataStore dataStore)
    {
        var nameKey = type switch
        {
            CommonDrawType.Character => dataStore.GetCharacterData(did)?.NameKey,
            CommonDrawType.Pet => dataStore.GetPetData(did)?.NameKey,
            _ => null,
        };
        return nameKey == null ? "" : $"{GetText(nameKey)} {GetText("SummonRateUp")}";
    }
}
