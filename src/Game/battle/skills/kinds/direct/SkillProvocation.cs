using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies status effects to its targets, such as a provocation. Unused: no skill type creates this class.</summary>
public sealed class SkillProvocation(ClientSkillData row) : SkillStatusEffect(row);
