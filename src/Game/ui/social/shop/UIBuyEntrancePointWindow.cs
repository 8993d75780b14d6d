/*
 * Lists the shop products in the goods category that give entrance points. Refresh filters them
 * from the shop data, creates slots for their number and then fills the slots, so the creation has
 * to come before the filling.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Sells entrance points, which are needed for stages.</summary>
public sealed class UIBuyEntrancePointWindow : UILobbyWindowBase
{
    public SceneObject goodsProductGrid = null!;

    private readonly List<UIShopGoodsProduct> goodsProductSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var products = dataStore.GetShopData().FindAll(row =>
            row is { EDisplayDisplayCategory: ShopDisplayCategory.Goods, ERewardType: RewardType.EntrancePoint });
        UIHelper.CreateGoodsProductsSlot(products.Count, goodsProductSlots, goodsProductGrid, eventHandler);
        UIHelper.RefreshShopNormalProduct(products, goodsProductSlots, dataStore, eventHandler);
    }
}
