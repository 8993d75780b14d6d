namespace Karvex.Server.Data;

public class ServerShopBuyCount
{
    public int accountId;
    public int productId;
    public int buyCount;
    public long lastBoughtTime; // Unix ms.
}

public class ServerShopChapterClearReward
{
    public int accountId;
    public int worldDifficulty;
    public int sceneId;
}

public class ServerShopDailyProduct
{
    public int productId;
    public long expireTime; // Unix ms.
}

/// <summary>A timed offer; the shop row says how long it lasts.</summary>
public class ServerShopOutbreakProduct
{
    public int productId;
    public long outbreakTime; // Start of the offer, Unix ms.
}

public class ServerAdvertisementReward
{
    public int id;
    public int count; // Rewards taken today.
    public long rewardedTime; // Unix ms.
}
