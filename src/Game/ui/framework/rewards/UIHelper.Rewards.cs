using Engine;
using Karvex.Data.Client;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static UIRewardInfo GetUIRewardInfo(RewardType rewardType, int rewardId, int rewardCount, IUICommonDataStore dataStore)
    {
        var icon = GetIconInfoReward(rewardType, rewardId, dataStore);
        return new()
        {
            rewardType = rewardType,
            rewardId = rewardId,
            count = rewardCount,
            iconName = icon.iconName,
            iconAtlas = icon.atlasName,
            characterThumbnail = icon.characterThumbnail,
            bgName = icon.bgName,
        };
    }

    /// <summary>Combines parallel lists of types, ids and counts into rewards.</summary>
    public static List<UIRewardInfo> GetUIRewardInfos(
        List<RewardType> rewardTypes, List<int> rewardIds, List<int> rewardCounts, IUICommonDataStore dataStore) =>
        [.. rewardTypes.Zip(rewardIds, rewardCounts).Select(one => GetUIRewardInfo(one.First, one.Second, one.Third, dataStore))];

    public static List<UIRewardInfo> GetUIRewardInfos(RewardListRow row, IUICommonDataStore dataStore) =>
        GetUIRewardInfos(row.RewardTypes, row.RewardIds, row.RewardCounts, dataStore);

    /// <summary>Returns the one or two rewards of a table row.</summary>
    public static List<UIRewardInfo> GetUIRewardInfos(RewardPairRow row, IUICommonDataStore dataStore) =>
        GetUIRewardInfos([row.ERewardType1, row.ERewardType2], [row.RewardId1, row.RewardId2], [row.RewardCount1, row.RewardCount2], dataStore)
            .FindAll(reward => reward.rewardType != RewardType.None);

    /// <summary>Shows a row of small reward icons. A tap on an icon opens its tooltip.</summary>
    public static void ShowRewards(
        List<UIRewardInfo> rewards, List<UIRewardInfoSlot> slots, SceneObject grid, float scale, IUICommonEventHandler eventHandler)
    {
        CreateSlot(nameof(UIRewardInfoSlot), slots, grid, scale, rewards.Count);
        ShowSlots(slots, rewards, (slot, reward) => slot.SetSlot(reward, eventHandler));
    }

    /// <summary>Returns the rewards of a product, except for rewards that are delivered day by day. Only packages have several rewards.</summary>
    public static List<UIRewardInfo> GetShopProductRewardInfo(ClientShopData product, IUICommonDataStore dataStore) =>
        product.EProductCategory == ProductCategory.Package
            ? GetShopProductPackageRewardInfos(dataStore, product.Id)
            : [GetUIRewardInfo(product.ERewardType, product.RewardId, product.RewardCount, dataStore)];

    /// <summary>Returns the rewards of a package, except for rewards that are delivered day by day.</summary>
    public static List<UIRewardInfo> GetShopProductPackageRewardInfos(IUICommonDataStore dataStore, int productId)
    {
        if (dataStore.GetShopData(productId) is not { } package) return [];
        var isDaily = package.EDisplayDisplayCategory == ShopDisplayCategory.DailyReceive;
        return
        [
            .. from part in dataStore.GetShopData()
               where part.PackageId == productId && !(isDaily && part.ReceiveDaily != 0)
               select GetUIRewardInfo(part.ERewardType, part.RewardId, part.RewardCount, dataStore),
        ];
    }

    /// <summary>Returns the reward of a product with only the icon and the count filled in.</summary>
    public static UIRewardInfo GetShopProductUIRewardInfo(ClientShopData product, IUICommonDataStore dataStore)
    {
        var icon = GetIconInfoReward(product.ERewardType, product.RewardId, dataStore);
        return new() { count = product.RewardCount, iconName = icon.iconName, iconAtlas = icon.atlasName };
    }
}
