using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>A skill that only plays the animations, visual effects and sounds in its table row. Unused: no skill type creates this class.</summary>
public sealed class SkillHeal(ClientSkillData row) : Skill(row);
