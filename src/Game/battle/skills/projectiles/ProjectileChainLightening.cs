using System.Numerics;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle.Projectiles;

/// <summary>Flies to one unit and leaps on to others.</summary>
public sealed class ProjectileChainLightening : Projectile, IStep
{
    private const string effectPath = "Assets/Prefabs/Battle/VisualEffect/";

    /// <summary>How far a leap reaches, in world units.</summary>
    public float chainMaxDistance;

    /// <summary>Seconds between leaps.</summary>
    public float chainAttackDelayTime;

    /// <summary>The template of the line that a leap leaves.</summary>
    public string chainEffectName = "";

    /// <summary>World units per second.</summary>
    public float moveSpeed;

    /// <summary>Seconds that a line stays; 0 keeps it.</summary>
    public float chainEffectDuration;

    private readonly List<Collider> nearby = [];
    private Vector3 moveDir;
    private BattlePlayer? lastTarget;
    private int currentChainCount;

    public override void SetRotation(Vector3 direction)
    {
        base.SetRotation(direction);
        moveDir = direction;
    }

    /// <summary>It has no lifetime: it flies until it touches a unit, or has left the board where there are any.</summary>
    public override void Fire(ProjectileProperty property)
    {
        lastTarget = null;
        currentChainCount = 0;
        base.Fire(property);
        CancelAllCalls();
    }

    public void Step()
    {
        if (lastTarget is not null) return;
        Object.Position += CodeHelper.GetDirection(Vector3.Zero, moveDir) * (moveSpeed * World.Clock.Delta);
        if (BattleMapManager.Instance.IsFarFromBoard(Object.Position)) ReturnObject();
    }

    protected override void OnHit(BattlePlayer target)
    {
        lastTarget = target;
        SetEnableCollider(false);
        CallLater(nameof(ChainAttack), chainAttackDelayTime);
    }

    private void ChainAttack()
    {
        if (currentChainCount >= property.maxChainCount || FindNearest() is not { } next)
        {
            ReturnObject();
            return;
        }

        DrawLine(next);
        Object.Position = next.GetEffectPos();
        property.power *= property.projectileReflectDamageReduceRate;
        lastTarget = next;
        currentChainCount++;
        CallLater(nameof(ChainAttack), chainAttackDelayTime);
        DamageProcess(next, onlyApplyDamage: false);
    }

    private BattlePlayer? FindNearest()
    {
        nearby.Clear();
        OverlapCircle(chainMaxDistance, nearby);
        return nearby.Select(UnitOf).Where(IsNext).MinBy(unit => Vector3.Distance(unit!.Object.Position, Object.Position));
    }

    private bool IsNext(BattlePlayer? unit) => unit.IsValid() && unit != owner && unit != lastTarget && CheckTeamType(unit.TeamType);

    private void DrawLine(BattlePlayer next)
    {
        var effect = ResourceLoader.Instantiate(effectPath + chainEffectName + ContentKeys.Template, Object.Position, 0, Object.Parent);
        if (effect?.GetComponentInChildren<LighteningScript>() is not { } line) return;
        line.TargetPlayer = next;
        line.Object.Position = Object.Position;
        line.ReserveDestroy(chainEffectDuration);
    }
}
