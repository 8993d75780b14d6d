/*
 * Turns a list of ranking rewards into rows. A derived window calls UpdateSlots, which creates the
 * slots, hides those beyond the end of the list and fills the rest. NameOf builds a row's title
 * from that row and the one before it, so the order of the list matters.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that list the rewards of a ranking: first for certain ranks, then for the top percentages.</summary>
public abstract class UIRankingRewardInfoWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIBattleGroundRewardInfoSlot> slots = [];

    protected void UpdateSlots(List<ClientRankingReward> rewards)
    {
        base.Refresh();
        UIHelper.CreateSlot(nameof(UIBattleGroundRewardInfoSlot), slots, grid, 1, rewards.Count);
        for (var i = 0; i < slots.Count; i++)
        {
            // The slots are reused, so a shorter list can leave some over, which are hidden here.
            slots[i].Object.IsActive = i < rewards.Count;
            if (i >= rewards.Count) continue;
            slots[i].rankText.Text = NameOf(rewards[i], i > 0 ? rewards[i - 1] : null);
            slots[i].SetReward(UIHelper.GetUIRewardInfos(rewards[i], dataStore), eventHandler);
        }
    }

    private static string NameOf(ClientRankingReward row, ClientRankingReward? previous)
    {
        // Ranks 3 and then 10 give GetRankRange(10, 3) for the second row. The first row passes 0.
        if (row.Ranking > 0) return UIHelper.GetRankRange(row.Ranking, previous?.Ranking ?? 0);
        // After 10 percent, a row of 30 percent names both numbers. With no previous row, or one
        // whose percentage is 0, only its own number is shown.
        return previous is { RankingPercent: not 0 }
            ? string.Format(GetText("RankingPercentRewardPlaceRange"), previous.RankingPercent, row.RankingPercent)
            : string.Format(GetText("RankingPercentRewardPlace"), row.RankingPercent);
    }
}
