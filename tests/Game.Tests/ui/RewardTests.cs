/*
 * Checks how rewards and prices are shown: the list of received rewards, the price texts of the
 * shop, the pictures and the position of a single reward. ScreenTests loads the game's own tables,
 * so the two picture tests go through real rows and fail when a new row has no picture. The other
 * tests enter their own changes, accounts or products and compare what UIHelper or a window makes
 * of them.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.UI;

public class RewardTests : ScreenTests
{
    private const int SummonTicket = 108;

    [Fact]
    public void The_reward_list_includes_received_items_but_not_spent_ones()
    {
        Store.UpdateHavingChange(
        [
            new()
            {
                // Gains are added up and losses left out: gems give 50 + 20 = 70 and not 40, and
                // gold has no entry at all. The two changes of item 2 become one entry of 5, at
                // the place where the item first appears.
                reason = (int)ChangeHavingReasonType.Normal,
                gem = [50, -30, 20],
                gold = [-500],
                changedItems = [Item(2, 2), Item(1, 1), Item(2, 3)],
                seasonPassPoints = [new() { point = 10 }],
                characterCards = [new() { characterId = 4, card = 6 }],
            },
        ]);
        // Request the list twice, because windows request it again at every refresh.
        for (var i = 0; i < 2; i++)
        {
            var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(DataStore, ChangeHavingReasonType.Normal, 0);
            Assert.Equal(
                [(RewardType.Gem, 0, 70), (RewardType.Item, 2, 5), (RewardType.Item, 1, 1),
                    (RewardType.SeasonPassPoint, 0, 10), (RewardType.CharacterCard, 4, 6)],
                rewards.Select(one => (one.rewardType, one.rewardId, one.count)));
            Assert.All(rewards, one => Assert.NotNull(CodeHelper.GetSprite(one.iconAtlas, one.iconName)));
        }

        // Changes are looked up by their reason, so another reason finds nothing.
        Assert.Empty(UIHelper.GetRewardInfoFromChangeHavingResult(DataStore, ChangeHavingReasonType.DailyAttendance, 0));
    }

    /// <summary>
    /// 100 tickets at 45 cost 4,500 before the discount and 3,825 after it, 15 percent less, and 10
    /// at 33 fall from 330 to 317. The account has exactly 3,825 gems, which is enough for the
    /// normal colour, but 998 gold is one short of 999 and turns the price red.
    /// </summary>
    [Theory]
    [InlineData("Gem", 45, 100, "3,825")]
    [InlineData("Gem", 33, 10, "317")]
    [InlineData("Gold", 999, 1, "<#eb8d8bff>999</color>")]
    [InlineData("Free", 999, 1, "Free")]
    public void The_price_shown_for_several_tickets_includes_the_quantity_discount(string payment, int price, int count, string expected)
    {
        Karvex.Global.TextManager.Instance.ResetText();
        Store.account = new() { gem = 3825, gold = 998 };
        var slot = Make<Karvex.UI.Slot.UIShopGoodsProduct>("Slot/UIShopGoodsProduct");
        UIHelper.SetProductPriceInfo(DataStore, new ClientShopData { Id = SummonTicket, PaymentMethod = payment, Price = price },
            slot.priceImage, slot.priceText, count);
        Assert.Equal((expected, payment != "Free"), (slot.priceText.Text, slot.priceImage.Object.IsActive));
    }

    [Fact]
    public void Every_reward_in_the_game_tables_has_a_picture()
    {
        // Finds the reward tables by reflection, so a new table is included without a change here
        // if its method has no parameters and returns a sequence of a RewardRow type.
        var lists = typeof(ClientDataStore).GetMethods().Where(method => method.GetParameters().Length == 0
            && method.ReturnType.IsAssignableTo(typeof(IEnumerable<RewardRow>)));
        var rewards = lists.SelectMany(list => (IEnumerable<RewardRow>)list.Invoke(ClientDataStore.Instance, null)!)
            .Where(row => row.ERewardType != RewardType.None && row is not ClientShopData { EProductCategory: ProductCategory.Package })
            .Select(row => (row.GetType().Name, row.ERewardType, row.RewardId)).Distinct().ToList();
        // Without this check the test would pass if reflection found no table at all.
        Assert.NotEmpty(rewards);
        Assert.DoesNotContain(rewards, one => UIHelper.GetSpriteReward(one.ERewardType, one.RewardId, DataStore) == null);
    }

    /// <summary>
    /// Free products and advertisements are left out, as they are not paid for with a currency.
    /// </summary>
    [Fact]
    public void Every_currency_in_the_shop_has_a_picture() =>
        Assert.DoesNotContain(ClientDataStore.Instance.GetShopData(), static product =>
            product.EPaymentMethodType is not (ShopPaymentMethodType.Free or ShopPaymentMethodType.Advertisement)
            && CodeHelper.GetSpriteShopPaymentMethod(product.EPaymentMethodType, product.PaymentId) == null);

    [Theory]
    [InlineData("UIRewardInfoWindow")]
    [InlineData("UIBattleStageClearResultWindow")]
    [InlineData("UICharacterDrawResultWindow")]
    [InlineData("UIPetDrawResultWindow")]
    [InlineData("UIArtifactDrawResultWindow")]
    [InlineData("UISeasonPassPurchaseWindow")]
    [InlineData("UIAlchemistBuffCardInventoryWindow")]
    public void A_single_reward_or_card_is_centred_in_the_window(string window)
    {
        var scroll = Make<RectNode>($"Window/{window}").Object.GetComponentsInChildren<Scroll>(includeHidden: true).First();
        var reward = new SceneObject("reward", scroll.Content!.Object).AddComponent<RectNode>();
        // Steps of zero length let the layout settle without moving the time forward.
        for (var i = 0; i < 3; i++) World.Step(0);
        Span<Vector3> corners = stackalloc Vector3[4];
        reward.GetWorldCorners(corners);
        // Corners 0 and 2 lie diagonally opposite, so the mean of their X values is the centre of
        // the reward.
        Assert.Equal(Canvas.ToWorld.Translation.X, (corners[0].X + corners[2].X) / 2, 0.01f);
    }

    private static Karvex.Server.Data.ServerChangedItem Item(int id, int count) => new() { item = new() { itemDid = id }, changedItemCount = count };
}
