/*
 * Buys shop products through the client and checks limits, conditions and sale times on the
 * server. Some tests change a product row in the server's own tables to create the case they need,
 * and put it back in a finally block so that later requests find the usual shop. Time is
 * controlled by moving Now. Refused requests matter as much as successful ones, because they must
 * not use up a limit or unlock anything.
 */
namespace Karvex.LocalServer.Tests;

public sealed class ShopTests : RichPlayer
{
    private const int ArtifactPack = 1203;

    [Fact]
    public void Client_and_server_have_the_same_data_after_any_available_shop_product_is_bought()
    {
        // Package components, special offers and products out of season are left out, since this
        // loop expects each purchase to succeed.
        var products = ClientDataStore.Instance.GetShopData().FindAll(
            row => row.EProductCategory != ProductCategory.PackageComponent && row.EOutBreakType == ShopOutbreakType.None
                && ShopOffers.IsInSeason(row, Now));
        // Products without a condition have 0 here and come first, before those that require
        // another purchase.
        foreach (var product in products.OrderBy(row => row.OpenConditionProductId))
        {
            Assert.True(Client.Ask(it => it.BuyShopProduct(product.Id, 1)) == 0, $"Product {product.Id} is refused.");
            // The client updates its store from the answer, and a fresh store shows what the
            // server has. Comparing after each purchase names the product whose answer was
            // incomplete.
            Assert.True(StoreText.Of(Store) == StoreText.Of(Client.FreshStore()), $"Product {product.Id} reaches the client only in part.");
        }
    }

    [Fact]
    public void Daily_purchase_limits_apply_until_the_next_day()
    {
        const int GoldForPoints = 1702; // The limit is 3 a day.
        Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(GoldForPoints, 4));
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(GoldForPoints, 1));
        // One is already bought, so three more would make 4 and exceed the limit of 3. The whole
        // request is refused, and the two that remain can still be bought afterwards.
        Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(GoldForPoints, 3));
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(GoldForPoints, 2));
        Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(GoldForPoints, 1));
        Now += TimeSpan.FromDays(1);
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(GoldForPoints, 1));
    }

    [Fact]
    public void Purchase_limits_for_a_sale_apply_until_the_product_is_sold_again_with_new_dates()
    {
        var offer = Server.Realm.Data.GetShopData(ArtifactPack)!;
        var (limit, count) = (offer.BuyLimitType, offer.BuyLimitCount);
        try
        {
            (offer.BuyLimitType, offer.BuyLimitCount, offer.IsPeriodicSell) = (nameof(ShopBuyLimitType.Period), 1, 1);
            Sell("2026-03-01 00:00:00", "2026-03-10 00:00:00");
            Get<BuyShopProductResponse>(it => it.BuyShopProduct(offer.Id, 1));
            Now += TimeSpan.FromDays(5);
            Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(offer.Id, 1));
            // The new dates overlap the old ones, but the purchase was made five days earlier,
            // before this start, so it no longer counts. The refused request must not count
            // either.
            Sell("2026-03-09 13:00:00", "2026-03-20 00:00:00"); // This sale begins on the day of the refused request.
            Get<BuyShopProductResponse>(it => it.BuyShopProduct(offer.Id, 1));
            Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(offer.Id, 1));
        }
        finally
        {
            (offer.BuyLimitType, offer.BuyLimitCount, offer.IsPeriodicSell) = (limit, count, 0);
        }

        void Sell(string start, string end) => (offer.SellStartDate, offer.SellEndDate) = (start, end);
    }

    [Fact]
    public void Products_unlocked_by_a_purchase_stay_unlocked()
    {
        const int Required = 1202;
        var locked = Server.Realm.Data.GetShopData(ArtifactPack)!;
        locked.OpenConditionProductId = Required;
        try
        {
            Refused(ServerErrorCode.INVALID_REQUEST, it => it.BuyShopProduct(locked.Id, 1));
            Get<BuyShopProductResponse>(it => it.BuyShopProduct(Required, 1));
            // Each round buys the full limit a week after the last one. That works only if the
            // limit has started over and the single purchase of the required product still counts.
            for (var week = 0; week < 3; week++)
            {
                Now += TimeSpan.FromDays(7);
                Get<BuyShopProductResponse>(it => it.BuyShopProduct(locked.Id, locked.BuyLimitCount));
            }
        }
        finally
        {
            locked.OpenConditionProductId = 0;
        }
    }

    /// <summary>Without this pack, it takes months to find enough keys for all artifacts.</summary>
    [Fact]
    public void Artifact_keys_can_be_bought_without_buying_anything_else_first()
    {
        var before = Keys();
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(ArtifactPack, 1));
        Assert.True(Keys() > before);

        static int Keys() => Store.GetItemStackCount((int)ItemType.ArtifactDrawMaterial);
    }

    [Fact]
    public void A_special_offer_starts_only_once_and_expires_after_a_few_hours()
    {
        // The offer can't be bought until it is registered, which starts its time.
        var offer = ClientDataStore.Instance.GetShopData().Find(row => row.EOutBreakType == ShopOutbreakType.ClearFirstNormalStage)!;
        Refused(ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME, it => it.BuyShopProduct(offer.Id, 1));
        var start = Get<RegisterShopOutbreakResponse>(it => it.RegisterShopOutbreak(offer.Id)).shopOutbreakProduct!.outbreakTime;
        // One hour before the end, registering again must return the first start time, or the
        // offer could be extended without limit.
        Now += TimeSpan.FromHours(offer.OutbreakEndHour - 1);
        Assert.Equal(start, Get<RegisterShopOutbreakResponse>(it => it.RegisterShopOutbreak(offer.Id)).shopOutbreakProduct!.outbreakTime);
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(offer.Id, 1));
        // Now exactly OutbreakEndHour hours have passed, and the end itself no longer belongs to
        // the offer. With 6 hours, buying works at 5 and is refused at 6.
        Now += TimeSpan.FromHours(1);
        Refused(ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME, it => it.BuyShopProduct(offer.Id, 1));
    }

    [Fact]
    public void Clearing_a_stage_in_any_mode_unlocks_the_special_offer_for_that_stage()
    {
        var offer = ClientDataStore.Instance.GetShopData().Find(row => row.EOutBreakType == ShopOutbreakType.ClearFirstNormalStage)!;
        var rounds = CodeHelper.GetMaxRoundCount(ClientDataStore.Instance.GetBattleScene(offer.OutbreakId), (int)WorldDifficulty.Normal);
        // One round short of the maximum isn't a clear, so the offer stays locked.
        Play(StageBattleMode.NormalMode, rounds - 1);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RegisterShopOutbreak(offer.Id));
        Play(StageBattleMode.TwoXMode, rounds);
        Get<RegisterShopOutbreakResponse>(it => it.RegisterShopOutbreak(offer.Id));

        // Replaces the whole list of scenes, so the second call leaves no entry in normal mode and
        // the other mode has to unlock the offer by itself.
        void Play(StageBattleMode mode, int round) => Server.Change(1, player => player.Progress.scenes =
        [
            new() { mode = (int)mode, sceneId = offer.OutbreakId, worldDifficulty = (int)WorldDifficulty.Normal, clearedRound = round },
        ]);
    }
}
