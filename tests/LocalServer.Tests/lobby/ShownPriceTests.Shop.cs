/*
 * Buys each in-season product that has package id 0 and is neither free nor paid by advertisement,
 * and checks that every price on display equals what the purchase took. Products are handled page
 * by page: Open brings up the windows, PricesOf reads the prices, Buy pays, and Paid sums up the
 * losses recorded in the client's store. Mismatches collect in the shared faults list and fail the
 * test only after the last product.
 */
using Engine;
using Engine.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed partial class ShownPriceTests
{
    private List<ClientShopData> Products => ClientDataStore.Instance.GetShopData().FindAll(row =>
        row is { PackageId: 0, EPaymentMethodType: not (ShopPaymentMethodType.Free or ShopPaymentMethodType.Advertisement) }
        && ShopOffers.IsInSeason(row, Now));

    [Fact]
    public void Every_shop_product_costs_exactly_the_price_that_is_shown()
    {
        // Outbreak products get a start time, and products with an open condition get one recorded
        // purchase of the product they depend on, so that both kinds can be bought once Begin has
        // entered the lobby.
        Server.Change(1, player =>
        {
            player.Trade.outbreakProducts = [.. Products.Where(static row => row.EOutBreakType != ShopOutbreakType.None)
                .Select(row => new ServerShopOutbreakProduct { productId = row.Id, outbreakTime = player.Account.offlineModeStartTime })];
            player.Trade.buyCounts = [.. Products.Where(static row => row.OpenConditionProductId != 0)
                .Select(static row => new ServerShopBuyCount { productId = row.OpenConditionProductId, buyCount = 1 })];
        });
        Begin();
        foreach (var page in Products.GroupBy(static row => row.EDisplayDisplayCategory))
        {
            Open(page.Key);
            // ToList reads all prices of the page before the first purchase. Without it, each
            // PricesOf would run only after the preceding Buy had changed the windows.
            foreach (var (product, shown) in page.Select(product => (product, PricesOf(product))).ToList()) Buy(product, shown);
        }

        faults.MustBeNone();
    }

    private void Open(ShopDisplayCategory page)
    {
        Windows.CloseAllWindow();
        Do(it =>
        {
            if (page == ShopDisplayCategory.OutBreak) it.OnClick_ShopOutbreakListBtn();
            else if (page == ShopDisplayCategory.Event) it.OnClick_EventShopBtn();
            else if (page == ShopDisplayCategory.Alchemist) it.OnClick_AlchemistShopBtn();
            else if (page != ShopDisplayCategory.None) it.OnClick_ShopBtn(page);
        });
        // The first Do presses nothing for None. Its products are reached through the premium pass
        // and treasure box windows instead.
        if (page != ShopDisplayCategory.None) return;
        Do(it => it.OnClick_BuyPremiumPass(1));
        Do(it => it.OnClick_StageTreasureBox());
    }

    /// <summary>Returns all prices that are shown together with the product.</summary>
    private List<string> PricesOf(ClientShopData product)
    {
        if (product.ERewardType == RewardType.ShopClearChapter)
        {
            // The tabs share one price text, so the right tab must be switched on just before the
            // text is read.
            World.Scenes.FindComponents<UIShopChapterClearRewardTab>().Find(tab => (int)tab.tabType == product.RewardId)!.toggle.IsOn = true;
            return [Find<UIShopWindow>()!.shopClearChapterPriceText.Text];
        }

        if (product is { ERewardType: RewardType.ShopRandomBox, RewardId: ShopOffers.StageTreasureBox })
            return [Find<UIOpenStageTreasureWindow>()!.needMaterialGroup.slots[0].countText.Text];
        // Matches components by their public productId and priceText fields, whatever their type.
        // A product shown in two places yields two prices; one shown nowhere yields an empty list,
        // which Buy can still fill from a dialog.
        return
        [
            .. from place in World.Scenes.FindComponents<Component>()
               where place.GetType().GetField("productId")?.GetValue(place) is int id && id == product.Id
               select (place.GetType().GetField("priceText")?.GetValue(place) as Label)?.Text into price
               where price != null
               select price,
        ];
    }

    private void Buy(ClientShopData product, List<string> shown)
    {
        // Close the previous reward window, because the new rewards would be added to it.
        if (Find<UIRewardInfoWindow>() is { IsOpened: true } rewards) rewards.BackWindow();
        Do(it => it.OnClick_BuyProductId(product.Id));
        if (Find<UIShopConfirmWindow>() is { IsOpened: true } question)
        {
            shown.Add(question.priceText.Text);
            Do(_ => question.OnClick_BuyBtn());
        }
        else if (Find<UICharacterSkinPurchaseWindow>() is { IsOpened: true } skin)
        {
            shown.Add(skin.priceText.Text);
            Do(_ => skin.OnClick_Buy());
        }

        // Paid negates the sum of the negative changes only: -100 gem, -200 paid gem and +50 gold
        // give 300.
        var result = $"{product.EDisplayDisplayCategory} {product.Id}: {string.Join(", ", shown)} shown, {Paid()} taken";
        output.WriteLine(result);
        // Each price must match by itself: 300 and 280 shown with 300 taken is a fault, and so is
        // a product without any price.
        if (shown.Count == 0 || shown.Exists(price => NumberIn(price) != Paid())) faults.Add(result);
    }

    /// <summary>Returns the price of the last purchase, in whatever currency or items the player has paid.</summary>
    private static int Paid() => -Store.GetChangeHavingResult()
        .SelectMany(static change => new[] { change.gem, change.paidGem, change.gold, change.friendshipPoint, change.changedItems.ConvertAll(static one => one.changedItemCount) })
        .SelectMany(static amounts => amounts).Where(static amount => amount < 0).Sum();
}
