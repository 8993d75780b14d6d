using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

// Control effects, such as a stun. Most of them put the unit into a special state, which ends with a message.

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

/// <summary>Makes the unit run away from the caster. The value is the greatest distance, in cells.</summary>
public sealed class StatusEffectFear(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.SetFearMovePosition(AwayFromCaster(target), GetEffectValue());
        target.ChangeState(FearState.Instance);
    }

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_FEAR);
}

/// <summary>Turns the unit into the cake that the table row names.</summary>
public sealed class StatusEffectMakeCake(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.MakeCake(EffectData.EffectStringValue);
        target.ChangeState(CakeState.Instance);
    }

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_CAKE);
}

/// <summary>Makes the unit stand and fire in one direction. Applied by the unit's own skill.</summary>
public sealed class StatusEffectStandingFire(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ChangeState(SkillStandingFireAttackState.Instance);

    protected override void OnEnded(BattlePlayer target) => Tell(target, BattleMessageType.TIME_OUT_STADING_FIRE);
}

/// <summary>Makes the unit look for targets in its own team.</summary>
public sealed class StatusEffectConfusion(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => SearchAgain(target);

    protected override void OnEnded(BattlePlayer target) => SearchAgain(target);

    private static void SearchAgain(BattlePlayer target)
    {
        target.ClearAttackTarget();
        target.SearchAgain();
    }
}

/// <summary>Directs all normal attacks of the unit at the caster. Some of the unit's skills still choose other targets.</summary>
public sealed class StatusEffectProvocation(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.SetProvocationPlayer(Caster);
        target.SearchAgain();
    }

    protected override void OnEnded(BattlePlayer target) => target.ReleaseProvocationPlayer();
}

/// <summary>Pushes the unit away from the caster. The value is the greatest distance, in cells.</summary>
public sealed class StatusEffectKnockBack(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (Caster.Exists()) target.KnockBack(AwayFromCaster(target), GetEffectValue());
    }
}

/// <summary>Throws the unit into the air.</summary>
public sealed class StatusEffectKnockbackJump(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        target.finalAttackerPos = Caster.OrNone()?.Object.Position ?? Vector3.Zero;
        target.ChangeState(KnockbackJumpState.Instance);
    }
}
