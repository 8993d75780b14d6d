/*
 * Turns the server's change records into a list of rewards to show. The public method keeps the
 * records with the given reason and reason id, and Gains turns each of them into entries, one kind
 * of reward after another. Entries for things with a table id go through Thing, which also stores
 * that id and the unique id. Losses are left out, because amounts of currencies, points and items
 * must be above 0.
 */
using Karvex.Server.Protocol;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>
    /// Returns the rewards that the player received for the given reason, according to the latest changes that the server has reported.
    /// </summary>
    public static List<UIRewardInfo> GetRewardInfoFromChangeHavingResult(
        IUICommonDataStore dataStore, ChangeHavingReasonType reasonType, int reasonId) =>
    [
        .. dataStore.GetChangeHavingResult().Where(one => one.reason == (int)reasonType && one.reasonId == reasonId)
            .SelectMany(change => Gains(change, dataStore)),
    ];

    /// <summary>
    /// The order of the yields is the order of the rewards in the returned list. One record can
    /// give several entries, or none.
    /// </summary>
    private static IEnumerable<UIRewardInfo> Gains(ChangeHavingResult change, IUICommonDataStore dataStore)
    {
        // Gems, gold and entrance points come as lists of amounts that must be summed, while both
        // kinds of experience are single numbers.
        var goods = new (RewardType Type, int Count)[]
        {
            (RewardType.Gem, SumOfGains(change.gem)), (RewardType.Gold, SumOfGains(change.gold)),
            (RewardType.EntrancePoint, SumOfGains(change.entrancePoint)), (RewardType.AccountExp, change.accountExp),
            (RewardType.CharacterExp, change.characterExp),
        };
        foreach (var (type, count) in goods)
            if (count > 0) yield return GetUIRewardInfo(type, 0, count, dataStore);
        // Merge a copy, because merging changes the list, and the window needs the original list at its next refresh.
        foreach (var one in CodeHelper.CloneJson(change.changedItems).GetMergedList())
            if (one is { item: { } item, changedItemCount: > 0 })
                yield return Thing(RewardType.Item, item.itemDid, one.changedItemCount, 0, dataStore);
        // Each rune gets its own entry with a count of 1, because its uid identifies that one
        // rune. Accessories below work the same way.
        foreach (var rune in change.exclusiveWeaponRunes) yield return Thing(RewardType.ExclusiveWeaponRune, rune.runeDid, 1, rune.uid, dataStore);
        foreach (var pass in change.seasonPassPoints)
            if (pass.point > 0) yield return GetUIRewardInfo(RewardType.SeasonPassPoint, 0, pass.point, dataStore);
        foreach (var card in change.characterCards) yield return GetUIRewardInfo(RewardType.CharacterCard, card.characterId, card.card, dataStore);
        if (SumOfGains(change.friendshipPoint) is > 0 and var friendship)
            yield return GetUIRewardInfo(RewardType.FriendshipPoint, 0, friendship, dataStore);
        foreach (var accessory in change.accessories) yield return Thing(RewardType.Accessory, accessory.did, 1, accessory.uid, dataStore);
    }

    private static UIRewardInfo Thing(RewardType type, int did, int count, ulong uid, IUICommonDataStore dataStore)
    {
        // The id and uid are set afterwards, because GetUIRewardInfo isn't given the uid. Items
        // pass 0 as their uid, since one entry stands for a whole count.
        var info = GetUIRewardInfo(type, did, count, dataStore);
        (info.itemDid, info.uid) = (did, uid);
        return info;
    }

    /// <summary>
    /// Adds only the positive amounts, so spending doesn't reduce the shown reward: 50, -30 and 20
    /// give 70, not 40. An empty list gives 0, and the callers then show no entry.
    /// </summary>
    private static int SumOfGains(List<int> amounts) => amounts.Where(amount => amount > 0).Sum();
}
