using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes its targets attack the caster. The status effect in the table row does all the work.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
