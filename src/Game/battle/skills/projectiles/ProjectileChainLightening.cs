using System.Numerics;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle.Projectiles;

/// <summary>A projectile that flies to one unit and then jumps to other units.</summary>
public sealed class ProjectileChainLightening : Projectile, IStep
{
    private const string effectPath = "Assets/Prefabs/Battle/VisualEffect/";

    /// <summary>The greatest distance over which the projectile can jump from one unit to the next, in world units.</summary>
    public float chainMaxDistance;

    /// <summary>Seconds between a hit and the jump to the next unit.</summary>
    public float chainAttackDelayTime;

    /// <summary>The template of the lightning that is shown between two units when the projectile jumps.</summary>
    public string chainEffectName = "";

    /// <summary>The speed, in world units per second.</summary>
    public float moveSpeed;

    /// <summary>Seconds until the lightning between two units disappears; 0 if it stays.</summary>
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

    /// <summary>Launches the projectile without a time limit. It flies until it hits a unit or is far outside the board.</summary>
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
