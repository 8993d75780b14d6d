/*
 * Setters replace whole lists, while the Change and Add methods merge a single record into them.
 * Purchase counts and daily products are keyed by product id, and adverts by their own id. Chapter
 * rewards need a difficulty and a scene together.
 */
using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about purchases, current offers and rewarded adverts.</summary>
public sealed partial class ServerDataStore
{
    public List<ServerShopBuyCount> GetShopBuyCountData() => shopBuyCounts;

    /// <summary>
    /// A product without a record counts as bought 0 times, so callers needn't handle null.
    /// </summary>
    public int GetShopBuyCount(int productId) => shopBuyCounts.Find(one => one.productId == productId)?.buyCount ?? 0;

    public void SetShopBuyCount(List<ServerShopBuyCount> counts) => shopBuyCounts = counts;

    public void ChangeBuyShopProduct(ServerShopBuyCount? count) => shopBuyCounts.Upsert(count, static one => one.productId);

    public ServerShopDailyProduct? GetShopDailyProduct(int productId) => shopDailyProducts.Find(one => one.productId == productId);

    public void SetShopDailyProduct(List<ServerShopDailyProduct> products) => shopDailyProducts = products;

    public void ChangeShopDailyProduct(ServerShopDailyProduct? product) => shopDailyProducts.Upsert(product, static one => one.productId);

    /// <summary>
    /// Both values must match, so scene 3 on difficulty 1 and scene 3 on difficulty 2 have separate
    /// records.
    /// </summary>
    public ServerShopChapterClearReward? GetServerShopChapterClearReward(int worldDifficulty, int sceneId) =>
        shopChapterClearRewards.Find(one => one.worldDifficulty == worldDifficulty && one.sceneId == sceneId);

    public void SetShopChapterClearRewards(List<ServerShopChapterClearReward> rewards) => shopChapterClearRewards = rewards;

    public void AddShopChapterClearReward(ServerShopChapterClearReward? reward)
    {
        // Appends without looking for an existing record; if two have the same difficulty and
        // scene, the lookup returns the one added first.
        if (reward != null) shopChapterClearRewards.Add(reward);
    }

    public List<ServerShopOutbreakProduct> GetShopOutbreakProducts() => shopOutbreakProducts;

    public ServerShopOutbreakProduct? GetShopOutbreakProduct(int productId) => shopOutbreakProducts.Find(one => one.productId == productId);

    public void SetShopOutbreakProduct(List<ServerShopOutbreakProduct> products) => shopOutbreakProducts = products;

    /// <summary>Adds a timed offer. If the offer is already running, its end time doesn't change.</summary>
    public void AddShopOutbreakProduct(ServerShopOutbreakProduct? product)
    {
        // If product 7 is already in the list, a second record for 7 is dropped whole, not merged.
        // An offer can be added again only after its record has left the list.
        if (product != null && GetShopOutbreakProduct(product.productId) == null) shopOutbreakProducts.Add(product);
    }

    public ServerAdvertisementReward? GetAdvertisementReward(int id) => advertisementRewards.Find(one => one.id == id);

    /// <summary>
    /// Goes from the dungeon type to a row of the client's table, and from that row's id to the
    /// server's record. Null therefore means either that the type has no advert row or that no
    /// record is stored for it.
    /// </summary>
    public ServerAdvertisementReward? GetAdvertisementReward(DailyDungeonType type) =>
        ClientDataStore.Instance.GetAdvertisementRewardData(type) is { } row ? GetAdvertisementReward(row.Id) : null;

    public void SetAdvertisementReward(List<ServerAdvertisementReward> rewards) => advertisementRewards = rewards;

    public void ChangeAdvertisementReward(ServerAdvertisementReward? reward) => advertisementRewards.Upsert(reward, static one => one.id);
}
