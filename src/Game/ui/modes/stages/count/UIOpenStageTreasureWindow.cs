using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Opens some of the treasures that stages have given.</summary>
public sealed class UIOpenStageTreasureWindow : UICountChoiceWindow
{
    protected override void Confirm() => eventHandler.OnClick_OpenStageTreasure(Count);

    protected override int GetMaxCount() =>
        Math.Min(dataStore.GetGameConfigInt("MaxOpenStageRewardCount"), dataStore.GetItemStackCount(ItemType.StageTreasure));

    protected override List<UINeedMaterialInfo> GetNeedMaterials() =>
    [
        new()
        {
            displayType = UILobbyGoodsDisplayType.Item,
            needCount = Count,
            curCount = dataStore.GetItemStackCount(ItemType.StageTreasure),
            iconName = dataStore.GetItemDataItemType(ItemType.StageTreasure)?.IconName ?? "",
        },
    ];
}
