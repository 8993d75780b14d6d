/*
 * Supplies the price, the limit and the confirm action for the count window of a stage sweep. The
 * base class handles the buttons and calls these methods whenever the count changes or the window
 * refreshes. Set sceneId and difficulty before that, as both the price and the request depend on
 * them.
 */
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>
/// Asks how many times to sweep a cleared stage: the player spends tickets and entrance points to get its rewards without a battle.
/// </summary>
public sealed class UIStageSweepSettingWindow : UICountChoiceWindow
{
    public int sceneId;

    /// <summary>The world difficulty.</summary>
    public int difficulty;

    /// <summary>
    /// An unknown scene gives the default price, which fails the check in GetMaxCount, so the limit
    /// becomes 0.
    /// </summary>
    private SweepPrice PriceOf(int count) => dataStore.GetBattleScene(sceneId) is { } stage ? dataStore.Prices.Sweep(stage, count) : default;

    protected override void Confirm() => eventHandler.OnClick_SweepStageCountBtn(sceneId, difficulty, Count);

    protected override int GetMaxCount()
    {
        var (points, tickets) = (dataStore.GetAccount().entrancePoint, dataStore.GetItemStackCount(ItemType.SweepTicket));
        // Tries the counts from 1 upwards and stops at the first that costs too much: if 4 sweeps
        // can be paid but 5 can't, the result is 4.
        return Enumerable.Range(1, dataStore.GetGameConfigInt("MaxSweepCount")).TakeWhile(count =>
            PriceOf(count) is { EntrancePoints: > 0 } price && price.EntrancePoints <= points && price.Tickets <= tickets).Count();
    }

    protected override List<UINeedMaterialInfo> GetNeedMaterials() =>
    [
        new()
        {
            displayType = UILobbyGoodsDisplayType.Item,
            needCount = PriceOf(Count).Tickets,
            curCount = dataStore.GetItemStackCount(ItemType.SweepTicket),
            iconName = dataStore.GetItemDataItemType(ItemType.SweepTicket)?.IconName ?? "",
        },
        new() { goodsType = GoodsType.EntrancePoint, needCount = PriceOf(Count).EntrancePoints, curCount = dataStore.GetAccount().entrancePoint },
    ];
}
