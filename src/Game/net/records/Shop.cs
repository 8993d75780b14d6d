namespace Karvex.Server.Data;

public class ServerShopBuyCount
{
    public int accountId;
    public int productId;
    public int buyCount;
    public long lastBoughtTime; // Unix time in ms.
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
    public long expireTime; // Unix time in ms.
}

/// <summary>A timed offer. The shop table contains its duration.</summary>
public class ServerShopOutbreakProduct
{
    public int productId;
    public long outbreakTime; // The start of the offer, as Unix time in ms.
}

public class ServerAdvertisementReward
{
    public int id;
    public int count; // The number of rewards claimed today.
    public long rewardedTime; // Unix time in ms.
}
