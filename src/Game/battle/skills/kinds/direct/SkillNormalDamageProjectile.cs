using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillNormalDamageProjectile(ClientSkillData row) : SkillNormalDamage(row);
