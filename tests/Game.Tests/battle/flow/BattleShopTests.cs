/*
 * Checks the offers, prices, refusals and refreshes of the battle shop during a run. Each test
 * starts from the fresh run that the base class builds, which is in its first round with 100 gold
 * and eight heroes. Tests usually draw offers with SelectSaleCharacters, then buy by index and
 * compare gold, offers or the refusal key. The first round has rules of its own, so tests of the
 * normal rules call IncreaseRound first.
 */
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class BattleShopTests : RunTests
{
    [Fact]
    public void The_battle_shop_offers_each_hero_only_once_in_the_first_round()
    {
        // Offers are drawn at random, so one draw without duplicates would prove little; twenty
        // draws make a repeated hero likely to show up.
        for (var i = 0; i < 20; i++) Assert.Equal(5, Run.SelectSaleCharacters(false).Select(hero => hero.characterId).Distinct().Count());
        Assert.Equal([0, 1, 2, 3, 4], Run.SaleCharacters.Select(sale => sale.order));
    }

    [Fact]
    public void The_battle_shop_offers_no_more_copies_of_a_hero_than_the_player_may_still_buy()
    {
        Run.IncreaseRound();
        // With 16 copies bought, a hero is used up. Heroes 2 to 8 are therefore gone, and hero 1
        // at 14 has 16 - 14 = 2 copies left, which gives exactly two offers instead of five.
        for (var id = 2; id <= 8; id++) Run.AddCharacterBuyCountInfo(id, 16);
        Run.AddCharacterBuyCountInfo(1, 14);
        Assert.Equal([1, 1], Run.SelectSaleCharacters(false).Select(hero => hero.characterId));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(200)]
    public void The_battle_shop_cannot_be_refreshed_when_no_hero_is_left_to_offer(int preset)
    {
        foreach (var member in ServerDataStore.Instance.battleSquad) member.presetId = preset;
        ClientLocalDataStore.Instance.LastSelectedPresetId = preset;
        Run.IncreaseRound();
        // The extra gold and the first assertion show that a refresh is possible at this point, so
        // only the used-up heroes can explain the later refusal.
        Run.ChangeBattleGold(100);
        Assert.True(Run.CanRefreshSaleCharacter());
        for (var id = 1; id <= 8; id++) Run.AddCharacterBuyCountInfo(id, 16);
        Assert.False(Run.CanRefreshSaleCharacter());
    }

    [Fact]
    public void A_purchase_that_the_battle_shop_refuses_costs_no_gold()
    {
        Run.SelectSaleCharacters(false);
        var first = Run.SaleCharacters[0].characterData.characterId;
        Assert.NotNull(Run.PurchaseCharacter(0, out _));
        Assert.Equal(StartGold - 3, Run.BattleGold);
        // An offer that is already purchased is refused with an empty text, unlike the refusals
        // below, which give a key.
        Assert.Null(Run.PurchaseCharacter(0, out var silent));
        Assert.Equal("", silent);

        Run.AddCharacterBuyCountInfo(Run.SaleCharacters[1].characterData.characterId, 16);
        Assert.Equal("CantBuyMore", Refusal(1));
        // ChangeBattleGold adds its argument, so this leaves exactly 2 gold, one less than the 3
        // that the first hero cost.
        Run.ChangeBattleGold(2 - Run.BattleGold);
        Assert.Equal("ErrorMessage_Not_Enough_Battle_Gold", Refusal(2));
        Assert.Equal(2, Run.BattleGold);
        Assert.Equal(first, Assert.Single(Run.BattleCharacters).characterData.characterId);
    }

    [Fact]
    public void A_sold_out_hero_does_not_prevent_buying_all_other_offers_at_once()
    {
        Run.SelectSaleCharacters(false);
        Run.AddCharacterBuyCountInfo(Run.SaleCharacters[0].characterData.characterId, 16);
        for (var i = 1; i < 5; i++)
        {
            // Offer 0 is sold out and gets skipped while others remain: the loop sees 1, 2, 3, 4.
            // After that NextOnSale falls back to 0 although it cannot be bought, and it returns
            // -1 only when every offer is purchased.
            Assert.Equal(i, Run.NextOnSale());
            Run.SaleCharacters[i].isPurchased = true;
        }

        Assert.Equal((0, false), (Run.NextOnSale(), Run.CanBuy(Run.SaleCharacters[0])));
        Run.SaleCharacters[0].isPurchased = true;
        Assert.Equal(-1, Run.NextOnSale());
    }

    [Fact]
    public void A_player_with_a_full_bench_can_buy_a_hero_only_if_the_board_has_a_free_place()
    {
        // Fourteen heroes fill the bench. The purchase still succeeds because the board is empty,
        // and the new hero shares slot 0 with the first one.
        for (var i = 0; i < 14; i++) AddHero(i % 8 + 1);
        Run.SelectSaleCharacters(false);
        var extra = Run.PurchaseCharacter(0, out _)!;
        Assert.Equal(0, extra.waitingPositionIndex);
        Assert.Equal("", Place(extra, 12)); // Of two heroes in the same slot, the newest one moves.
        // The hero just placed on cell 12 takes up the only squad slot, so now neither bench nor
        // board has room.
        Run.SetForceSquadCapacity(1);
        Assert.Equal("ErrorMessage_Not_Enough_WaitRoom_Capacity", Refusal(1));
    }

    [Fact]
    public void A_locked_battle_shop_keeps_its_offers_until_the_player_requests_a_refresh()
    {
        Run.IncreaseRound();
        Run.SelectSaleCharacters(false);
        var list = Run.SaleCharacters;
        Run.IsLockCharacterSale = true;
        // The argument true stands for the automatic refresh, which the lock blocks; false is the
        // player's request, which goes through despite the lock. It uses up a free refresh first
        // (gold stays at 100), and the next one costs 4.
        Run.RefreshSaleCharacters(true);
        Assert.Same(list, Run.SaleCharacters);
        Run.ChangeFreeRefreshCharacterCount(1);
        Run.RefreshSaleCharacters(false);
        Assert.NotSame(list, Run.SaleCharacters);
        Assert.Equal((StartGold, 0), (Run.BattleGold, Run.GetFreeRefreshCharacterCount()));
        Run.RefreshSaleCharacters(false);
        Assert.Equal(StartGold - 4, Run.BattleGold);
    }

    [Fact]
    public void A_tutorial_can_decide_which_heroes_the_battle_shop_offers_next()
    {
        Run.SetForceSaleCharacters([7, 7, 99, 3]);
        // The id 99 belongs to no hero of the squad and is dropped without a replacement. The
        // forced list serves one draw only; the next draw has five offers again.
        Assert.Equal([7, 7, 3], Run.SelectSaleCharacters(false).Select(hero => hero.characterId));
        Assert.Equal(5, Run.SelectSaleCharacters(false).Count);
    }

    [Fact]
    public void The_battle_shop_in_trial_mode_sells_no_heroes_and_refreshing_it_costs_no_gold()
    {
        BattleMapManager.Instance.SetSceneType(SceneType.TrialDungeon);
        Run.IncreaseRound();
        Assert.Empty(Run.SelectSaleCharacters(false));
        Run.RefreshSaleCharacters(false);
        Assert.Equal(StartGold, Run.BattleGold);
    }

    [Fact]
    public void Players_cannot_buy_shop_refreshes_or_squad_slots_in_the_first_round()
    {
        Run.SelectSaleCharacters(false);
        Run.RefreshSaleCharacters(false);
        Run.ExpandSquad();
        Assert.Equal(StartGold, Run.BattleGold);
    }

    /// <summary>
    /// Buys an offer that must be refused and returns the reason, so a purchase that succeeds fails
    /// the test here.
    /// </summary>
    private string Refusal(int index)
    {
        Assert.Null(Run.PurchaseCharacter(index, out var refusal));
        return refusal;
    }
}
