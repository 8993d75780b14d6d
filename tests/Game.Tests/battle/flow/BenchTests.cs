/*
 * Checks how heroes move between bench and board, how copies merge, and how selling works. Cells
 * are numbered row by row with four to a row, so cell / 4 is the row and cell % 4 the column, with
 * column 0 at the rear. Tests add heroes to the bench and then use Place, which obeys the rules of
 * the run, or PutOnGround, which skips them. A new run has three squad slots, and several tests
 * depend on that number.
 */
using Karvex.Battle;

namespace Karvex.Tests.Battle;

public class BenchTests : RunTests
{
    private const string SquadIsFull = "ErrorMessage_Exceed_Max_Squad_Count";

    [Fact]
    public void Automatic_placement_fills_the_rear_column_first_and_starts_in_its_middle()
    {
        // The capacity is raised so that the number of squad slots cannot limit the search for a
        // cell.
        Run.SetForceSquadCapacity(28);
        var cells = new List<int>();
        for (var i = 0; i < 9; i++)
        {
            var hero = AddHero(i % 8 + 1);
            hero.isFixedType = true; // Occupies a cell, but no place in the squad.
            // The cell is requested before the hero is placed, so each answer depends on the
            // heroes placed in earlier passes.
            cells.Add(Run.GetAutoPlaceableBattleGroundIndex(i % 8 + 1));
            Place(hero, cells[^1]);
        }

        // The first seven cells are column 0, from the middle row 3 outwards: rows 3, 4, 2, 5, 1,
        // 6, 0. Cells 13 and 17 then start column 1 in the same order.
        Assert.Equal([12, 16, 8, 20, 4, 24, 0, 13, 17], cells);
    }

    [Fact]
    public void A_full_squad_accepts_another_hero_only_in_exchange_for_one_on_the_board()
    {
        var heroes = Enumerable.Range(1, 5).Select(id => AddHero(id)).ToList();
        for (var i = 0; i < 3; i++) Assert.Equal("", Place(heroes[i], i));
        Assert.Equal(-1, Run.GetAutoPlaceableBattleGroundIndex(4));
        Assert.Equal(SquadIsFull, Place(heroes[3], 3));
        // Placing hero 4 on an occupied cell is a swap: hero 1 leaves cell 0 and gets bench slot
        // 3, which hero 4 has just left. The squad stays at three.
        Assert.Equal("", Place(heroes[3], 0));
        Assert.Equal((BattleCharacterPlace.WaitingRoom, 3, -1), (heroes[0].place, heroes[0].waitingPositionIndex, heroes[0].groundPositionIndex));
        Assert.Equal(3, Run.GetBattleFieldCharacterCount());
    }

    [Fact]
    public void A_hero_can_also_be_selected_by_clicking_its_head_if_the_cell_behind_is_free()
    {
        var heroes = new[] { AddHero(1), AddHero(2), AddHero(3), AddHero(4) };
        Place(heroes[0], 4);
        Place(heroes[1], 8);
        // A head covers the cell one row further, at index + 4. Cell 8 is also where the head of
        // the hero on cell 4 appears, but the hero standing there wins; cell 12 is free and
        // therefore selects the hero on cell 8.
        Assert.Equal([null, heroes[0], heroes[1], heroes[1], null], new[] { 0, 4, 8, 12, 16 }.Select(Run.FindSeenOnGround));
        // On the bench a head covers the slot two places lower, so the heroes in slots 2 and 3 are
        // also found at the free slots 0 and 1.
        Assert.Equal([heroes[2], heroes[3], heroes[2], heroes[3], null], new[] { 0, 1, 2, 3, 4 }.Select(Run.FindSeenOnBench));
    }

    [Fact]
    public void Merging_heroes_frees_a_squad_slot_for_heroes_on_the_bench()
    {
        var heroes = new[] { AddHero(1), AddHero(1), AddHero(2), AddHero(3) };
        for (var i = 0; i < 3; i++) Place(heroes[i], i);
        Assert.False(Run.IsPlaceLeftForBench());
        Run.AutoUpgradeCharacter();
        Assert.True(Run.IsPlaceLeftForBench());
        Place(heroes[3], 5);
        // A slot is free again, but the bench is empty now, so there is nobody to place.
        Run.SetForceSquadCapacity(4);
        Assert.False(Run.IsPlaceLeftForBench());
    }

    [Fact]
    public void Enlarging_the_squad_is_suggested_only_if_a_hero_on_the_bench_could_fill_the_new_slot()
    {
        Run.Failed = true;
        for (var grade = 1; grade <= 4; grade++)
        {
            Assert.False(Run.CanMakeRoomForBench());
            var copy = AddHero(1, grade);
            // Copies of different grades cannot merge, so the first three fill the squad and the
            // copy of grade 4 stays on the bench. That copy of a hero already on the board brings
            // no suggestion; hero 2 does.
            if (grade <= 3) Place(copy, grade);
        }

        Assert.False(Run.CanMakeRoomForBench());
        AddHero(2);
        Assert.True(Run.CanMakeRoomForBench());
    }

    [Fact]
    public void Two_copies_of_a_hero_merge_into_one_copy_of_the_next_grade()
    {
        var (kept, used) = (AddHero(1, 2), AddHero(1, 2));
        kept.eternalChangeStatusInfos.Add(new() { statValue = 1 });
        used.eternalChangeStatusInfos.Add(new() { statValue = 2 });
        Place(kept, 5);
        // Dropping a hero on the cell of an equal copy merges the two instead of swapping them.
        // The one on the board survives, and its bonus becomes 1 + 2 = 3 in a single entry.
        Assert.True(Run.ChangeWaitingToBattleGround(used.waitingPositionIndex, 5, out var isUpgraded, out var removed, out _));
        Assert.Equal((true, used.uid, 3), (isUpgraded, removed, kept.Grade));
        Assert.Equal([kept], Run.BattleCharacters);
        // A hero of grade g counts as 2^(g-1) bought copies: two heroes of grade 2 are 2 + 2
        // copies, the same as one of grade 3, so merging leaves the count unchanged.
        Assert.Equal(4, Run.GetCharacterBuyCountInfo()[1]);
        Assert.Equal(3, Assert.Single(kept.eternalChangeStatusInfos).statValue);
    }

    [Fact]
    public void Items_that_no_longer_fit_after_heroes_merge_are_unequipped_and_reported()
    {
        var leftOver = new List<BattleItem>();
        Run.onItemReturned = leftOver.Add;
        var (kept, used) = (AddHero(1), AddHero(1));
        foreach (var hero in new[] { kept, used }) hero.equipItems.Add(new(hero.uid + 100, null) { ownerId = hero.uid });
        var left = used.equipItems[0];
        Run.UpgradeCharacter(kept, used);
        // The surviving hero keeps its own item. The item of the used-up hero is reported through
        // the callback and has no owner any more, which an ownerId of 0 expresses.
        Assert.Equal([left], leftOver);
        Assert.Equal((0, 1), (left.ownerId, kept.equipItems.Count));
    }

    [Theory]
    [InlineData(1, 1, false, true)]
    [InlineData(1, 2, false, false)]
    [InlineData(5, 5, false, false)]
    [InlineData(1, 1, true, false)]
    public void Copies_of_a_hero_merge_only_if_their_grades_are_equal_and_below_the_maximum(int grade, int otherGrade, bool isFixed, bool canMerge)
    {
        var (one, other) = (AddHero(1, grade), AddHero(1, otherGrade));
        one.isFixedType = isFixed;
        // The check of a pair, the automatic promotion and the list of mergeable heroes must
        // agree. Grade 5 is the maximum, and a fixed hero does not merge even with an equal copy.
        Assert.Equal(canMerge, Run.IsUpgradableCharacter(one, other));
        Assert.Equal(canMerge, Run.GetAutoPromotion() != null);
        Assert.Equal(canMerge ? 2 : 0, Run.GetUpgradableCharacters().Count);
        Assert.False(Run.IsUpgradableCharacter(one, AddHero(2, grade)));
    }

    [Fact]
    public void Automatic_merging_uses_up_the_heroes_on_the_bench_first()
    {
        var heroes = Enumerable.Range(0, 4).Select(_ => AddHero(1)).ToList();
        PutOnGround(heroes[0], 4);
        PutOnGround(heroes[1], 8);
        var used = new List<int>();
        while (Run.AutoUpgradeCharacter() is { } merge) used.Add(merge.start.uid);
        // Both bench heroes merge into the two on the board, which raises each of those to grade
        // 2. Only then do these merge with each other: four copies of grade 1 make one hero of
        // grade 3.
        Assert.Equal([heroes[3].uid, heroes[2].uid, heroes[1].uid], used);
        Assert.Equal(heroes[0], Assert.Single(Run.BattleCharacters));
        Assert.Equal((3, BattleCharacterPlace.BattleGround), (heroes[0].Grade, heroes[0].place));
    }

    [Fact]
    public void Automatic_merging_keeps_the_copy_that_stands_in_front()
    {
        var (behind, other, inFront) = (AddHero(1), AddHero(1), AddHero(1, 2));
        PutOnGround(behind, 0);
        PutOnGround(other, 4);
        PutOnGround(inFront, 2);
        while (Run.AutoUpgradeCharacter() != null) { }
        // The two rear copies first make a hero of grade 2, which then merges into the one on cell
        // 2. That hero was added last, so position decides here and not age.
        Assert.Equal(inFront, Assert.Single(Run.BattleCharacters));
        Assert.Equal((3, 2), (inFront.Grade, inFront.groundPositionIndex));
    }

    [Fact]
    public void A_hero_cannot_return_to_a_full_bench_even_to_merge_with_a_copy_there()
    {
        var onGround = AddHero(1);
        Place(onGround, 0);
        // The first of these is hero 1 at grade 1 in slot 0, a matching partner for the hero on
        // the board, yet the move is refused and nobody is merged.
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
    public void Selling_a_hero_refunds_half_the_price_and_returns_its_copies_to_the_shop(int grade, int price)
    {
        var hero = AddHero(1, grade);
        Run.SellWaitingCharacter(hero.waitingPositionIndex);
        Assert.Empty(Run.BattleCharacters);
        // One copy costs 3 gold, so grade g refunds 3 * 2^(g-1) / 2, rounded down: 3 / 2 = 1 for
        // grade 1 and 48 / 2 = 24 for grade 5.
        Assert.Equal((StartGold + price, 0), (Run.BattleGold, Run.GetCharacterBuyCountInfo()[1]));
    }

    [Fact]
    public void A_hero_is_isolated_if_none_of_the_eight_surrounding_cells_is_occupied()
    {
        int[] cells = [0, 5, 3, 8, 15];
        var heroes = cells.Select((cell, i) =>
        {
            var hero = AddHero(i + 1);
            PutOnGround(hero, cell);
            return hero;
        }).ToList();
        // The indices of cells 3 and 8 differ like those of diagonal neighbours, but cell 3 ends the first row and cell 8 begins the third.
        Assert.Equal([heroes[2].uid, heroes[4].uid], Run.GetBattleCharactersNoAroundCharacterIds());
    }

    /// <summary>
    /// Writes the position directly and skips the checks for capacity and merging, so a test can
    /// put more than three heroes on the board. The index that does not apply must be -1.
    /// </summary>
    private static void PutOnGround(BattleCharacterData hero, int cell) =>
        (hero.place, hero.waitingPositionIndex, hero.groundPositionIndex) = (BattleCharacterPlace.BattleGround, -1, cell);
}
