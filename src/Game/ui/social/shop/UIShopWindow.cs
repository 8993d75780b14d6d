/*
 * Shows one shop page at a time, chosen by shopCategory. Refresh creates the tabs on its first
 * run, updates their alarm marks and ends in ShowPage, which derives the currency bar, the visible
 * page object and the method that fills it from that category. GetProducts filters the product
 * table by the same category, so pages that share a layout still list different products.
 * Purchases and reloads are passed on to eventHandler.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The shop, with a tab for each category of products. Several categories share a page layout.</summary>
public sealed partial class UIShopWindow : UILobbyWindowBase
{
    public SceneObject normalGoodsObj = null!;
    public SceneObject packageObj = null!;
    public SceneObject skinObj = null!;
    public SceneObject dailyReceiveObj = null!;
    public SceneObject clearChapterObj = null!;
    public override void ReloadData() => eventHandler.OnClick_ShopBtn();

    public override void Refresh()
    {
        base.Refresh();
        if (categoryTabs.Count == 0) CreateTabs();
        foreach (var tab in categoryTabs) tab.contentsAlarm.alarmImage?.Enabled = dataStore.CheckAlarmShopFreeProduct(tab.shopCategory);
        OpenReserved();
        ShowPage();
    }

    public void OnClickBuyBtn(int productId) => eventHandler.OnClick_BuyProductId(productId);

    private void ShowPage()
    {
        ShowGoodsDisplay(GetPayments());
        var page = PageOf(shopCategory);
        // PageOf returns null for a category without a layout. Then no object matches, so all five
        // are hidden and none of the branches below fills a page. A new category therefore needs a
        // case in PageOf before it shows anything.
        foreach (var one in new[] { normalGoodsObj, packageObj, skinObj, dailyReceiveObj, clearChapterObj }) one.IsActive = one == page;
        if (page == normalGoodsObj) ShowGoods();
        else if (page == packageObj) ShowPackages();
        else if (page == skinObj) ShowSkins();
        else if (page == dailyReceiveObj) ShowDailyReceive();
        else if (page == clearChapterObj) ShowClearChapter();
    }

    private SceneObject? PageOf(ShopDisplayCategory category) => category switch
    {
        ShopDisplayCategory.Recommendation or ShopDisplayCategory.PickupPackage or ShopDisplayCategory.NormalPackage => packageObj,
        ShopDisplayCategory.Gem or ShopDisplayCategory.Goods or ShopDisplayCategory.PvP or ShopDisplayCategory.FriendshipPoint
            or ShopDisplayCategory.Guild or ShopDisplayCategory.RuneDisassembleMaterial => normalGoodsObj,
        ShopDisplayCategory.CharacterSkin => skinObj,
        ShopDisplayCategory.DailyReceive => dailyReceiveObj,
        ShopDisplayCategory.ClearChapter => clearChapterObj,
        _ => null,
    };

    /// <summary>Returns the main currencies of the current page, for the goods bar.</summary>
    private List<UILobbyGoodsDisplayInfo> GetPayments() => shopCategory switch
    {
        ShopDisplayCategory.CharacterSkin => Items(ItemType.SkinTicket),
        ShopDisplayCategory.PvP => Items(ItemType.PvPCoin),
        ShopDisplayCategory.Guild => Items(ItemType.GuildCoin),
        ShopDisplayCategory.RuneDisassembleMaterial => Items(ItemType.RuneDisassembleMaterial, ItemType.LegendRuneDisassembleMaterial),
        ShopDisplayCategory.FriendshipPoint => [new() { goodsType = GoodsType.FriendshipPoint }],
        _ => [new() { goodsType = GoodsType.Gem }, new() { goodsType = GoodsType.Gold }],
    };

    /// <summary>
    /// OfType drops item types for which the lookup returns null, so an item missing from the data
    /// shortens the bar instead of passing null to GetGoodsInfo.
    /// </summary>
    private List<UILobbyGoodsDisplayInfo> Items(params IEnumerable<ItemType> types) =>
        [.. types.Select(dataStore.GetItemDataItemType).OfType<ClientItemData>().Select(item => UIHelper.GetGoodsInfo(item, dataStore))];

    /// <summary>
    /// Compares the season with the current UTC time on each call, so the result for the same row
    /// can change between two refreshes. It also accepts package contents; GetProducts excludes
    /// those itself.
    /// </summary>
    private bool IsOfPage(ClientShopData product) =>
        product.EDisplayDisplayCategory == shopCategory && ShopOffers.IsInSeason(product, CodeHelper.UtcNow);

    /// <summary>Returns the products of the current page. Leaves out the contents of packages, which have their own table rows.</summary>
    private List<ClientShopData> GetProducts() =>
        [.. dataStore.GetShopData().Where(row => row.PackageId == 0 && IsOfPage(row)).OrderBy(row => row.Order)];

    /// <summary>Creates cells until the list has <paramref name="count"/> of them, and calls <paramref name="bind"/> for each new cell.</summary>
    private void CreateCells<T>(List<T> cells, SceneObject grid, int count, Action<T> bind) where T : Component
    {
        // The count must be read before CreateSlot extends the list, because Skip uses it to find
        // the new cells. With 3 cells and a count of 5, only the fourth and fifth are bound; cells
        // that are reused aren't bound a second time.
        var before = cells.Count;
        UIHelper.CreateSlot(typeof(T).Name, cells, grid, 1, count);
        foreach (var cell in cells.Skip(before)) bind(cell);
    }
}
