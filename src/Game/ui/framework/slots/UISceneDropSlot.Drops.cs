/*
 * Fills the slot from a row of the drop table: the badges, the count, the icon and the reward for
 * the tooltip. GetCountText chooses between a fixed number and a range, and RateOf scales fixed
 * counts of round rewards. Items and scenes are looked up in ClientDataStore.Instance, so its
 * tables must be loaded before SetSlot is called.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a possible drop, which can have a probability and a range instead of a fixed count.</summary>
public sealed partial class UISceneDropSlot
{
    /// <summary>The rate of a guaranteed drop. The table contains rates in hundredths of a percent.</summary>
    private const int GuaranteedRate = 10000;

    public void SetSlot(ClientSceneDrop info)
    {
        var type = info.GetRewardType();
        isEventRewardObj.IsActive = info.EventId != 0;
        isFirstRewardObj.IsActive = info.IsFirstReward != 0;
        countText.Text = GetCountText(info);
        icon.Sprite = type switch
        {
            RewardType.ExclusiveWeaponRune => CodeHelper.GetSprite("UI_Rune", info.ERuneGrade.GetDropIconName()),
            RewardType.Item => CodeHelper.GetSprite("UI_Common", ClientDataStore.Instance.GetItemData(info.DropId)?.IconName ?? ""),
            _ => CodeHelper.GetSprite("UI_Common", type.GetIconName()),
        };
        tooltipInfo = new() { rewardType = type, rewardId = info.DropId, runeGrade = info.ERuneGrade, isFirstReward = isFirstRewardObj.IsActive };
    }

    private static string GetCountText(ClientSceneDrop info)
    {
        // A drop that isn't guaranteed can give nothing, so its range starts at 0. At a rate of
        // 2500, or 25 percent, a Count of 3 gives "0 ~ 3". If Count is 0 and MaxCount is 5, the
        // text is "0 ~ 5".
        if (info.Rate < GuaranteedRate) return Range(0, info.Count < 1 ? info.MaxCount : info.Count);
        if (info.Count >= 1) return CodeHelper.GetCommaDigit(info.Count * RateOf(info));
        // A Count below 1 means that the row has a range, such as "2 ~ 5". If both ends are equal,
        // a single number is enough.
        return info.MinCount == info.MaxCount ? CodeHelper.GetCommaDigit(info.MinCount) : Range(info.MinCount, info.MaxCount);
    }

    private static string Range(int least, int most) => $"{CodeHelper.GetCommaDigit(least)} ~ {CodeHelper.GetCommaDigit(most)}";

    /// <summary>
    /// Ordinary drops are multiplied by 1 and need no scene. For round rewards the factor belongs
    /// to the scene's maximum round count at this difficulty, so a Count of 100 and a factor of 3
    /// show 300.
    /// </summary>
    private static int RateOf(ClientSceneDrop info) => info.IsRoundReward == 0 ? 1 : CodeHelper.GetRoundRewardRate(
        CodeHelper.GetMaxRoundCount(ClientDataStore.Instance.GetBattleScene(info.SceneId), (int)info.EWorldDifficulty));
}
