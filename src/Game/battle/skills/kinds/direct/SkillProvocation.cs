using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Draws its targets to the caster, which is a status effect like any other.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
