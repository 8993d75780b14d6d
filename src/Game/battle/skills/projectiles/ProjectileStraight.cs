using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle.Projectiles;

/// <summary>A projectile that flies in a straight line or follows its target, and may return to its owner.</summary>
public sealed class ProjectileStraight : Projectile, IStep
{
    /// <summary>The speed, in world units per second.</summary>
    public float moveSpeed;

    /// <summary>Seconds until the projectile turns back to its owner; 0 for never.</summary>
    public float returnTime;

    /// <summary>Whether the projectile bounces to other units. Not needed for projectiles with a reflect count.</summary>
    public bool isReflect;

    private readonly List<Collider> nearby = [];
    private (float Speed, bool IsReflect) template;
    private Vector3 moveDir;
    private bool isReturning;
    private int reflectedCount;

    protected override void RememberTemplate()
    {
        base.RememberTemplate();
        template = (moveSpeed, isReflect);
    }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        (moveSpeed, isReflect) = template;
    }

    public override void SetRotation(Vector3 direction)
    {
        base.SetRotation(direction);
        moveDir = direction;
    }

    public override void Fire(ProjectileProperty property)
    {
        isReturning = false;
        reflectedCount = 0;
        base.Fire(property);
        if (returnTime > 0 && !IsReturnedPool) CallLater(nameof(TurnBack), returnTime);
    }

    public void Step()
    {
        if (isReturning && !owner.Exists())
        {
            ReturnObject();
            return;
        }

        if (property.followTarget.IsValid() && owner.Exists())
            SetRotation(CodeHelper.GetDirection(Object.Position, property.followTarget.GetEffectPos()));
        else if (isReturning) SetRotation(CodeHelper.GetDirection(Object.Position, owner!.Object.Position));
        Object.Position += CodeHelper.GetDirection(Vector3.Zero, moveDir) * (moveSpeed * World.Clock.Delta);
    }

    /// <summary>Removes a returning projectile when it touches its owner.</summary>
    public override void TriggerEnter(BattlePlayer target)
    {
        if (isReturning && target == owner) ReturnObject();
    }

    protected override void OnHit(BattlePlayer target)
    {
        property.power *= property.projectilePenetrationDamageReduceRate;
        if (!isReflect && property.projectileReflectCount <= 0) return;
        if (reflectedCount < property.projectileReflectCount && FindNext(target) is { } next) Reflect(next);
        else ReturnObject();
    }

    private void Reflect(BattlePlayer next)
    {
        moveDir = CodeHelper.GetDirection(Object.Position, next.GetEffectPos());
        property.power *= property.projectileReflectDamageReduceRate;
        reflectedCount++;
    }

    private BattlePlayer? FindNext(BattlePlayer last)
    {
        nearby.Clear();
        OverlapCircle(property.projectileReflectRadius, nearby);
        foreach (var collider in nearby)
            if (UnitOf(collider) is { } unit && unit != owner && unit != last && unit.IsValid() && CheckTeamType(unit.TeamType)) return unit;
        return null;
    }

    private void TurnBack() => isReturning = true;
}
