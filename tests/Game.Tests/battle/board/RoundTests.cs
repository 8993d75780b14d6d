/*
 * Checks how a round starts, ends and keeps its books: victory and defeat, moves between bench and
 * board, synergies, duplicates, kills and damage. Each test places units through `Skirmish`,
 * usually calls `StartBattle`, and then triggers deaths or board methods directly. The constructor
 * connects the board's end callbacks to `ends`, which records which result was reported and how
 * often.
 */
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Tests.Battle;

public class RoundTests
{
    private readonly Skirmish skirmish = new();
    private string ends = "";

    public RoundTests()
    {
        Board.OnClearStage = () => ends += "clear ";
        Board.OnFailStage = isForce => ends += isForce ? "forced " : "fail ";
    }

    private static BattleMapManager Board => Skirmish.Board;

    [Fact]
    public void A_round_is_won_when_the_last_enemy_dies()
    {
        skirmish.Add(1, TeamType.Blue, 1, 1);
        var (first, last) = (skirmish.Add(9, TeamType.Red, 9, 1), skirmish.Add(9, TeamType.Red, 9, 2));
        // This enemy dies before the battle starts, yet it is included in the final count of 2
        // kills. The round ends within the last `ForceDeath` call, without a step of the world.
        first.ForceDeath();
        Board.StartBattle();
        last.ForceDeath();

        Assert.Equal((BattleState.Clear, "clear ", 2), (Board.BattleState, ends, Board.KillMonsterCount));
        Assert.False(Board.IsRoundFail);
    }

    [Fact]
    public void A_round_is_lost_if_neither_side_has_any_units_left()
    {
        var (blue, red) = (skirmish.Add(1, TeamType.Blue, 1, 1), skirmish.Add(9, TeamType.Red, 9, 1));
        Board.StartBattle();
        // The hero's object is destroyed instead of killed. The death of the last enemy then finds
        // both sides empty, and defeat takes precedence over victory.
        blue.Object.Destroy();
        red.ForceDeath();

        Assert.Equal((BattleState.GameOver, "fail "), (Board.BattleState, ends));
        Assert.True(Board.IsRoundFail);
    }

    [Fact]
    public void A_unit_killed_while_thrown_into_the_air_dies_only_when_it_lands()
    {
        skirmish.Add(1, TeamType.Blue, 1, 1);
        var red = skirmish.Add(9, TeamType.Red, 9, 1);
        Board.StartBattle();
        red.ChangeState(KnockbackJumpState.Instance);
        // Unlike `ForceDeath` in the tests above, `Death` is postponed while the unit is in the
        // air, so the round must continue until it has landed.
        red.Death();
        Assert.Equal(BattleState.Battle, Board.BattleState);

        skirmish.Run(5);
        Assert.Equal("clear ", ends);
    }

    [Fact]
    public void Heroes_can_be_moved_between_the_bench_and_the_board()
    {
        var unit = skirmish.Add(1, TeamType.Blue, 1, 1);
        // The board finds the unit by `uid`, so this must be the ID of the unit that was added.
        // The grade reaches the unit as its `BattleGrade`.
        var hero = new BattleCharacterData { uid = unit.Id, Grade = 2 };
        Board.MoveBattleToWaiting(hero);
        Assert.Equal((false, true, GridPos.None), (Board.IsExistBattlePlayers(TeamType.Blue), unit.IsWaitPlayer, unit.SpawnPosXZ));

        Board.MoveWaitingToBattlePlayer(hero, new(3, 4));
        Assert.Same(unit, Board.GetCharacterSpawnPosXZ(new(3, 4)));
        Assert.Null(Board.GetWaitPlayer(unit.Id));
        Assert.Equal(2, unit.BattleGrade);
        // The kill is reported by hand. A count of exactly 1 shows that the board still listens
        // after both moves and hasn't subscribed twice.
        unit.onKillEnemy!(unit, 0);
        Assert.Equal(1, Board.GetKillCount(unit.Id));
    }

    [Fact]
    public void Copies_of_the_same_hero_count_only_once_for_a_synergy()
    {
        skirmish.Add(3, TeamType.Blue, 1, 1);
        skirmish.Add(3, TeamType.Blue, 1, 2);
        skirmish.Add(5, TeamType.Blue, 1, 3);
        var brave = Board.GetBattleSynergies(TeamType.Blue).Single(one => one.type == SynergyType.Brave);
        // Three units stand on the board, but hero 3 appears twice, so only two different heroes
        // count.
        Assert.Equal(2, brave.Count);
        Assert.True(brave.NextCount >= brave.ActivatedCount && brave.MaxCount >= brave.NextCount);
        Assert.Empty(Board.GetBattleSynergies(TeamType.Red));
    }

    [Theory]
    [InlineData(TeamType.Blue, 1)]
    [InlineData(TeamType.Red, -1)]
    public void A_duplicate_of_a_hero_appears_in_front_of_the_original_and_joins_the_fight_immediately(TeamType team, int forwards)
    {
        var unit = skirmish.Add(1, team, 6, 3);
        skirmish.Add(9, team.ChangeOpposite(), 6 + 5 * forwards, 3);
        Board.StartBattle();
        var copy = Board.DuplicateCharacter(unit, 0.5f)!;

        // The copy stands one cell towards the enemy: +1 in x for blue, -1 for red. The rate of
        // 0.5 halves its maximum HP.
        Assert.Equal(unit.GetPosition() + new System.Numerics.Vector3(forwards, 0, 0), copy.GetPosition());
        Assert.NotEqual(unit.Id, copy.Id);
        Assert.Equal(unit.GetStatusValue(CharacterStatusType.MaxHp) / 2, copy.GetStatusValue(CharacterStatusType.MaxHp), 1f);
        Assert.IsType<FindAttackTargetState>(copy.GetCurrentState());
    }

    [Fact]
    public void Damage_statistics_include_only_damage_dealt_by_the_player_during_a_fight()
    {
        var (blue, red) = (skirmish.Add(1, TeamType.Blue, 1, 1), skirmish.Add(9, TeamType.Red, 9, 1));
        // This damage comes before `StartBattle` and is ignored, as is the 9 dealt by red. What
        // remains is 3 + 4 = 7.
        Board.LogAttackDamage(blue, 5);
        Board.StartBattle();
        Board.LogAttackDamage(blue, 3);
        Board.LogAttackDamage(blue, 4);
        Board.LogAttackDamage(red, 9);
        Assert.Equal([new(blue.Id, 7)], Board.GetDamageInfo());
    }
}
