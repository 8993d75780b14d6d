/*
 * Brings together summon, shop, random box and advertisement lookups. Product and rate definitions
 * come from Data, and buy counts, daily products and claimed rewards from State, so deciding
 * whether something can be bought usually needs one call to each. GetSummonPickupRotation is the
 * exception: it returns Client-typed rows but reads them from State. Enum and int arguments are
 * converted where the backing method expects the other form.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerDrawnCharacter> GetDrawnCharacters() => State.GetDrawCharacters();
    public List<ClientCharacterDraw> GetCharacterDrawData() => Data.GetCharacterDraw();
    public List<ClientPickupRotation> GetSummonPickupRotation() => State.GetSummonPickupRotation();
    public List<ServerSummonCount> GetSummonCounts() => State.GetSummonCounts();
    public List<ClientDrawInfo> GetDrawInfos() => Data.GetDrawInfos();
    public List<ClientDrawCountRate> GetDrawCountRate(CommonDrawType commonDrawType) => Data.GetDrawCountRate(commonDrawType);
    /// <summary>
    /// State keys the draw type by int, hence the cast, while GetDrawCountRate hands the same enum
    /// to Data as it is.
    /// </summary>
    public ServerCustomSummon? GetCustomSummon(CommonDrawType commonDrawType, int pickupId) =>
        State.GetCustomSummon((int)commonDrawType, pickupId);
    public List<ClientShopData> GetShopData() => Data.GetShopData();
    public ClientShopData? GetShopData(int productId) => Data.GetShopData(productId);
    public ClientShopData? GetShopDataRandomBox(int rewardId) => Data.GetShopDataRandomBox(rewardId);
    public List<ClientShopRandomBox> GetShopRandomBox(int boxId) => Data.GetShopRandomBox(boxId);
    /// <summary>
    /// Returns rate rows rather than reward records, because it forwards to GetRandomBoxRate.
    /// </summary>
    public List<ClientRandomBoxRate> GetRandomBoxReward(RandomBoxType randomBoxType, int boxId) =>
        Data.GetRandomBoxRate(randomBoxType, boxId);
    public List<ServerShopBuyCount> GetShopBuyCountData() => State.GetShopBuyCountData();
    public int GetShopBuyCount(int productId) => State.GetShopBuyCount(productId);
    /// <summary>
    /// Checks one product by id, while the method below checks a whole display category.
    /// </summary>
    public bool CheckContentsAlarmFreeProduct(int productId) => State.CheckContentsAlarmFreeProduct(productId);

    public bool CheckAlarmShopFreeProduct(ShopDisplayCategory category) => State.CheckAlarmShopFreeProduct(category);
    public ServerShopDailyProduct? GetShopDailyProduct(int productId) => State.GetShopDailyProduct(productId);
    /// <summary>
    /// The cast does not validate: C# accepts an int with no matching WorldDifficulty member, so
    /// pass a defined difficulty value.
    /// </summary>
    public List<ClientShopClearChapterReward> GetShopChapterClearReward(int worldDifficulty) =>
        Data.GetShopChapterClearReward((WorldDifficulty)worldDifficulty);
    /// <summary>
    /// State takes the difficulty as a plain int, so no cast is made here, though both methods
    /// receive the same kind of value.
    /// </summary>
    public ServerShopChapterClearReward? GetServerShopChapterClearReward(int selectedWorldDifficulty, int dataSceneId) =>
        State.GetServerShopChapterClearReward(selectedWorldDifficulty, dataSceneId);
    public ServerShopOutbreakProduct? GetServerShopOutbreakProduct(int productId) => State.GetShopOutbreakProduct(productId);
    public List<ServerShopOutbreakProduct> GetServerShopOutbreakProducts() => State.GetShopOutbreakProducts();
    public ServerAdvertisementReward? GetAdvertisementReward(int id) => State.GetAdvertisementReward(id);
    /// <summary>
    /// Looks up by dungeon type instead of advertisement id; the Data-side definition has a
    /// matching overload, so use the same key for both.
    /// </summary>
    public ServerAdvertisementReward? GetAdvertisementReward(DailyDungeonType dailyDungeonType) =>
        State.GetAdvertisementReward(dailyDungeonType);
    public ClientAdvertisementReward? GetAdvertisementRewardData(int adsId) => Data.GetAdvertisementRewardData(adsId);
    public ClientAdvertisementReward? GetAdvertisementRewardData(DailyDungeonType dailyDungeonType) =>
        Data.GetAdvertisementRewardData(dailyDungeonType);
    public ClientAdvertisementReward? GetAdvertisementRewardData(AdvertisementCategory category) =>
        Data.GetAdvertisementRewardData(category);
}
