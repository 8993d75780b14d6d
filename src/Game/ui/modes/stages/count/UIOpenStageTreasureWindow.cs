using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Asks how many stage treasures to open. The game exchanges each treasure for a random box from the shop table.</summary>
public sealed class UIOpenStageTreasureWindow : UICountChoiceWindow
{
    private ClientShopData? Box => dataStore.GetShopDataRandomBox(ShopOffers.StageTreasureBox);

    protected override void Confirm() => eventHandler.OnClick_OpenStageTreasure(Count);

    protected override int GetMaxCount() =>
        Box is { } box ? UIHelper.GetMostToPay(box, dataStore.GetGameConfigInt("MaxOpenStageRewardCount"), dataStore) : 0;

    protected override List<UINeedMaterialInfo> GetNeedMaterials() => Box is not { } box ? [] :
    [
        new()
        {
            displayType = UILobbyGoodsDisplayType.Item,
            needCount = (int)UIHelper.GetPrice(box, Count),
            curCount = UIHelper.GetHeldFor(box, dataStore),
            iconName = dataStore.GetItemData(box.PaymentId)?.IconName ?? "",
        },
    ];
}
