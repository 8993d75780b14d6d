using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Free products of the shop that the player has not taken in the present period. Each is worth a red dot.</summary>
public static class ShopGifts
{
    public static IEnumerable<ClientShopData> Waiting(ClientDataStore data, List<ServerShopBuyCount> bought) =>
        data.GetShopData().Where(product => product.IsGift && !bought.Exists(one => one.productId == product.Id && one.buyCount > 0));
}
