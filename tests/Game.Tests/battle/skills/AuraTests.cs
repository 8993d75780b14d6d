/*
 * Checks that the bonus of an aura starts, lasts and ends with the unit that carries it and the
 * units inside it. The constructor places two allies, casts the aura and asserts that the second
 * ally already has the bonus, so every test starts with an active aura. The tests then change one
 * condition, let the arena run briefly and read the ally's attack speed again.
 */
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

/// <summary>Checks areas whose effects last as long as a unit stands in them.</summary>
public class AuraTests
{
    private const int BraveAura = 60001;
    private const float Bonus = 0.1f;
    private readonly BattleArena arena = new();
    private readonly BattlePlayer carrier;
    private readonly BattlePlayer ally;
    private readonly float speed;

    public AuraTests()
    {
        (carrier, ally) = (arena.Add(TeamType.Blue, 3, 3, 3), arena.Add(TeamType.Blue, 3, 4, 5));
        // Must be read before the cast, because all later comparisons use it as the speed without
        // a bonus.
        speed = AttackSpeed;
        Cast();
        arena.Run(0.1f);
        Assert.Equal(speed * (1 + Bonus), AttackSpeed, 0.001f);
    }

    private float AttackSpeed => ally.GetActualStatusValue(CharacterStatusType.AttackSpeed);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_aura_ends_when_the_unit_that_carries_it_dies(bool inTheAir)
    {
        arena.Add(TeamType.Red, 12, 0);
        BattleArena.Board.StartBattle();
        if (inTheAir) carrier.ChangeState(Karvex.Battle.AI.State.KnockbackJumpState.Instance);
        carrier.Death();
        arena.Run(0.05f);
        Assert.Equal((speed, false), (AttackSpeed, ally.HasAliveStatusEffect(StatusEffectType.AttackSpeed)));
    }

    [Fact]
    public void An_aura_can_be_removed_while_its_unit_is_hidden()
    {
        carrier.SetVisible(false);
        carrier.RemoveAuraSynergyProjectiles(SynergyType.Brave);
        // A second cast after the removal must lead to a single bonus of 10%.
        Cast();
        carrier.SetVisible(true);
        arena.Run(0.1f);
        Assert.Equal(speed * (1 + Bonus), AttackSpeed, 0.001f);
    }

    [Fact]
    public void Units_inside_an_aura_keep_its_bonus_when_their_stats_are_recalculated()
    {
        ally.ResetStatus(isResetSkill: true);
        // The arena has not run since the reset, so the bonus must be part of the recalculation
        // itself. Only leaving the area ends it.
        Assert.Equal(speed * (1 + Bonus), AttackSpeed, 0.001f);
        ally.ForceChangePos(new(50, 50, 0));
        arena.Run(0.1f);
        Assert.Equal(speed, AttackSpeed);
    }

    /// <summary>The pool has already lent the returned projectile to another unit or skill.</summary>
    [Fact]
    public void A_stale_reference_cannot_return_a_reused_projectile_to_the_pool()
    {
        var shot = arena.World.Scenes.FindComponents<Projectile>().Single();
        var (stale, key) = (new Lent<Projectile>(shot), shot.ResourcePath);
        ally.SetStandInSkillProjectile(shot);
        shot.ReturnObject();
        Assert.Null(stale.OrNone());
        while (shot.IsReturnedPool) BattleObjectPool.Instance.GetPoolObject(key, active: true);

        // Each of these three calls acts on an outdated reference, and none may take the
        // projectile from its new user.
        stale.Return();
        ally.ClearStandInSkillProjectile();
        carrier.RemoveAttachedProjectiles();
        Assert.False(shot.IsReturnedPool);
    }

    private void Cast()
    {
        carrier.SetOpenSkill([BraveAura], 0);
        carrier.CastSkill(BraveAura);
    }
}
