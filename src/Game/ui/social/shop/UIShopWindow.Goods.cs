using System.Numerics;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows products that consist of a single reward. If there are only a few, they fill the page as large cards.</summary>
public sealed partial class UIShopWindow
{
    private const string LargeTemplate = "UIShopLargeGoodsProduct";
    private const int MostLargeCards = 5;

    /// <summary>The width that the large cards can fill, in canvas units. The page is never narrower than this.</summary>
    private const float PageWidth = 1450;

    private static readonly Vector2 card = new(280, 380), largestCard = new(475, 860);

    public Grid goodsProductGrid = null!;

    private readonly List<UIShopGoodsProduct> goodsProductSlots = [];
    private readonly List<UIShopGoodsProduct> largeProductSlots = [];

    private void ShowGoods()
    {
        var products = dataStore.GetShopData().FindAll(IsOfPage);
        var isLarge = products.Count is > 0 and <= MostLargeCards;
        var (slots, others) = isLarge ? (largeProductSlots, goodsProductSlots) : (goodsProductSlots, largeProductSlots);
        var template = isLarge ? LargeTemplate : nameof(UIShopGoodsProduct);
        UIHelper.CreateGoodsProductsSlot(products.Count, slots, goodsProductGrid.Object, eventHandler, template);
        goodsProductGrid.Cell = isLarge ? LargeCard(products.Count) : card;
        goodsProductGrid.FillsView = isLarge;
        goodsProductGrid.Align = isLarge ? Align.Center : Align.Left;
        UIHelper.RefreshShopNormalProduct(products, slots, dataStore, eventHandler);
        UIHelper.RefreshShopNormalProduct([], others, dataStore, eventHandler);
    }

    /// <summary>Returns the size at which all large cards fit in one row.</summary>
    private Vector2 LargeCard(int count)
    {
        var gap = goodsProductGrid.Gap.X;
        return largestCard with { X = Math.Min(largestCard.X, (PageWidth + gap) / count - gap) };
    }
}
