/*
 * Checks the shop window and its satellites: the purchase confirmation, the special offers and the
 * random box odds. Each test writes purchases, balances or offers into the store, opens a window,
 * and reads the cells it shows or the calls it sends. A window does not buy anything itself, so
 * tests imitate the outcome by changing the store and calling Refresh. Offers and daily products
 * depend on time, and their stamps are computed from the fixed moment in now.
 */
using System.Globalization;
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class ShopWindowTests : ModeScreenTests
{
    private const int Daily = 1401, Pass = 1501, FirstOffer = 2301, SecondOffer = 2302;
    /// <summary>
    /// Expectations such as "5h left" for a stamp five hours ahead hold only while the game clock
    /// reads about this time. The UTC kind matters to Stamp.
    /// </summary>
    private static readonly DateTime now = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void Each_shop_tab_shows_its_own_products_and_currencies()
    {
        var window = Open<UIShopWindow>();
        // Joining the names checks the order of the tabs as well as their presence.
        Assert.Equal(
            "Recommendation Gem Goods PickupPackage NormalPackage CharacterSkin DailyReceive ClearChapter PvP FriendshipPoint Guild RuneDisassembleMaterial",
            string.Join(' ', CellsOf<UIShopWindowTab>(window).Select(tab => tab.shopCategory)));
        Assert.True(window.packageObj.IsActive);

        window.reserveShopDisplayCategory = ShopDisplayCategory.RuneDisassembleMaterial;
        window.Refresh();
        Assert.Equal((true, false), (window.normalGoodsObj.IsActive, window.packageObj.IsActive));
        Assert.Equal([1901, 1902, 1903], CellsOf<UIShopGoodsProduct>(window).Select(cell => cell.productId));
        Assert.Equal(2, CellsOf<UILobbyGoodsInfoSlot>(window).Count);
        // This refresh comes without a new category being reserved, and the window has to stay on
        // the page it shows.
        window.Refresh();
        Assert.True(window.normalGoodsObj.IsActive);
    }

    [Theory]
    [InlineData(ShopDisplayCategory.Gem, 872)]
    [InlineData(ShopDisplayCategory.Guild, 872)]
    [InlineData(ShopDisplayCategory.Goods, 380)]
    public void A_shop_page_with_few_products_shows_them_in_a_single_tall_row(ShopDisplayCategory category, float height)
    {
        var window = Open<UIShopWindow>(it => it.reserveShopDisplayCategory = ShopDisplayCategory.Goods);
        window.ChangeTab(category);
        // The cells are measured only after a frame has run on the new tab.
        World.Step(0);
        var cells = CellsOf<UIShopGoodsProduct>(window);
        Assert.All(cells, cell => Assert.Equal(height, cell.Rect.Height));
        var isOneRow = cells.TrueForAll(cell => cell.Rect.AnchoredPosition.Y == cells[0].Rect.AnchoredPosition.Y);
        Assert.Equal(category != ShopDisplayCategory.Goods, isOneRow);
    }

    [Fact]
    public void Shop_tabs_show_a_notification_dot_until_their_free_products_are_claimed()
    {
        var window = Open<UIShopWindow>();
        // Purchases add up over the passes. Id 0 leaves both dots in place and so shows the
        // starting state; buying 201 then clears the dot of Gem, and 301 that of Goods.
        foreach (var (gift, left) in new[] { (0, "Gem Goods"), (201, "Goods"), (301, "") })
        {
            Store.ChangeBuyShopProduct(new() { productId = gift, buyCount = 1 });
            window.Refresh();
            var marked = CellsOf<UIShopWindowTab>(window).Where(tab => tab.contentsAlarm.alarmImage!.Enabled).Select(tab => tab.shopCategory);
            Assert.Equal(left, string.Join(' ', marked));
        }

        Assert.False(Store.CheckContentsAlarm(ContentsAlarmType.ShopFreeProduct));
    }

    [Fact]
    public void Packages_can_unlock_other_packages_and_are_hidden_once_they_are_permanently_sold_out()
    {
        // This row belongs to a singleton that outlives the test, so the condition set here is
        // removed in the finally block even when an assertion fails. Otherwise other tests would
        // find package 1203 locked.
        var locked = ClientDataStore.Instance.GetShopData(1203)!;
        locked.OpenConditionProductId = 1202;
        try
        {
            var window = Open<UIShopWindow>(it => it.reserveShopDisplayCategory = ShopDisplayCategory.NormalPackage);
            Assert.Equal([1201, 1202], PackagesOf(window));
            // Three purchases exhaust 1202, which unlocks 1203 but leaves 1202 on display as sold
            // out. Product 1001 is used up for good by a single purchase, so only 1002 remains
            // under Recommendation.
            Store.shopBuyCounts = [new() { productId = 1202, buyCount = 3 }, new() { productId = 1001, buyCount = 1 }];
            window.Refresh();
            Assert.Equal([1201, 1202, 1203], PackagesOf(window));
            Assert.Equal([false, true, false], CellsOf<UIShopPackageProduct>(window).Select(cell => cell.soldOut.IsActive));
            Assert.Equal([true, false, true], CellsOf<UIShopPackageProduct>(window).Select(cell => cell.buyBtn.IsInteractable));
            window.ChangeTab(ShopDisplayCategory.Recommendation);
            Assert.Equal([1002], PackagesOf(window));
        }
        finally
        {
            locked.OpenConditionProductId = 0;
        }
    }

    [Fact]
    public void A_daily_product_can_be_bought_again_when_the_previous_purchase_has_expired()
    {
        Store.account = new() { gem = 1200 };
        Store.shopDailyProducts = [new() { productId = Daily, expireTime = Stamp(now.AddHours(5)) }];
        var window = Open<UIShopWindow>(it => it.reserveShopDisplayCategory = ShopDisplayCategory.DailyReceive);
        var cell = CellsOf<UIShopDailyReceiveProduct>(window)[0];
        Assert.Equal((false, "5h left"), (cell.buyBtn.IsInteractable, cell.priceText.Text));
        // The expiry moves back to the present without any margin, and the button has to offer the
        // price again at once. The balance of 1200 gems is exactly that price.
        Store.shopDailyProducts[0].expireTime = Stamp(now);
        window.Refresh();
        Assert.Equal((true, "1,200"), (cell.buyBtn.IsInteractable, cell.priceText.Text));
    }

    [Fact]
    public void The_stage_pass_gives_its_reward_once_for_each_cleared_stage()
    {
        // Stages 1 and 2 have all their rounds, whereas 5 rounds leave stage 3 in progress. Only
        // stage 1 has already paid its reward, so the three stages cover the three states that the
        // pass makes visible.
        Store.battleScenes = [Cleared(1), Cleared(2), Cleared(3, rounds: 5)];
        Store.shopChapterClearRewards = [new() { worldDifficulty = 1, sceneId = 1 }];
        var window = Open<UIShopWindow>(it => it.reserveShopDisplayCategory = ShopDisplayCategory.ClearChapter);
        Assert.Equal(["Needs the pass", "Needs the pass", "Needs the pass"], StatesOf(window));
        Assert.DoesNotContain(true, CellsOf<UIShopChapterClearRewardSlot>(window).Select(cell => cell.rewardBtn.IsInteractable));

        Store.shopBuyCounts = [new() { productId = Pass, buyCount = 1 }];
        window.Refresh();
        Assert.Equal(["Collected", "Collect", "In progress"], StatesOf(window));
        Assert.Equal([false, true, false], CellsOf<UIShopChapterClearRewardSlot>(window).Take(3).Select(cell => cell.rewardBtn.IsInteractable));
        CellsOf<UIShopChapterClearRewardSlot>(window)[1].rewardBtn.Submit();
        Assert.Contains("OnClick_ShopChapterClearReward(Normal, 2)", Calls);

        // The purchased pass covers only the first tab, so the first stage of the second still
        // asks for one.
        CellsOf<UIShopChapterClearRewardTab>(window)[1].toggle.Submit();
        Assert.Equal("Needs the pass", StatesOf(window)[0]);
    }

    /// <summary>
    /// The count is the smaller of what the limit leaves and what the gems can pay for. For 307,
    /// one of five is used, which leaves 4 for 320 gems, but 170 gems pay for only 2. Product 304
    /// stops at 100 pieces; with 59 gems the count stays at 1 and the price of 60 turns red.
    /// Product 108 gets cheaper in bulk: 10 cost 38.4 each, 92 about 36.8. Product 1001 is used up,
    /// so it stays blocked despite enough gems.
    /// </summary>
    [Theory]
    [InlineData(307, 1, 1000, 4, "320", true)] // Five a day, at 80 gems each.
    [InlineData(307, 1, 170, 2, "160", true)]
    [InlineData(304, 0, 1_000_000, 100, "6,000", true)]
    [InlineData(304, 0, 59, 1, "<#eb8d8bff>60</color>", false)]
    [InlineData(108, 0, 400, 10, "384", true)]
    [InlineData(108, 0, 3399, 92, "3,386", true)]
    [InlineData(1001, 1, 1000, 1, "300", false)]
    public void Players_cannot_buy_more_of_a_product_than_its_purchase_limit_and_their_balance_allow(
        int product, int bought, int gems, int most, string price, bool canBuy)
    {
        Store.account = new() { gem = gems };
        Store.shopBuyCounts = [new() { productId = product, buyCount = bought }];
        var window = Make<UIShopConfirmWindow>("Window/UIShopConfirmWindow");
        var (events, calls) = CallRecorder.Of<IUICommonEventHandler>();
        window.SetDataStore(events, DataStore, null, default);
        window.productId = product;
        window.OpenWindow();
        window.OnClick_MaxBtn();
        // One more click after the maximum must not raise the count any further.
        window.OnClick_PlusBtn();
        Assert.Equal(($"{most}", price, canBuy), (window.buyCountText.Text, window.priceText.Text, window.buyBtn.IsInteractable));
        window.buyBtn.Submit();
        Assert.Equal([canBuy ? "PlaySound(Button_Lock)" : "PlaySound(Button_Normal)", $"OnClick_ConfirmBuyProductId({product}, {most})"], calls);
    }

    [Fact]
    public void Special_offers_disappear_from_the_displayed_list_as_soon_as_they_expire()
    {
        // The offers are stored in the opposite order to the one expected on screen. FirstOffer
        // began one second less than 24 hours ago and is about to run out, while SecondOffer is
        // only an hour old.
        Store.shopOutbreakProducts =
        [
            new() { productId = SecondOffer, outbreakTime = Stamp(now.AddHours(-1)) },
            new() { productId = FirstOffer, outbreakTime = Stamp(now.AddHours(-24).AddSeconds(1)) },
        ];
        var window = Open<UIShopOutbreakProductListWindow>();
        Assert.Equal([FirstOffer, SecondOffer], CellsOf<UIShopOutbreakProductListSlot>(window).Select(slot => slot.productId));
        // These frames carry the clock past the last second of FirstOffer. Refresh is not called,
        // so the list has to drop the slot on its own.
        for (var i = 0; i < 12; i++) World.Step(0);
        Assert.Equal([SecondOffer], CellsOf<UIShopOutbreakProductListSlot>(window).Select(slot => slot.productId));
    }

    [Fact]
    public void New_special_offers_open_one_after_the_other()
    {
        Store.shopOutbreakProducts =
            [new() { productId = FirstOffer, outbreakTime = Stamp(now) }, new() { productId = SecondOffer, outbreakTime = Stamp(now) }];
        // An offer in the store is not enough to open its window: each one is also announced in
        // the local data store, which is a singleton.
        foreach (var offer in Store.shopOutbreakProducts)
            ClientLocalDataStore.Instance.AddShopOutbreakInfo(new(offer.productId, ShopOutbreakType.ClearFirstNormalStage));
        // A real window controller is used here because it is what moves on to the next offer when
        // a window closes.
        var windows = new UIWindowController();
        var window = (UIShopOutbreakProductWindow)windows.AddLobbyWindow(nameof(UIShopOutbreakProductWindow), Canvas.GetComponent<Canvas>()!)!;
        windows.InitLobbyWindow(window, DataStore, EventRecorder.Create<IUILobbyEventHandler>().Events);
        windows.ShowOutbreakWindow();
        Assert.Equal((FirstOffer, false), (window.productId, window.illustrateObj.IsActive));
        // Closing the first offer reuses the same window object for the second. The next close
        // finds no further offer, and the window stays shut.
        windows.CloseWindow(window);
        Assert.Equal((SecondOffer, true), (window.productId, window.IsOpened));
        windows.CloseWindow(window);
        Assert.False(window.IsOpened);
    }

    [Fact]
    public void Buying_a_special_offer_closes_its_window()
    {
        Store.shopOutbreakProducts = [new() { productId = FirstOffer, outbreakTime = Stamp(now) }];
        var window = Open<UIShopOutbreakProductWindow>(it => it.productId = FirstOffer);
        // The click only sends the request. The window asks to be closed later, when a refresh
        // finds the purchase in the store.
        window.OnClickBuy();
        Assert.Equal([$"OnClick_ConfirmBuyProductId({FirstOffer}, 1)"], Calls);
        Store.shopBuyCounts = [new() { productId = FirstOffer, buyCount = 1 }];
        window.Refresh();
        Assert.StartsWith("BackWindow", Calls[^1]);
    }

    [Fact]
    public void A_random_box_lists_its_rarest_reward_first()
    {
        var window = Open<UIShopRandomBoxRateWindow>(it => it.boxId = 2);
        foreach (var box in new[] { 2, 1 })
        {
            window.boxId = box;
            window.Refresh();
            // The rates are parsed as integers, so a box with fractional percentages would fail
            // here before the order and the total are checked.
            var rates = CellsOf<UIRewardRateSlot>(window).ConvertAll(row => int.Parse(row.rateText.Text.TrimEnd('%'), CultureInfo.InvariantCulture));
            Assert.Equal(rates.Order(), rates);
            Assert.Equal(100, rates.Sum());
        }
    }

    private static List<int> PackagesOf(UIShopWindow window) => [.. CellsOf<UIShopPackageProduct>(window).Select(cell => cell.productId)];

    /// <summary>
    /// Three slots are enough, because the test prepares stages 1 to 3 only.
    /// </summary>
    private static List<string> StatesOf(UIShopWindow window) =>
        [.. CellsOf<UIShopChapterClearRewardSlot>(window).Take(3).Select(cell => cell.btnText.Text)];

    private static Karvex.Server.Data.ServerBattleScene Cleared(int scene, int rounds = 20) =>
        new() { sceneId = scene, worldDifficulty = 1, mode = 1, clearedRound = rounds };

    /// <summary>
    /// DateTimeOffset takes the offset from the kind of the value: a UTC time gets offset zero, but
    /// an unspecified one would be read as local time and shift the stamp with the time zone of the
    /// machine.
    /// </summary>
    private static long Stamp(DateTime time) => new DateTimeOffset(time).ToUnixTimeMilliseconds();
}
