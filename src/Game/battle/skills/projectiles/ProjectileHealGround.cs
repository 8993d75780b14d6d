/*
 * Heals the owner's team inside a circle at a fixed period. Fire runs the first tick itself and
 * starts an endless timer, which Step advances and which calls DotProcess. The inherited duration
 * ends the area, not the timer.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.Projectiles;

namespace Script.Karvex.Battle.Projectiles;

/// <summary>An area on the ground that heals allies repeatedly. The first tick is immediate.</summary>
public sealed class ProjectileHealGround : Projectile, IStep
{
    /// <summary>Seconds between two ticks.</summary>
    public float tickPeriod = 1;

    private readonly EventTimer dotTimer = new() { IsLoop = true, IsInfiniteLoop = true };
    private readonly List<Collider> inside = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        dotTimer.onTimeOver = DotProcess;
    }

    public override void Fire(ProjectileProperty property)
    {
        base.Fire(property);
        // The base method returns the projectile if its owner is invalid; no tick may follow then.
        if (IsReturnedPool) return;
        dotTimer.Period = tickPeriod;
        dotTimer.Start();
        DotProcess();
    }

    public void Step() => dotTimer.Update();

    private void DotProcess()
    {
        // Without an owner or circle, only this tick is skipped.
        if (!owner.Exists() || circleCollider == null) return;
        inside.Clear();
        OverlapCircle(circleCollider.Radius, inside);
        foreach (var collider in inside)
            if (collider.GetComponent<BattlePlayer>() is { } unit && unit.IsValid() && unit.TeamType == owner.TeamType)
                unit.IncreaseHPPower(owner, property.power);
    }
}
