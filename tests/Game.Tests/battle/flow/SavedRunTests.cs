/*
 * Checks that a run survives saving and loading, and that squad slots, grade tickets and random
 * upgrades change it as expected. The main test builds a run with heroes, items, offers and
 * counters, writes it to JSON, loads it into a second BattleData and compares the two. The other
 * tests are independent of it and act on the fresh run from the base class.
 */
using System.Runtime.CompilerServices;
using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class SavedRunTests : RunTests
{
    [Fact]
    public void A_saved_battle_run_is_unchanged_after_loading()
    {
        var (first, second) = (AddHero(1, 2), AddHero(2));
        Place(second, 6);
        // Three items are added but only two are worn, so the save also contains an item without
        // an owner.
        foreach (var row in ClientDataStore.Instance.GetBattleEquipmentGrade(2).Take(3)) Run.AddBattleItem(row.Id);
        Wear(first, Run.Items[0]);
        Wear(second, Run.Items[1]);
        Run.IncreaseRound();
        // Failing round 2 makes the run a second try at the same round; the assertions after
        // loading expect round 2, two lives and IsTryingAgain.
        Run.FailProcess();
        Run.ChangeFreeRefreshCharacterCount(3);
        Run.ChangeRouletteCount(5);
        Run.SelectSaleCharacters(false);
        Run.SetBattleItemShopItems(ClientDataStore.Instance.GetBattleEquipmentGrade(0).ConvertAll(static row => new ShopBattleItem { battleItem = row }));
        // Buying one offer makes the list contain both sold and unsold items, so a lost sold flag
        // would be noticed.
        Run.BuyShopBattleItem(Run.ShopSelectedBattleItems[3].battleItem.Id);
        // The accessor returns a reference to the private field, so the assignment changes the run
        // itself. It finds the field by its name as text: renaming the field compiles but makes
        // this call throw.
        IsNextRefreshFree(Run) = true;
        // After a restart, ids start at 1 again. In this order, each hero therefore gets the old id of the other.
        Run.BattleCharacters.Reverse();
        BattleIdIssuer.Instance.ClearAll();
        var text = GeneralJson.Write(Run.ToStored());

        var later = new BattleData();
        later.LoadSaveData(GeneralJson.Read<StoredBattleData>(text));
        Assert.Equal((Run.BattleGold, 2, 2, true), (later.BattleGold, later.GetCurrentRound(), later.GameLifeCount, later.IsTryingAgain));
        Assert.Equal(Run.SaleCharacters.Select(sale => sale.characterData.characterId),
            later.SaleCharacters.Select(sale => sale.characterData.characterId));
        // The reversed order must survive: hero 2 on cell 6 comes first, then hero 1 with grade 2
        // in bench slot 0. An index of -1 means that the hero is not in that place.
        Assert.Equal([(2, 1, -1, 6), (1, 2, 0, -1)], later.BattleCharacters.Select(
            hero => (hero.characterData.characterId, hero.Grade, hero.waitingPositionIndex, hero.groundPositionIndex)));
        // Compare the items hero by hero, because heroes get new ids when a run is loaded.
        Assert.Equal(
            Run.BattleCharacters.Select(hero => hero.equipItems.Single().itemData!.Id),
            later.BattleCharacters.Select(hero => hero.equipItems.Single().itemData!.Id));
        Assert.All(later.BattleCharacters, hero => Assert.Equal(hero.uid, hero.equipItems[0].ownerId));
        Assert.Equal(0, later.Items[2].ownerId);
        Assert.Equal(Run.ShopSelectedBattleItems.Select(static offer => (offer.battleItem.Id, offer.sold)),
            later.ShopSelectedBattleItems.Select(static offer => (offer.battleItem.Id, offer.sold)));
        Assert.Equal(0, later.GetRefreshCharacterGoldCost());
        Assert.Equal((3, Run.GetPlayRouletteCount()), (later.GetFreeRefreshCharacterCount(), later.GetPlayRouletteCount()));
        // Only the lengths are compared, because the ids in the two texts can differ after
        // loading.
        Assert.Equal(text.Length, GeneralJson.Write(later.ToStored()).Length);
        later.IncreaseRound();
        Assert.False(later.IsTryingAgain);
    }

    [Theory]
    [InlineData(3, 5)]
    [InlineData(7, 25)]
    public void Each_additional_squad_slot_costs_more_gold(int capacity, int cost)
    {
        // Squad slots cannot be bought in the first round, so the run has to leave it first.
        Run.IncreaseRound();
        Run.SetForceSquadCapacity(capacity);
        // The stage shop sells the slot for half the normal cost, rounded down: 5 / 2 = 2 and 25 /
        // 2 = 12. The row's own Gold of 1 does not decide the price.
        Assert.Equal(cost / 2, Run.PriceInStageShop(new() { ProductType = nameof(StageShopProductType.ExpandSquadCapacity), Gold = 1 }));
        Run.ExpandSquad();
        Assert.Equal((capacity + 1, StartGold - cost), (Run.SquadCapacity, Run.BattleGold));
    }

    [Fact]
    public void The_2x_stage_mode_allows_more_than_eight_heroes_in_the_squad()
    {
        Run.IncreaseRound();
        Run.SetForceSquadCapacity(8);
        // Nothing happens at the limit of eight. The same call works after the mode changes with
        // the same gold, so the limit and not the price stopped it.
        Run.ExpandSquad();
        Assert.Equal(8, Run.SquadCapacity);
        Run.SetTwoXMode();
        Run.ExpandSquad();
        Assert.Equal((9, StageBattleMode.TwoXMode), (Run.SquadCapacity, Run.BattleMode));
    }

    [Fact]
    public void A_grade_ticket_upgrades_only_heroes_of_the_matching_grade()
    {
        AddTicketForGrade1();
        var (other, fitting) = (AddHero(1, 2), AddHero(2));
        // A hero of grade 2 does not match, so nothing changes and the ticket stays in Items for
        // the second attempt.
        Run.ItemOverCharacter(Run.Items[0].uid, other);
        Assert.Equal(2, other.Grade);
        Run.ItemOverCharacter(Run.Items[0].uid, fitting);
        Assert.Equal(2, fitting.Grade);
        Assert.Empty(Run.Items);
    }

    [Fact]
    public void Upgrading_a_hero_with_a_grade_ticket_counts_as_buying_another_copy()
    {
        AddTicketForGrade1();
        Run.ItemOverCharacter(Run.Items[0].uid, AddHero(2));
        // Adding the hero counts as one copy and the ticket as another, which matches the two
        // copies that a hero of grade 2 stands for.
        Assert.Equal(2, Run.GetCharacterBuyCountInfo()[2]);
    }

    [Fact]
    public void The_random_upgrade_from_the_stage_shop_raises_one_hero_by_one_grade()
    {
        var heroes = new[] { AddHero(1, 2), AddHero(2) };
        var raised = Run.RandomIncreaseCharacterGrade();
        Assert.Equal(heroes.Select(hero => (hero == heroes[0] ? 2 : 1) + (hero.uid == raised ? 1 : 0)), heroes.Select(static hero => hero.Grade));
        // Without this check, an id that belongs to neither hero would let the comparison above
        // pass with no grade raised.
        Assert.Contains(heroes, hero => hero.uid == raised);
    }

    private void AddTicketForGrade1() => Run.AddBattleItem(
        ClientDataStore.Instance.GetBattleItems().First(row => row is { EItemType: BattleItemType.GradeTicket, CharacterGrade: 1 }).Id);

    /// <summary>
    /// Sets both sides of the link, the hero's list and the item's ownerId, which must agree.
    /// </summary>
    private static void Wear(BattleCharacterData hero, BattleItem item)
    {
        hero.equipItems.Add(item);
        item.ownerId = hero.uid;
    }

    /// <summary>Whether the next refresh of the sale list is free. An artifact grants this at random.</summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "isNextFreshFree")]
    private static extern ref bool IsNextRefreshFree(BattleData run);
}
