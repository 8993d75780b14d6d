using Engine;
using Karvex.Battle;
using Karvex.Battle.Projectiles;

namespace Script.Karvex.Battle.Projectiles;

/// <summary>An area on the ground that damages enemies repeatedly. It ends after its last tick, not after its duration.</summary>
public sealed class ProjectileDotDamageGround : Projectile, IStep
{
    /// <summary>Seconds between two ticks.</summary>
    public float tickPeriod = 1;

    /// <summary>Whether only the first tick applies the status effects.</summary>
    public bool isOnceApplyStatusEffect;

    private readonly EventTimer dotTimer = new() { IsLoop = true };
    private readonly HashSet<BattlePlayer> damagedPlayers = [];
    private bool isAppliedStatusEffect;

    protected override void OnCreate()
    {
        base.OnCreate();
        dotTimer.onTimeOver = DotProcess;
        dotTimer.onTimeEnd = ReturnObject;
    }

    public override void Fire(ProjectileProperty property)
    {
        base.Fire(property);
        isAppliedStatusEffect = false;
        dotTimer.Period = tickPeriod;
        dotTimer.SetLoopCount(CountTicks(duration, tickPeriod));
        dotTimer.Start();
    }

    public override void TimeOver() { }

    public override bool IsTriggerCollideState() => false;

    public void Step() => dotTimer.Update();

    /// <summary>Returns the number of ticks. Because of rounding, 1 s with a period of 0.1 s has only 9 ticks.</summary>
    /// <remarks>Don't correct this, because the damage is balanced for these numbers.</remarks>
    internal static int CountTicks(float duration, float tickPeriod) => (int)((double)duration / (MathF.Round(tickPeriod * 100) / 100));

    private void DotProcess()
    {
        if (!owner.IsValid())
        {
            ReturnObject();
            return;
        }

        damagedPlayers.Clear();
        foreach (var collider in GetTargetColliders())
            if (UnitOf(collider) is { } unit) OnEachUnit(unit);
        isAppliedStatusEffect = true;
    }

    private void OnEachUnit(BattlePlayer unit)
    {
        if (!unit.IsValid() || damagedPlayers.Contains(unit)) return;
        if (unit.TeamType == owner!.TeamType)
        {
            ApplyAllyStatusEffect(unit);
            return;
        }

        if (!isOnceApplyStatusEffect || !isAppliedStatusEffect) ApplyStatusEffect(unit);
        var damage = CreateDamage();
        damage.hitEffectName = hitEffectName;
        unit.Damage(damage);
        damagedPlayers.Add(unit);
    }
}
