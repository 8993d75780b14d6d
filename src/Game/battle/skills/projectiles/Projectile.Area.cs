/*
 * DamageImmediately collects the colliders in the area through the contact system, maps them to
 * units and splits these by team. Allies get their status effects first, then enemies go through
 * DamageProcess. The query uses the projectile's current position and the size of its collider,
 * which is disabled afterwards.
 */
using System.Numerics;
using Engine;

namespace Karvex.Battle.Projectiles;

/// <summary>Finds and hits the units in the projectile's area.</summary>
public partial class Projectile
{
    protected const int CharacterMask = 1 << Layers.Character;

    protected CircleCollider? circleCollider;
    private BoxCollider? boxCollider;

    /// <summary>Hits the enemies in the area at once. If only some units get the status effects, the owner's target comes first.</summary>
    public void DamageImmediately()
    {
        if (!owner.IsValid())
        {
            ReturnObject();
            return;
        }

        var units = GetTargetColliders().Select(UnitOf).Where(static unit => unit.IsValid()).Select(static unit => unit!).ToList();
        var target = isMultiDamageTarget ? owner.GetAttackTarget() : null;
        // Moves the owner's target to the front only if it is in the area. The order matters
        // because the effects go to the first units in the list.
        if (target != null && units.Remove(target)) units.Insert(0, target);
        var targets = units.FindAll(IsAreaTarget);
        foreach (var ally in units)
            if (ally.TeamType == property.teamType) ApplyAllyStatusEffect(ally);
        var effectCount = isMultiDamageTarget ? property.skillData.TargetCount : targets.Count;
        // With a TargetCount of 2 and five enemies, all five take damage but only the first two
        // get the effects. The owner's target gets them whatever the count.
        for (var i = 0; i < targets.Count; i++) DamageProcess(targets[i], onlyApplyDamage: i >= effectCount && targets[i] != target);
    }

    /// <summary>Returns the colliders of the units in the area, and disables the projectile's own collider.</summary>
    public List<Collider> GetTargetColliders()
    {
        var found = new List<Collider>();
        // The box is used if both colliders exist, and without either the list stays empty.
        if (boxCollider != null) OverlapBox(boxCollider, found);
        else if (circleCollider != null) OverlapCircle(UIScaleRate * circleCollider.Radius, found);
        SetEnableCollider(false);
        return found;
    }

    public void SetEnableCollider(bool enable)
    {
        circleCollider?.Enabled = enable;
        boxCollider?.Enabled = enable;
    }

    protected void OverlapCircle(float radius, List<Collider> found) =>
        World.Service<ContactSystem>().OverlapCircle(new(Object.Position.X, Object.Position.Y), radius, CharacterMask, found);

    protected static BattlePlayer? UnitOf(Collider collider) => collider.Object.GetComponentInParents<BattlePlayer>();

    private void OverlapBox(BoxCollider box, List<Collider> found)
    {
        // A mirrored object has a negative scale, so its absolute value keeps the size positive:
        // box (3, 1) at scale (-2, 1) becomes (6, 1).
        var size = box.Size * Vector2.Abs(new(Object.Scale.X, Object.Scale.Y));
        var middle = Vector2.Transform(box.Offset, Object.ToWorld);
        World.Service<ContactSystem>().OverlapBox(middle, size, Object.Rotation + box.Angle, CharacterMask, found);
        // The masks must be equal, not just overlap. A mask of 0 turns this filter off.
        if (box.IncludeLayers != 0) found.RemoveAll(other => other.IncludeLayers != box.IncludeLayers);
    }

    /// <summary>
    /// A set damageTarget narrows the hit to that one unit, which must still be an enemy.
    /// </summary>
    private bool IsAreaTarget(BattlePlayer unit) =>
        unit.TeamType != property.teamType && unit != owner && (property.damageTarget == null || property.damageTarget == unit);
}
