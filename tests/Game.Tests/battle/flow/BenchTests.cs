using Karvex.Battle;

namespace Karvex.Tests.Battle;

public class BenchTests : RunTests
{
    private const string SquadIsFull = "ErrorMessage_Exceed_Max_Squad_Count";

    [Fact]
    public void Heroes_are_placed_automatically_from_the_middle_of_the_rear_column()
    {
        Run.SetForceSquadCapacity(28);
        var cells = new List<int>();
        for (var i = 0; i < 9; i++)
        {
            var hero = AddHero(i % 8 + 1);
            hero.isFixedType = true; // Occupies a cell, but no place in the squad.
            cells.Add(Run.GetAutoPlaceableBattleGroundIndex(i % 8 + 1));
            Place(hero, cells[^1]);
        }

        Assert.Equal([12, 16, 8, 20, 4, 24, 0, 13, 17], cells);
    }

    [Fact]
    public void A_full_squad_accepts_a_hero_only_in_exchange_for_another()
    {
        var heroes = Enumerable.Range(1, 5).Select(id => AddHero(id)).ToList();
        for (var i = 0; i < 3; i++) Assert.Equal("", Place(heroes[i], i));
        Assert.Equal(-1, Run.GetAutoPlaceableBattleGroundIndex(4));
        Assert.Equal(SquadIsFull, Place(heroes[3], 3));
        Assert.Equal("", Place(heroes[3], 0));
        Assert.Equal((BattleCharacterPlace.WaitingRoom, 3, -1), (heroes[0].place, heroes[0].waitingPositionIndex, heroes[0].groundPositionIndex));
        Assert.Equal(3, Run.GetBattleFieldCharacterCount());
    }

    [Fact]
    public void A_hero_can_be_touched_by_the_hat_if_the_cell_behind_is_free()
    {
        var heroes = new[] { AddHero(1), AddHero(2), AddHero(3), AddHero(4) };
        Place(heroes[0], 4);
        Place(heroes[1], 8);
        Assert.Equal([null, heroes[0], heroes[1], heroes[1], null], new[] { 0, 4, 8, 12, 16 }.Select(Run.FindSeenOnGround));
        Assert.Equal([heroes[2], heroes[3], heroes[2], heroes[3], null], new[] { 0, 1, 2, 3, 4 }.Select(Run.FindSeenOnBench));
    }

    [Fact]
    public void A_merge_frees_a_squad_place_for_heroes_on_the_bench()
    {
        var heroes = new[] { AddHero(1), AddHero(1), AddHero(2), AddHero(3) };
        for (var i = 0; i < 3; i++) Place(heroes[i], i);
        Assert.False(Run.IsPlaceLeftForBench());
        Run.AutoUpgradeCharacter();
        Assert.True(Run.IsPlaceLeftForBench());
        Place(heroes[3], 5);
        Run.SetForceSquadCapacity(4);
        Assert.False(Run.IsPlaceLeftForBench());
    }

    [Fact]
    public void A_larger_squad_is_suggested_only_if_a_waiting_hero_may_be_placed()
    {
        Run.Failed = true;
        for (var grade = 1; grade <= 4; grade++)
        {
            Assert.False(Run.CanMakeRoomForBench());
            var copy = AddHero(1, grade);
            if (grade <= 3) Place(copy, grade);
        }

        Assert.False(Run.CanMakeRoomForBench());
        AddHero(2);
        Assert.True(Run.CanMakeRoomForBench());
    }

    [Fact]
    public void Two_copies_of_the_same_grade_merge_into_one_of_the_next()
    {
        var (kept, used) = (AddHero(1, 2), AddHero(1, 2));
        kept.eternalChangeStatusInfos.Add(new() { statValue = 1 });
        used.eternalChangeStatusInfos.Add(new() { statValue = 2 });
        Place(kept, 5);
        Assert.True(Run.ChangeWaitingToBattleGround(used.waitingPositionIndex, 5, out var isUpgraded, out var removed, out _));
        Assert.Equal((true, used.uid, 3), (isUpgraded, removed, kept.Grade));
        Assert.Equal([kept], Run.BattleCharacters);
        Assert.Equal(4, Run.GetCharacterBuyCountInfo()[1]);
        Assert.Equal(3, Assert.Single(kept.eternalChangeStatusInfos).statValue);
    }

    [Fact]
    public void A_merge_reports_items_that_the_remaining_hero_cannot_carry()
    {
        var leftOver = new List<BattleItem>();
        Run.onLeftOver = leftOver.Add;
        var (kept, used) = (AddHero(1), AddHero(1));
        foreach (var hero in new[] { kept, used }) hero.equipItems.Add(new(hero.uid + 100, null) { ownerId = hero.uid });
        var left = used.equipItems[0];
        Run.UpgradeCharacter(kept, used);
        Assert.Equal([left], leftOver);
        Assert.Equal((0, 1), (left.ownerId, kept.equipItems.Count));
    }

    [Theory]
    [InlineData(1, 1, false, true)]
    [InlineData(1, 2, false, false)]
    [InlineData(5, 5, false, false)]
    [InlineData(1, 1, true, false)]
    public void Only_equal_copies_below_the_top_grade_can_merge(int grade, int otherGrade, bool isFixed, bool canMerge)
    {
        var (one, other) = (AddHero(1, grade), AddHero(1, otherGrade));
        one.isFixedType = isFixed;
        Assert.Equal(canMerge, Run.IsUpgradableCharacter(one, other));
        Assert.Equal(canMerge, Run.GetAutoPromotion() != null);
        Assert.Equal(canMerge ? 2 : 0, Run.GetUpgradableCharacters().Count);
        Assert.False(Run.IsUpgradableCharacter(one, AddHero(2, grade)));
    }

    [Fact]
    public void Automatic_merging_uses_up_the_bench_first_and_keeps_the_hero_placed_longest()
    {
        var heroes = Enumerable.Range(0, 4).Select(_ => AddHero(1)).ToList();
        PutOnGround(heroes[0], 4);
        PutOnGround(heroes[1], 8);
        var used = new List<int>();
        while (Run.AutoUpgradeCharacter() is { } merge) used.Add(merge.start.uid);
        Assert.Equal([heroes[3].uid, heroes[2].uid, heroes[1].uid], used);
        Assert.Equal(heroes[0], Assert.Single(Run.BattleCharacters));
        Assert.Equal((3, BattleCharacterPlace.BattleGround), (heroes[0].Grade, heroes[0].place));
    }

    [Fact]
    public void Automatic_merging_keeps_a_hero_that_the_player_placed_in_front()
    {
        var (behind, other, inFront) = (AddHero(1), AddHero(1), AddHero(1, 2));
        PutOnGround(behind, 0);
        PutOnGround(other, 4);
        PutOnGround(inFront, 2);
        while (Run.AutoUpgradeCharacter() != null) { }
        Assert.Equal(inFront, Assert.Single(Run.BattleCharacters));
        Assert.Equal((3, 2), (inFront.Grade, inFront.groundPositionIndex));
    }

    [Fact]
    public void A_full_bench_takes_no_hero_back_not_even_to_merge()
    {
        var onGround = AddHero(1);
        Place(onGround, 0);
        for (var i = 0; i < 14; i++) AddHero(i % 8 + 1);
        Assert.False(Run.ChangeGroundToWaiting(0, 0, out _, out var refusal));
        Assert.Equal((SquadIsFull, 15), (refusal, Run.BattleCharacters.Count));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    [InlineData(3, 6)]
    [InlineData(4, 12)]
    [InlineData(5, 24)]
    public void A_sold_hero_refunds_half_the_price_and_frees_its_copies(int grade, int price)
    {
        var hero = AddHero(1, grade);
        Run.SellWaitingCharacter(hero.waitingPositionIndex);
        Assert.Empty(Run.BattleCharacters);
        Assert.Equal((StartGold + price, 0), (Run.BattleGold, Run.GetCharacterBuyCountInfo()[1]));
    }

    [Fact]
    public void Heroes_with_no_neighbour_on_the_eight_cells_around_are_found()
    {
        int[] cells = [0, 5, 3, 8, 15];
        var heroes = cells.Select((cell, i) =>
        {
            var hero = AddHero(i + 1);
            PutOnGround(hero, cell);
            return hero;
        }).ToList();
        // Cells 3 and 8 have indices like those of diagonal neighbours, but 3 ends its row and 8 begins the next but one.
        Assert.Equal([heroes[2].uid, heroes[4].uid], Run.GetBattleCharactersNoAroundCharacterIds());
    }

    private static void PutOnGround(BattleCharacterData hero, int cell) =>
        (hero.place, hero.waitingPositionIndex, hero.groundPositionIndex) = (BattleCharacterPlace.BattleGround, -1, cell);
}
