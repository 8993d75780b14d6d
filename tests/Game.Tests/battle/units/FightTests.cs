/*
 * Lets units act by their own states on a running board and checks how the fight goes. The tests
 * place units, start the battle, let the arena run for some seconds and then look at the board or
 * at what event handlers have recorded. Units have to be placed before the start here.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

/// <summary>Checks rounds in which all units fight by themselves.</summary>
public class FightTests
{
    private readonly BattleArena arena = new();

    /// <summary>Random heroes and monsters fight until one side is dead.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_fight_between_random_units_ends_within_four_minutes(int seed)
    {
        var chance = new RandomSource(seed);
        var rows = ClientDataStore.Instance.GetCharacterDataAll().FindAll(row => row.IsFixedType != 1 && row.IsGuildRaidBoss != 1 && row.Id < 500);
        for (var i = 0; i < 14; i++)
        {
            // Sides take turns, seven units each. Blue fills columns 0 and 1, Red 13 and 12: unit
            // 0 stands at (0, 0), unit 1 at (13, 1), unit 7 at (12, 0).
            var isBlue = i % 2 == 0;
            arena.Add(isBlue ? TeamType.Blue : TeamType.Red, isBlue ? i / 7 : 13 - i / 7, i % 7, rows[chance.Below(0, rows.Count)].Id);
        }

        BattleArena.Board.StartBattle();
        // Advances by whole seconds, so that the loop can stop soon after the battle ends.
        for (var second = 0; second < 240 && BattleArena.Board.IsStartBattle(); second++) arena.Run(1);
        Assert.False(BattleArena.Board.IsStartBattle(), string.Join("; ", BattleArena.Board.GetAlivePlayers().Select(Describe)));
    }

    [Fact]
    public void A_unit_walks_to_its_enemy_and_attacks_only_within_range()
    {
        var (hero, foe) = (arena.Add(TeamType.Blue, 2, 3), arena.Add(TeamType.Red, 9, 3, 101));
        var distances = new List<int>();
        hero.onNormalAttack += target => distances.Add(hero.GetCellsTo(target));
        BattleArena.Board.StartBattle();
        arena.Run(8);
        // Needed because the check of all distances would also pass on an empty list.
        Assert.NotEmpty(distances);
        Assert.All(distances, cells => Assert.InRange(cells, 0, 1));
        Assert.True(foe.GetHpRate() < 1);
        Assert.True(hero.Status.Mp > 0);
    }

    /// <summary>The second skill of this healer has no animation and no state of its own.</summary>
    [Fact]
    public void A_healer_attacks_immediately_after_casting_a_skill_without_animation()
    {
        var (healer, friend, foe) = (arena.Add(TeamType.Blue, 6, 3, 21), arena.Add(TeamType.Blue, 7, 3), arena.Add(TeamType.Red, 8, 3));
        BattleArena.Board.StartBattle();
        arena.Run(0.5f);
        // Gives the healer somebody to heal. The next two lines end the cooldown of the second
        // skill and make the healer choose its action anew.
        friend.DecreaseHp(foe, 10);
        healer.GetSkills()[1].CoolDownTimer.ForceIsCoolingDown(false);
        healer.ChangeState(FindAttackTargetState.Instance);
        // Kept this short so that any pause after the cast would show as another state.
        arena.Run(0.1f);
        Assert.True(friend.HasAliveStatusEffect(StatusEffectType.DotHeal));
        Assert.IsType<AttackTargetState>(healer.GetCurrentState());
    }

    private static string Describe(BattlePlayer unit) =>
        $"{unit.TeamType} {unit.GetCharacterId()} {unit.GetCurrentState()?.GetType().Name} at {unit.LastSegmentNode}, HP {unit.GetHpRate():0.00}";
}
