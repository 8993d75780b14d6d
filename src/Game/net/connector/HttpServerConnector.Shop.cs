/*
 * Sends the shop requests for listing products, buying them and claiming the chapter clear reward,
 * and hands each answer to its response handler.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetShop() =>
        Send("/shop/getShop", new GetShopRequest(), GetShopResponseHandler.Instance);

    /// <summary>
    /// No onFailed callback is passed, so a refused purchase reaches the client only through
    /// onServerRespond and the response handler, which runs even if isSuccess is false.
    /// </summary>
    public void BuyShopProduct(int productId, int buyCount) =>
        Send("/shop/buyProduct",
            new BuyShopProductRequest { productId = productId, buyCount = buyCount },
            BuyShopProductResponseHandler.Instance);

    public void RewardShopChapterClearReward(int worldDifficulty, int sceneId) =>
        Send("/shop/rewardShopChapterClear",
            new RewardShopChapterClearRequest { worldDifficulty = worldDifficulty, sceneId = sceneId },
            RewardShopChapterClearResponseHandler.Instance);

    /// <summary>
    /// productDataId is sent in the request's productId field, the same field name that
    /// BuyShopProduct uses.
    /// </summary>
    public void RegisterShopOutbreak(int productDataId) =>
        Send("/shop/registerShopOutbreak",
            new RegisterShopOutbreakRequest { productId = productDataId },
            RegisterShopOutbreakResponseHandler.Instance);

    public void GetShopOutbreakProduct() =>
        Send("/shop/getShopOutbreakProduct", new GetShopOutbreakProductRequest(), GetShopOutbreakProductResponseHandler.Instance);
}
