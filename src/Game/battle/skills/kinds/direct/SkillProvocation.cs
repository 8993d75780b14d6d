using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes its targets attack the caster. Unused: no skill type creates this class.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
