/*
 * Checks the path of a summon through its windows: choosing a tab, paying with tickets, buying
 * missing tickets, looking up the odds and turning over the drawn cards. Tests put featured
 * summons, tickets and drawn heroes into the store, then open a window or refresh it. Card
 * animations advance only with World.Step, so these tests count frames. Rotation builds a featured
 * summon that ends at a given distance from now, and Pick selects its tab by id.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class SummonWindowTests : ModeScreenTests
{
    /// <summary>
    /// The first three are ids of featured summons, the last two ids of heroes, so the two fives
    /// are unrelated.
    /// </summary>
    private const int Pickup = 5, Custom = 6, PetPickup = 7, Otto = 5, Sable = 8;
    private static readonly DateTime now = new(2026, 1, 5, 12, 0, 0);

    [Fact]
    public void Summon_tabs_appear_and_disappear_with_the_featured_summons()
    {
        var window = OpenSummon();
        Assert.Equal([(1, 0), (2, 0)], TabsOf(window));

        // The entries are given out of order: tabs are grouped by type, and the normal summon with
        // id 0 leads each group.
        Store.summonPickupRotation = [Rotation(2, PetPickup, 1), Rotation(1, Pickup, Otto), Rotation(1, Custom, 0, isCustom: true)];
        window.Refresh();
        Assert.Equal([(1, 0), (1, Pickup), (1, Custom), (2, 0), (2, PetPickup)], TabsOf(window));

        Pick(window, Pickup);
        Assert.Equal((Otto, true, false), (window.selectedPickupDid, window.characterPickup.IsActive, window.characterNormal.IsActive));
        // The selected summon vanishes while its tab is open. The window must not keep its id or
        // hero, and falls back to the first normal tab.
        Store.summonPickupRotation = [];
        window.Refresh();
        Assert.Equal((0, 0, true), (window.selectedPickupId, window.selectedPickupDid, window.characterNormal.IsActive));
        Assert.Equal([(1, 0), (2, 0)], TabsOf(window));
        Assert.True(CellsOf<UISummonWindowTab>(window)[0].toggle.IsOn);

        window.ChangeTab(CommonDrawType.Pet);
        Assert.Equal((CommonDrawType.Pet, true), (window.selectedDrawType, window.petNormal.IsActive));
    }

    [Fact]
    public void A_summon_without_enough_tickets_opens_the_ticket_purchase_instead()
    {
        Store.summonPickupRotation = [Rotation(1, Pickup, Otto)];
        // Five tickets pay for one summon but not for ten, so the first button summons and the
        // second opens the purchase window.
        Hold(ItemType.CharacterSummonPickupTicket, 5);
        var window = OpenSummon();
        Pick(window, Pickup);
        var buttons = CellsOf<UICommonDrawBtn>(window);
        Assert.Equal([false, false, true, true], buttons.Select(button => button.saleObj.IsActive));

        buttons[0].btn.Submit();
        buttons[1].btn.Submit();
        // The filter leaves out recorded calls that do not concern summons.
        Assert.Equal(
            [$"OnClick_CharacterSummonBtn(Character, Count1, {Pickup})", $"OnShow_SummonTicketPurchaseWindow(10, 5, Count10, {Pickup})"],
            Calls.FindAll(call => call.Contains("Summon")));
    }

    [Fact]
    public void A_custom_summon_is_possible_only_after_the_player_has_chosen_a_hero()
    {
        Store.summonPickupRotation = [Rotation(1, Custom, 0, isCustom: true)];
        var window = OpenSummon();
        Pick(window, Custom);
        Assert.All(CellsOf<UICommonDrawBtn>(window), button => Assert.True(button.btn.LooksDisabled));

        // The chosen hero is set both in the store and on the window before the refresh that
        // enables the buttons.
        Store.customSummons = [new() { drawType = 1, pickupId = Custom, characterId = Sable }];
        window.selectedPickupDid = Sable;
        window.Refresh();
        Assert.All(CellsOf<UICommonDrawBtn>(window), button => Assert.False(button.btn.LooksDisabled));
        Assert.True(window.characterCustomPickupOver.IsActive);
    }

    /// <summary>
    /// Both limits are tested from either side: 99 summons are one too few, and 1439 minutes are
    /// still written in hours whereas 1440 switch to days.
    /// </summary>
    [Theory]
    [InlineData(99, false, 23 * 60 + 59, "23h 59min")]
    [InlineData(100, true, 24 * 60, "1d 0h")]
    public void A_reward_can_be_claimed_after_100_summons_for_the_same_featured_hero(int count, bool canClaim, int minutesLeft, string time)
    {
        Store.summonPickupRotation = [Rotation(1, Pickup, Otto, minutesLeft)];
        Store.summonCounts = [new() { pickupId = Pickup, summonCount = count }];
        var window = OpenSummon();
        Pick(window, Pickup);
        Assert.Equal((canClaim, $"{count}/100", time),
            (window.rewardCeilingBtn.IsInteractable, window.ceilingCountText.Text, window.remainTimeText.Text));
    }

    [Fact]
    public void Summoned_cards_turn_over_one_by_one_and_large_summons_show_each_hero_only_once()
    {
        // The two copies of Sable have indexes 48 and 49 and so bring 98 and 99 cards, together
        // 197. Only the last one is special, yet it marks the merged card. The 48 copies of Otto
        // bring one card each.
        Store.drawnCharacters = [.. Enumerable.Repeat(Otto, 48).Append(Sable).Append(Sable).Select((id, i) =>
            new ServerDrawnCharacter { characterId = id, card = id == Otto ? 1 : 50 + i, isSpecialSummon = i == 49 })];
        var window = Open<UICharacterDrawResultWindow>();
        var cards = window.Object.GetComponentsInChildren<UICharacterDrawResultSlot>();
        Assert.Equal([("+197", true), ("+48", false)], cards.Select(card => (card.expText.Text, card.isSpecial)));
        Assert.DoesNotContain(true, cards.Select(card => card.inner.IsActive));
        // The loop stops at the first frame in which a card is face up, because the next check
        // needs the second card still face down.
        for (var i = 0; i < 8 && !cards[0].IsFaceUp; i++) World.Step(0);
        Assert.Equal([true, false], cards.Select(card => card.inner.IsActive));
        for (var i = 0; i < 3; i++) World.Step(0);
        Assert.Equal([true, true], cards.Select(card => card.inner.IsActive));

        // Ten summons are few enough to be shown singly, even though all of them are the same
        // hero.
        Store.drawnCharacters = Store.drawnCharacters[..10];
        window.Refresh();
        Assert.Equal(10, Shown(window.Object.GetComponentsInChildren<UICharacterDrawResultSlot>()).Count());
    }

    [Fact]
    public void Trying_to_close_a_summon_result_too_early_reveals_all_cards_instead()
    {
        Store.drawnCharacters = [.. Enumerable.Range(0, 10).Select(static _ => new ServerDrawnCharacter { characterId = Otto, card = 1 })];
        var window = Open<UICharacterDrawResultWindow>();
        World.Step(0);
        // The first confirmation comes after a single frame and may only speed up the reveal. The
        // second one, with all cards face up, closes the window.
        window.OnClick_ChracterDrawConfirm();
        for (var i = 0; i < 8; i++) World.Step(0);
        Assert.All(window.Object.GetComponentsInChildren<UICharacterDrawResultSlot>(), card => Assert.True(card.inner.IsActive));
        Assert.DoesNotContain(Calls, static call => call.StartsWith("BackWindow") || call.Contains("DrawConfirm"));

        window.OnClick_ChracterDrawConfirm();
        Assert.Contains(Calls, static call => call.StartsWith("BackWindow"));
    }

    /// <summary>Large summons have more rows than fit into the view.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(24)]
    public void Every_summoned_card_is_scrolled_into_view_before_it_turns_over(int count)
    {
        // Each id is different, so the summons are not merged and every one keeps its own card.
        Store.drawnCharacters = [.. Enumerable.Range(1, count).Select(static id => new ServerDrawnCharacter { characterId = id, card = 1 })];
        var window = Open<UICharacterDrawResultWindow>();
        var cards = CellsOf<UICharacterDrawResultSlot>(window);
        for (int turned = 0, i = 0; turned < count; i++)
        {
            // The limit on frames turns a stuck animation into a failure instead of an endless
            // loop.
            Assert.True(i < 500, $"Only {turned} cards have turned.");
            World.Step(0);
            if (!cards[turned].IsFaceUp) continue;
            // A card needs its middle in view when it turns. The card above it must still show its
            // lower edge, measured at 90 percent of its height, so that the view does not scroll
            // on too early. The first row has nothing above it.
            Assert.True(IsInSight(turned, height: 0.5f), $"Card {turned} turns out of sight.");
            Assert.True(turned < window.grid.Columns || IsInSight(turned - window.grid.Columns, height: 0.9f), $"The one above card {turned} has gone.");
            turned++;
        }

        Assert.Equal(0, window.scrollRect.VerticalPosition);

        bool IsInSight(int card, float height)
        {
            // The integer division comes first and gives the row: with five columns, card 7 is in
            // row 1. Subtracting the scroll offset turns the position in the content into a
            // distance from the top of the view.
            var place = card / window.grid.Columns * (window.grid.Cell.Y + window.grid.Gap.Y) + height * window.grid.Cell.Y - window.scrollRect.Offset.Y;
            return place > 0 && place < window.scrollRect.ViewSize.Y;
        }
    }

    [Fact]
    public void The_featured_hero_is_listed_first_in_the_summon_odds()
    {
        Store.summonPickupRotation = [Rotation(1, Pickup, 24)];
        var window = Open<UIDrawRateWindow>(it => it.pickupId = Pickup);
        var rows = CellsOf<UIDrawRateSlot>(window);
        Assert.Equal(("30.00%", true), (rows[0].characterRateText.Text, rows[0].pickupObj.IsActive));
        Assert.Equal(("Cards: 1 ~ 5", "90.00%", "Cards: 10", "10.00%"),
            (rows[0].normalCountText.Text, rows[0].normalRateText.Text, rows[0].specialCountText.Text, rows[0].specialRateText.Text));
        Assert.Equal(("Cards: 10", "10%"),
            (CellsOf<UIDrawCountRateSlot>(window)[^1].countText.Text, CellsOf<UIDrawCountRateSlot>(window)[^1].rateText.Text));
        // The featured hero takes 30 percent and the others share the remaining 70 evenly. Without
        // a featured summon, as with the pets below, all share 100.
        var share = Share(70, rows.Count - 1);
        Assert.All(rows.Skip(1), row => Assert.Equal((share, false), (row.characterRateText.Text, row.pickupObj.IsActive)));

        (window.commonDrawType, window.pickupId) = (CommonDrawType.Pet, 0);
        window.Refresh();
        var pets = CellsOf<UIDrawRateSlot>(window);
        Assert.All(pets, row => Assert.Equal(Share(100, pets.Count), row.characterRateText.Text));

        // Two decimals are always written and a third only if it is not zero: 70 shared by 30
        // gives 2.333%, 100 shared by 40 gives 2.50%.
        static string Share(float percent, int count) => $"{percent / count:0.00#}%";
    }

    /// <summary>Only tickets for featured summons are cheaper. The price shown is the one that the server charges.</summary>
    [Theory]
    [InlineData(10, 12, 480, "461")]
    [InlineData(10, 9, 360, "360")]
    [InlineData(23, 12, 600, "576")]
    [InlineData(7, 12, 360, "360")]
    [InlineData(10, 99, 3960, "3,400")]
    public void Tickets_for_featured_summons_are_cheaper_in_large_quantities(int ticket, int count, int total, string price)
    {
        // The balance is one gem short of 461, the price of twelve of ticket 10 after the
        // reduction from 480. Nine of them stay at the full 360, which is the only price in the
        // table that 460 gems can pay.
        Store.account = new() { gem = 460 };
        var window = Open<UISummonTicketPurchaseWindow>(it => (it.itemDid, it.needCount, it.selectedPickUpId) = (ticket, count, Pickup));
        Assert.Contains($">{price}<", window.buyPriceText.Text);
        Assert.Equal($"{total:N0}", window.leftRewardPivot.GetComponentInChildren<UIRewardInfoSlot>()!.countText.Text);
        Assert.Equal(price == "360", window.buyButton.IsInteractable);
    }

    /// <summary>
    /// The name is passed because it differs from the name of the class.
    /// </summary>
    private UISummonWindow OpenSummon() => Open<UISummonWindow>("UICharacterSummonWindow");

    private static List<(int Type, int Id)> TabsOf(UISummonWindow window) =>
        [.. Shown(CellsOf<UISummonWindowTab>(window)).Select(tab => (tab.pickupRotation.drawType, tab.pickupRotation.id))];

    /// <summary>
    /// Find returns the first match, and both normal tabs have id 0, so only the ids of featured
    /// summons single out one tab.
    /// </summary>
    private static void Pick(UISummonWindow window, int pickup) =>
        CellsOf<UISummonWindowTab>(window).Find(tab => tab.pickupRotation.id == pickup)!.toggle.Submit();

    /// <summary>
    /// This replaces the whole inventory, so only the last ticket type given is held.
    /// </summary>
    private void Hold(ItemType ticket, int count) =>
        Store.items = [new() { itemDid = DataStore.GetItemDataItemType(ticket)!.Id, stackCount = count }];

    private static ClientPickupRotation Rotation(int type, int id, int did, int minutesLeft = 600, bool isCustom = false) => new()
    {
        drawType = type, id = id, did = did, isCustom = isCustom,
        endDate = new DateTimeOffset(now.AddMinutes(minutesLeft), TimeSpan.Zero).ToUnixTimeMilliseconds() + 500,
    };
}
