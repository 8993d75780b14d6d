using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Takes the loot of a cleared stage without playing it: each time for a ticket and the stage's provisions.</summary>
public sealed class UIStageSweepSettingWindow : UICountChoiceWindow
{
    public int sceneId;

    /// <summary>Of the world.</summary>
    public int difficulty;

    private int EntrancePoint => dataStore.GetBattleScene(sceneId)?.EntrancePoint ?? 0;

    protected override void Confirm() => eventHandler.OnClick_SweepStageCountBtn(sceneId, difficulty, Count);

    protected override int GetMaxCount()
    {
        var payable = EntrancePoint == 0 ? 0 : dataStore.GetAccount().entrancePoint / EntrancePoint;
        return Math.Min(dataStore.GetGameConfigInt("MaxSweepCount"), Math.Min(payable, dataStore.GetItemStackCount(ItemType.SweepTicket)));
    }

    protected override List<UINeedMaterialInfo> GetNeedMaterials() =>
    [
        new()
        {
            displayType = UILobbyGoodsDisplayType.Item,
            needCount = Count,
            curCount = dataStore.GetItemStackCount(ItemType.SweepTicket),
            iconName = dataStore.GetItemDataItemType(ItemType.SweepTicket)?.IconName ?? "",
        },
        new() { goodsType = GoodsType.EntrancePoint, needCount = Count * EntrancePoint, curCount = dataStore.GetAccount().entrancePoint },
    ];
}
