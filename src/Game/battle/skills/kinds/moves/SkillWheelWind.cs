using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster spin, with a projectile around it, until the status effect of the skill ends.</summary>
public sealed class SkillWheelWind(ClientSkillData row) : Skill(row)
{
    public override void StartCast()
    {
        if (!Owner.IsValid()) return;
        Owner.ApplyStatusEffect(SkillData.StatusEffectList);
        var property = CreateProjectileProperty();
        if (Owner.GetAliveStatusEffect(StatusEffectType.WheelWind) is { } spin) property.duration = spin.GetEffectDuration();
        Owner.StartSpin();
        Attach(Launch(property), Owner.Object, Vector3.Zero);
    }
}
