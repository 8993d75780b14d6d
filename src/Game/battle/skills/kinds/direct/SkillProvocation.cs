using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes its targets attack the caster, by means of a normal status effect.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
