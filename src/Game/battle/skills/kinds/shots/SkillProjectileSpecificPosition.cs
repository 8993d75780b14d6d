using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a projectile at a fixed position on the board.</summary>
public sealed class SkillProjectileSpecificPosition(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.Exists()) return;
        var property = CreateProjectileProperty();
        property.firePos = new(SkillData.PositionX, SkillData.PositionY, 0);
        Launch(property);
    }
}
