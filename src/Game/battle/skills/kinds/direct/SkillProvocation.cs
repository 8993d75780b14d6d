using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes its targets attack the caster by applying the status effect in the table row.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
