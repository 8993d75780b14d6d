using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a projectile ahead of the caster, in the caster's walking direction. Cast automatically after each cooldown.</summary>
public sealed class SkillProjectileAheadPosition(ClientSkillData row) : SkillAutoTimer(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.IsValid()) return;
        var property = CreateProjectileProperty();
        property.firePos = Owner.GetPosition() + Owner.MoveDir * SkillData.Range;
        Launch(property);
    }
}
