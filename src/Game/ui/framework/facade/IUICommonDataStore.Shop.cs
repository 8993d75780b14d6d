/*
 * Lets a window show an offer from two sides: Client rows describe what is offered, and Server
 * records tell what the player has drawn, bought or claimed.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to summons, the shop and its timed offers, and rewards for adverts.</summary>
public partial interface IUICommonDataStore
{
    List<ServerDrawnCharacter> GetDrawnCharacters();
    List<ClientCharacterDraw> GetCharacterDrawData();
    List<ClientPickupRotation> GetSummonPickupRotation();
    List<ServerSummonCount> GetSummonCounts();
    List<ClientDrawInfo> GetDrawInfos();
    List<ClientDrawCountRate> GetDrawCountRate(CommonDrawType commonDrawType);
    ServerCustomSummon? GetCustomSummon(CommonDrawType commonDrawType, int pickupId);
    List<ClientShopData> GetShopData();
    ClientShopData? GetShopData(int productId);
    /// <summary>
    /// Takes a rewardId, not the productId of GetShopData; both are ints, so a mix-up compiles and
    /// looks for the wrong row.
    /// </summary>
    ClientShopData? GetShopDataRandomBox(int rewardId);
    List<ClientShopRandomBox> GetShopRandomBox(int boxId);
    List<ClientRandomBoxRate> GetRandomBoxReward(RandomBoxType randomBoxType, int boxId);
    List<ServerShopBuyCount> GetShopBuyCountData();
    /// <summary>
    /// Returns a plain number, so a product without a purchase record can't be told apart by null.
    /// </summary>
    int GetShopBuyCount(int productId);
    bool CheckContentsAlarmFreeProduct(int productId);
    bool CheckAlarmShopFreeProduct(ShopDisplayCategory category);
    ServerShopDailyProduct? GetShopDailyProduct(int productId);
    List<ClientShopClearChapterReward> GetShopChapterClearReward(int worldDifficulty);
    /// <summary>
    /// Needs both the difficulty and the scene id to find one claim record.
    /// </summary>
    ServerShopChapterClearReward? GetServerShopChapterClearReward(int selectedWorldDifficulty, int dataSceneId);
    ServerShopOutbreakProduct? GetServerShopOutbreakProduct(int productId);
    List<ServerShopOutbreakProduct> GetServerShopOutbreakProducts();
    ServerAdvertisementReward? GetAdvertisementReward(int id);
    ServerAdvertisementReward? GetAdvertisementReward(DailyDungeonType dailyDungeonType);
    ClientAdvertisementReward? GetAdvertisementRewardData(int adsId);
    /// <summary>
    /// Finds the advert by dungeon type; a cast to int would select the adsId overload instead.
    /// </summary>
    ClientAdvertisementReward? GetAdvertisementRewardData(DailyDungeonType dailyDungeonType);
    ClientAdvertisementReward? GetAdvertisementRewardData(AdvertisementCategory category);
}
