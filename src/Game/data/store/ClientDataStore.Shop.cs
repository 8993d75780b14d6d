/*
 * Finds shop products, random box rows, draw rates and advert rewards in tables held in memory.
 * Each table starts empty, so a lookup before loading gives null or an empty list, not an error. A
 * table builds its index at the first lookup with a key lambda, so keys must not change
 * afterwards.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for the shop, random boxes, summons and adverts.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientShopData> shopData = new();
    private Table<ClientShopRandomBox> shopRandomBoxes = new();
    private Table<ClientShopClearChapterReward> shopClearChapterRewards = new();
    private Table<ClientRandomBoxRate> randomBoxRates = new();
    private Table<ClientDrawCountRate> drawCountRates = new();
    private Table<ClientDrawInfo> drawInfos = new();
    private Table<ClientAdvertisementReward> advertisementRewards = new();

    /// <summary>
    /// Hands out the table's own list, so sorting it in place would reorder the table itself.
    /// </summary>
    public List<ClientShopData> GetShopData() => shopData.Rows;

    public ClientShopData? GetShopData(int productId) => shopData.First(static row => row.Id, productId);

    /// <summary>
    /// The id is compared with PackageId, so pass the id of the package, not of a product inside
    /// it. With 0, the result is the rows that belong to no package.
    /// </summary>
    public List<ClientShopData> GetShopPackageProducts(int productId) =>
        shopData.All(static row => row.PackageId, productId);

    /// <summary>
    /// RewardId holds the character and RewardId2 the skin, so both are needed to tell two skins of
    /// one character apart.
    /// </summary>
    public ClientShopData? GetCharacterSkinProductData(int characterId, int skinId) => shopData.First(
        static row => (row.ERewardType, row.RewardId, row.RewardId2), (RewardType.CharacterSkin, characterId, skinId));

    public ClientShopData? GetShopDataRandomBox(int rewardId) => GetProductThatGives(RewardType.ShopRandomBox, rewardId);

    /// <summary>Returns the id of the shop product or package that contains a season's pass, or 0.</summary>
    public int GetSeasonPassProduct(int seasonId)
    {
        var row = GetProductThatGives(RewardType.SeasonPassPremium, seasonId);
        // A row with Id 12 and PackageId 40 gives 40, and with PackageId 0 it gives 12.
        return row is null ? 0 : row.PackageId != 0 ? row.PackageId : row.Id;
    }

    public List<ClientShopRandomBox> GetShopRandomBox(int id) => shopRandomBoxes.All(static row => row.Id, id);

    public List<ClientShopClearChapterReward> GetShopChapterClearReward(WorldDifficulty worldDifficulty) =>
        shopClearChapterRewards.All(static row => row.EWorldDifficulty, worldDifficulty);

    public List<ClientRandomBoxRate> GetRandomBoxRate(RandomBoxType randomBoxType, int id) =>
        randomBoxRates.All(static row => (row.RandomBoxType, row.Id), (randomBoxType, id));

    public List<ClientDrawCountRate> GetDrawCountRate(CommonDrawType drawType) =>
        drawCountRates.All(static row => row.EDrawType, drawType);

    public List<ClientDrawInfo> GetDrawInfos() => drawInfos.Rows;

    public ClientAdvertisementReward? GetAdvertisementRewardData(int adsId) =>
        advertisementRewards.First(static row => row.Id, adsId);

    public ClientAdvertisementReward? GetAdvertisementRewardData(DailyDungeonType dailyDungeonType) =>
        advertisementRewards.First(static row => row.EDailyDungeonType, dailyDungeonType);

    public ClientAdvertisementReward? GetAdvertisementRewardData(AdvertisementCategory category) =>
        advertisementRewards.First(static row => row.ECategory, category);

    /// <summary>
    /// Both callers share this lambda and therefore one index. RewardId2 isn't compared, so among
    /// rows that differ only there, the first in the file wins.
    /// </summary>
    private ClientShopData? GetProductThatGives(RewardType rewardType, int rewardId) =>
        shopData.First(static row => (row.ERewardType, row.RewardId), (rewardType, rewardId));
}
