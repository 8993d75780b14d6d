using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

// Most put their unit into a state of its own, and tell that state when they are over.

public sealed class StatusEffectStun(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ChangeState(StunState.Instance);

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_STUN);
}

public sealed class StatusEffectFreezing(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ChangeState(FreezingState.Instance);

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_FREEZING);
}

/// <summary>Runs away from the caster, as many cells as the value says.</summary>
public sealed class StatusEffectFear(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.SetFearMovePosition(AwayFromCaster(target), GetEffectValue());
        target.ChangeState(FearState.Instance);
    }

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_FEAR);
}

/// <summary>Stands there as the cake that the row names.</summary>
public sealed class StatusEffectMakeCake(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.MakeCake(EffectData.EffectStringValue);
        target.ChangeState(CakeState.Instance);
    }

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_CAKE);
}

/// <summary>Stands and shoots: the stance of a skill.</summary>
public sealed class StatusEffectStandingFire(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ChangeState(SkillStandingFireAttackState.Instance);

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_STADING_FIRE);
}

/// <summary>Looks for targets in its own team.</summary>
public sealed class StatusEffectConfusion(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => SearchAgain(target);

    protected override void OnEnded(BattlePlayer target) => SearchAgain(target);

    private static void SearchAgain(BattlePlayer target)
    {
        target.ClearAttackTarget();
        target.SearchAnew();
    }
}

/// <summary>Attacks the caster and nobody else.</summary>
public sealed class StatusEffectProvocation(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.SetProvocationPlayer(Caster);
        target.SearchAnew();
    }

    protected override void OnEnded(BattlePlayer target) => target.ReleaseProvocationPlayer();
}

/// <summary>Is pushed away from the caster, as many cells as the value says.</summary>
public sealed class StatusEffectKnockBack(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (Caster.Exists()) target.KnockBack(AwayFromCaster(target), GetEffectValue());
    }
}

/// <summary>Is thrown up into the air.</summary>
public sealed class StatusEffectKnockbackJump(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.finalAttackerPos = Caster.OrNone()?.Object.Position ?? Vector3.Zero;
        target.ChangeState(KnockbackJumpState.Instance);
    }
}
