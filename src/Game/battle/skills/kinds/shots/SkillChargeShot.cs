using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>A projectile skill that is defined by its table row alone. Unused: no skill type creates this class.</summary>
public sealed class SkillChargeShot(ClientSkillData row) : Skill(row);
