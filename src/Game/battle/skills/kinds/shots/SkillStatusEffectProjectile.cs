using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillStatusEffectProjectile(ClientSkillData row) : SkillStatusEffect(row);
