using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetShopRequest : HttpResponse;

public class GetShopResponse : HttpResponse
{
    public List<ServerShopBuyCount> shopBuyCounts = [];
    public List<ServerShopDailyProduct> shopDailyProducts = [];
    public List<ServerShopChapterClearReward> shopChapterClearRewards = [];
}

public class BuyShopProductRequest : HttpRequest { public int productId, buyCount; }

public class BuyShopProductResponse : HttpResponse
{
    public ServerAccount? account;
    public ServerShopBuyCount? shopBuyCount;
    public int productId, buyCount;
    public ServerShopDailyProduct? changedDailyProduct;
}

public class RewardShopChapterClearRequest : HttpResponse { public int worldDifficulty, sceneId; }

public class RewardShopChapterClearResponse : HttpResponse
{
    public ServerShopChapterClearReward? shopChapterClearReward;
}

public class RegisterShopOutbreakRequest : HttpResponse { public int productId; }

public class RegisterShopOutbreakResponse : HttpResponse
{
    public int productId;
    public ServerShopOutbreakProduct? shopOutbreakProduct;
}

public class GetShopOutbreakProductRequest : HttpResponse
{
    public int productId; // Always 0.
}

public class GetShopOutbreakProductResponse : HttpResponse
{
    public List<ServerShopOutbreakProduct> shopOutbreakProducts = [];
    public List<ServerShopBuyCount> shopBuyCounts = [];
}
