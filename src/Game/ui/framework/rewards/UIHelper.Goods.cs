using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns an entry of the goods bar: an item, and the number that the player has.</summary>
    public static UILobbyGoodsDisplayInfo GetGoodsInfo(ClientItemData? item, IUICommonDataStore dataStore) => new()
    {
        displayType = UILobbyGoodsDisplayType.Item,
        itemId = item?.Id ?? 0,
        iconName = item?.IconName ?? "",
        count = dataStore.GetItemStackCount(item?.Id ?? 0),
    };

    /// <summary>Returns the entry of the goods bar for the currency that the product costs.</summary>
    public static UILobbyGoodsDisplayInfo GetGoodsInfo(ClientShopData product, IUICommonDataStore dataStore) => product.EPaymentMethodType switch
    {
        ShopPaymentMethodType.Gold => new() { goodsType = GoodsType.Gold },
        ShopPaymentMethodType.FriendshipPoint => new() { goodsType = GoodsType.FriendshipPoint },
        ShopPaymentMethodType.Item => GetGoodsInfo(dataStore.GetItemData(product.PaymentId), dataStore),
        _ => new() { goodsType = GoodsType.Gem },
    };
}
