/*
 * Checks the rules of the board: which cells a range covers, who may occupy or reserve a cell, and
 * which enemy or landing cell a search returns. The constructor puts the shared `BattleMapManager`
 * into battle and then initialises its cell data, since cells can be freed only in that state.
 * Tests add units, claim cells by hand and query the board directly, without advancing time. Valid
 * cells run from 0,0 to 13,6.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Tests.Battle;

/// <summary>Checks cells, attack ranges and target searches. The grid lies in the centre of the world, and its cells are one unit wide.</summary>
public class BoardTests
{
    private readonly Skirmish skirmish = new();

    public BoardTests()
    {
        Board.SetForceBattleState(BattleState.Battle);
        Board.InitNodeBattleInfos();
    }

    private static BattleMapManager Board => Skirmish.Board;

    /// <summary>
    /// A cross covers the cells within `range` steps, counted along columns and rows, without its
    /// centre: range 2 around 5,3 gives 12 cells. A square has sides of `range` cells, includes its
    /// centre and begins `range / 2` cells before it, so range 2 around 5,3 covers columns 4 to 5
    /// and rows 2 to 3. Cells outside the board are dropped, the order is by column and then by
    /// row, and a range of zero or less or an unknown type gives nothing.
    /// </summary>
    [Theory]
    [InlineData(AttackRangeType.Cross, 0, 0, 1, "0,1 1,0")]
    [InlineData(AttackRangeType.Cross, 13, 6, 1, "12,6 13,5")]
    [InlineData(AttackRangeType.Cross, 5, 3, 2, "3,3 4,2 4,3 4,4 5,1 5,2 5,4 5,5 6,2 6,3 6,4 7,3")]
    [InlineData(AttackRangeType.Cross, 5, 3, 0, "")]
    [InlineData(AttackRangeType.Square, 5, 3, 1, "5,3")]
    [InlineData(AttackRangeType.Square, 5, 3, 2, "4,2 4,3 5,2 5,3")]
    [InlineData(AttackRangeType.Square, 0, 0, 3, "0,0 0,1 1,0 1,1")]
    [InlineData(AttackRangeType.Square, 5, 3, -1, "")]
    [InlineData((AttackRangeType)0, 5, 3, 2, "")]
    public void Each_attack_range_contains_the_expected_cells_in_a_fixed_order(AttackRangeType type, int x, int z, int range, string expected)
    {
        var cells = Board.GetAttackRangeBattleInfos(Node(x, z), type, range);
        Assert.Equal(expected, string.Join(' ', cells.Select(cell => $"{cell.node.X},{cell.node.Z}")));
        // Both methods must return the same cells in the same order.
        Assert.Equal(cells.Select(cell => cell.node), Board.GetAdjacentMovableNodes(type, Node(x, z), range));
    }

    [Fact]
    public void Only_one_unit_can_occupy_a_board_cell()
    {
        var (a, b) = (AddUnit(1, TeamType.Blue, 2, 2), AddUnit(2, TeamType.Blue, 3, 2));
        Assert.True(Board.SetOccupyNode(5, 5, a, true));
        // A second claim fails even for the unit that already holds the cell, and a cell outside
        // the board is refused without an exception. The failed claims leave `LastOccupiedNodePos`
        // unchanged.
        Assert.False(Board.SetOccupyNode(5, 5, a, true));
        Assert.False(Board.SetOccupyNode(5, 5, b, true));
        Assert.False(Board.SetOccupyNode(14, 0, b, true));
        Assert.Equal(new GridPos(5, 5), a.LastOccupiedNodePos);
        Assert.True(Board.IsOccupiedNode(5, 5, a));
    }

    [Fact]
    public void A_unit_can_free_its_board_cell_only_during_a_fight()
    {
        var a = AddUnit(1, TeamType.Blue, 2, 2);
        Board.SetOccupyNode(5, 5, a, true);
        Board.SetForceBattleState(BattleState.Ready);
        Assert.False(Board.SetOccupyNode(5, 5, a, false));
        Assert.Same(a, Board.GetNodeBattleInfo(5, 5)!.occupied);
    }

    [Fact]
    public void A_unit_that_survived_a_round_does_not_free_its_old_cell_under_another_unit()
    {
        var (a, b) = (AddUnit(1, TeamType.Blue, 2, 2), AddUnit(2, TeamType.Blue, 3, 3));
        Board.SetOccupyNode(5, 5, a, true);
        Board.InitNodeBattleInfos();
        Board.SetOccupyNode(5, 5, b, true);
        // Moving on releases the unit's previous cell. If this didn't check who holds 5,5 now, the
        // cell would become walkable while `b` stands on it.
        Board.SetOccupyNode(6, 5, a, true);
        Assert.False(Node(5, 5).IsWalkable);
    }

    [Fact]
    public void A_moving_unit_reserves_only_its_next_cell_and_keeps_other_units_out_of_it()
    {
        var (a, b) = (AddUnit(1, TeamType.Blue, 2, 2), AddUnit(2, TeamType.Blue, 3, 3));
        Board.SetOccupyNextSegmentNode(Node(5, 5), a, true);
        // The second reservation replaces the first, so 5,5 is open again. A reserved cell counts
        // as occupied for others but not for the unit that reserved it, whereas a cell that is
        // really occupied counts for its own unit too.
        Board.SetOccupyNextSegmentNode(Node(5, 6), a, true);

        Assert.False(Board.IsOccupiedNode(5, 5, b));
        Assert.True(Board.IsOccupiedNode(5, 6, b));
        Assert.False(Board.IsOccupiedNode(5, 6, a));
    }

    [Fact]
    public void A_position_outside_the_board_has_no_cell_but_the_nearest_cell_can_be_found()
    {
        // The 14 columns are centred on zero, so the left edge lies at x = -7 and -7.1 is just
        // outside. Row 3 is the middle of 7 rows, which is why z = 0 leads to it.
        Assert.Null(Board.GetMyNode(new(-7.1f, 0, 0)));
        Assert.Equal(Node(0, 3), Board.GetClosestNode(new(-9, 0, 0)));
        Assert.Null(Board.GetNodeBattleInfo(14, 0));
        Assert.Null(Board.GetNodeBattleInfo(0, 7));
    }

    [Fact]
    public void A_unit_attacks_the_enemy_added_last_if_several_are_equally_near()
    {
        var seeker = AddUnit(1, TeamType.Blue, 5, 3);
        AddUnit(9, TeamType.Red, 2, 3);
        var later = AddUnit(9, TeamType.Red, 8, 3);
        // Both enemies are three cells away. The returned place is the cell from which to attack,
        // 7,3, not the cell of the enemy.
        Assert.Same(later, Board.FindClosestAttackTarget(seeker, [], out var place));
        Assert.Equal(Node(7, 3), place);

        // The listed positions are the cells within three steps of the later enemy. With them, the
        // search must no longer choose that enemy.
        Assert.NotSame(later, Board.FindClosestAttackTarget(seeker,
            [.. Board.GetAttackRangeBattleInfos(Node(8, 3), AttackRangeType.Cross, 3).Select(cell => cell.pos)], out _));
    }

    [Fact]
    public void A_stealthy_unit_is_attacked_only_if_there_is_no_other_target()
    {
        var seeker = AddUnit(1, TeamType.Blue, 5, 3);
        var hidden = AddUnit(9, TeamType.Red, 7, 3);
        hidden.SetStatusValue(CharacterStatusType.Stealth, 1);
        Assert.Same(hidden, Board.FindClosestAttackTarget(seeker, [], out _));
        // The visible enemy is seven cells away and the stealthy one only two, so visibility
        // outweighs distance.
        var seen = AddUnit(9, TeamType.Red, 12, 3);
        Assert.Same(seen, Board.FindClosestAttackTarget(seeker, [], out _));
    }

    [Fact]
    public void Teleport_skills_find_a_free_cell_near_an_enemy_or_away_from_all_enemies()
    {
        var blue = AddUnit(1, TeamType.Blue, 5, 3);
        var red = AddUnit(9, TeamType.Red, 13, 3);
        Assert.Equal(Node(12, 3), Board.GetTeleportRearNode(blue)!.node);
        Assert.Equal(Node(0, 3), Board.GetTeleportRearNode(red)!.node);
        // The result lies exactly as many steps from the enemy at 13,3 as requested: 13,6 is 0 + 3
        // steps away, and 9,6 is 4 + 3.
        Assert.Equal(Node(13, 6), Board.GetTeleportNodeNoEnemyAround(blue, 3)!.node);
        Assert.Equal(Node(9, 6), Board.GetTeleportNodeNoEnemyAround(blue, 7)!.node);
        Assert.Equal(Node(12, 3), Board.GetDistanceAttackNode(blue, out var target, BattleDistanceType.Closest)!.node);
        Assert.Same(red, target);

        // The unit can stay in its own cell, but it can't enter the cell of another unit.
        Board.SetOccupyNode(12, 3, blue, true);
        Assert.Equal(Node(12, 3), Board.GetDistanceAttackNode(blue, out _, BattleDistanceType.Closest)!.node);
        var other = AddUnit(1, TeamType.Blue, 5, 4);
        // With 12,3 taken, the result is another neighbour of the enemy's cell. It isn't the one
        // nearest to the caller, since 13,4 would be closer to 5,4.
        Assert.Equal(Node(13, 2), Board.GetDistanceAttackNode(other, out _, BattleDistanceType.Closest)!.node);

        var near = AddUnit(9, TeamType.Red, 8, 3);
        Board.GetDistanceAttackNode(other, out target, BattleDistanceType.Closest);
        Assert.Same(near, target);
        Board.GetDistanceAttackNode(other, out target, BattleDistanceType.Farthest);
        Assert.Same(red, target);
    }

    private static GridNode Node(int x, int z) => World.Current.Scenes.FindComponent<PathGrid>()!.NodeAt(x, z)!;

    /// <summary>
    /// Forces the idle state so that units start alike in each test, whatever state the board is in
    /// when they are added.
    /// </summary>
    private BattlePlayer AddUnit(int characterId, TeamType team, int x, int z)
    {
        var unit = skirmish.Add(characterId, team, x, z);
        unit.ChangeState(IdleState.Instance, isChangeForce: true);
        return unit;
    }
}
