using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>A heal that consists of nothing but its row. No skill type makes one.</summary>
public sealed class SkillHeal(ClientSkillData row) : Skill(row);
