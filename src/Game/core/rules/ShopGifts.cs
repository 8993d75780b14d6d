using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Free shop products that the player hasn't taken in the current period. A notification dot marks each of them.</summary>
public static class ShopGifts
{
    public static IEnumerable<ClientShopData> Waiting(ClientDataStore data, List<ServerShopBuyCount> bought) =>
        data.GetShopData().Where(product => product.IsGift && !bought.Exists(one => one.productId == product.Id && one.buyCount > 0));
}
