/*
 * Carries the shop's contents, purchases, chapter clear rewards and outbreak offers. The handlers
 * forward responses to the lobby observer, except that registering an outbreak product is answered
 * to an IServerResponseObserver. Only a purchase does more: its Succeed looks up the product in
 * ClientDataStore and may log it before the common handling.
 */
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetShopRequest : HttpResponse;

public class GetShopResponse : HttpResponse
{
    public List<ServerShopBuyCount> shopBuyCounts = [];
    public List<ServerShopDailyProduct> shopDailyProducts = [];
    public List<ServerShopChapterClearReward> shopChapterClearRewards = [];
}

public sealed class GetShopResponseHandler
    : ResponseHandler<GetShopResponseHandler, GetShopResponse, IServerLobbyResponseObserver>
{
    private GetShopResponseHandler() : base((lobby, response) => lobby.OnGetShop(response)) { }
}

public class BuyShopProductRequest : HttpRequest { public int productId, buyCount; }

public class BuyShopProductResponse : HttpResponse
{
    public ServerAccount? account;
    /// <summary>
    /// This field, account and changedDailyProduct can all be null, so the observer should apply
    /// only the parts that are present.
    /// </summary>
    public ServerShopBuyCount? shopBuyCount;
    public int productId, buyCount;
    public ServerShopDailyProduct? changedDailyProduct;
}

public sealed class BuyShopProductResponseHandler
    : ResponseHandler<BuyShopProductResponseHandler, BuyShopProductResponse, IServerLobbyResponseObserver>
{
    private BuyShopProductResponseHandler() : base((lobby, response) => lobby.OnBuyShopProduct(response)) { }

    /// <summary>
    /// Logs before the common handling, so the event goes out even if base.Succeed then throws. In
    /// turn, an exception in the lookup or the logging keeps base.Succeed from running.
    /// </summary>
    protected override void Succeed(BuyShopProductResponse response, IServerLobbyResponseObserver? lobby)
    {
        // Don't log the parts of a package, because players buy the package as a whole.
        if (ClientDataStore.Instance.GetShopData(response.productId) is { EProductCategory: not ProductCategory.PackageComponent } product)
            AnalyticsManager.Instance.LogBuyShopProduct(product.Id, product.Price);

        // Runs whether or not the purchase was logged: for a package component, or when
        // GetShopData returns null, the pattern fails and only this call remains.
        base.Succeed(response, lobby);
    }
}

public class RewardShopChapterClearRequest : HttpResponse { public int worldDifficulty, sceneId; }

public class RewardShopChapterClearResponse : HttpResponse
{
    public ServerShopChapterClearReward? shopChapterClearReward;
}

public sealed class RewardShopChapterClearResponseHandler
    : ResponseHandler<RewardShopChapterClearResponseHandler, RewardShopChapterClearResponse, IServerLobbyResponseObserver>
{
    private RewardShopChapterClearResponseHandler() : base((lobby, response) => lobby.OnRewardShopChapterClear(response)) { }
}

public class RegisterShopOutbreakRequest : HttpResponse { public int productId; }

public class RegisterShopOutbreakResponse : HttpResponse
{
    /// <summary>
    /// Stands beside the nullable product, so the observer can still tell which product was meant
    /// when shopOutbreakProduct is null.
    /// </summary>
    public int productId;
    public ServerShopOutbreakProduct? shopOutbreakProduct;
}

public sealed class RegisterShopOutbreakResponseHandler
    : ResponseHandler<RegisterShopOutbreakResponseHandler, RegisterShopOutbreakResponse, IServerResponseObserver>
{
    private RegisterShopOutbreakResponseHandler() : base((scene, response) => scene.OnRegisterShopOutbreak(response)) { }
}

public class GetShopOutbreakProductRequest : HttpResponse
{
    public int productId; // Always 0, because the server returns all offers.
}

public class GetShopOutbreakProductResponse : HttpResponse
{
    public List<ServerShopOutbreakProduct> shopOutbreakProducts = [];
    /// <summary>
    /// GetShopResponse has a list of the same type, so the observer receives buy counts from two
    /// different responses.
    /// </summary>
    public List<ServerShopBuyCount> shopBuyCounts = [];
}

public sealed class GetShopOutbreakProductResponseHandler
    : ResponseHandler<GetShopOutbreakProductResponseHandler, GetShopOutbreakProductResponse, IServerLobbyResponseObserver>
{
    private GetShopOutbreakProductResponseHandler() : base((lobby, response) => lobby.OnGetShopOutbreakProduct(response)) { }
}
