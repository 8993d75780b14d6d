/*
 * Builds a single list of reward rows from two tables, one by rank and one by score, and shows it
 * in reused slots. Refresh turns both tables into the same kind of row, so one callback can fill
 * every slot. ShowRemainTime updates the time text, both on refresh and through the call scheduled
 * in OpenWindow.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lists the weekly rewards for duels: first for ranks, then for scores. Both lists start with the best reward.</summary>
public sealed class UIPvPRewardInfoWindow : UILobbyWindowBase
{
    /// <summary>
    /// The index is the rank minus 1, so the order matters.
    /// </summary>
    private static readonly string[] Medals = ["icon_PvP_Tier_Rank_1st", "icon_PvP_Tier_Rank_2nd", "icon_PvP_Tier_Rank_3rd"];

    /// <summary>The kind of duel. Set this before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public SceneObject grid = null!;
    public Label remainTimeText = null!;

    private readonly List<UIPvPRewardInfoSlot> slots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        CallLater(nameof(ShowRemainTime), 1, 1);
    }

    public void ShowRemainTime() => remainTimeText.Text = UIHelper.GetWeekEndText();

    public override void Refresh()
    {
        base.Refresh();
        ShowRemainTime();
        var places = dataStore.GetPvPWeekendRankingReward(pvpType);
        var scores = dataStore.GetPvPWeekendReward(pvpType);
        // The slot count must match the number of rows built below, one for each entry of both
        // tables.
        UIHelper.CreateSlot(nameof(UIPvPRewardInfoSlot), slots, grid, 1, places.Count + scores.Count);
        // Ranks below the medals share the tier icon of the highest score in the table. Max throws
        // on an empty list, hence the check.
        var top = scores.Count > 0 ? TierIconOf(scores.Max(row => row.Score)) : "";
        // Each rank row also passes the previous row's rank, or 0 for the first, to get its range:
        // ranks 3 and 10 in a row give the calls (3, 0) and (10, 3). This relies on the table
        // being in ascending order of rank, whereas the scores are sorted here.
        List<(string Text, string Icon, ClientPvpWeekendRewardBase Row)> rows =
        [
            .. places.Select((row, i) => (UIHelper.GetRankRange(row.Ranking, i > 0 ? places[i - 1].Ranking : 0),
                row.Ranking is > 0 and <= 3 ? Medals[row.Ranking - 1] : top, (ClientPvpWeekendRewardBase)row)),
            .. scores.OrderByDescending(static row => row.Score).Select(row => (string.Format(GetText("~Score"), row.Score), TierIconOf(row.Score), (ClientPvpWeekendRewardBase)row)),
        ];
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
        {
            slot.rankText.Text = row.Text;
            slot.tierImage.Sprite = CodeHelper.GetSprite("UI_Common", row.Icon);
            slot.SetReward(UIHelper.GetUIRewardInfos(row.Row, dataStore), eventHandler);
        });
    }

    private string TierIconOf(int score) => dataStore.GetPvPWeekendRewardScore(score, pvpType)?.TierIconName ?? "";
}
