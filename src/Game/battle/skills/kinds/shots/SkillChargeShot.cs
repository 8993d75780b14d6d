using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>A shot that consists of nothing but its row. No skill type makes one.</summary>
public sealed class SkillChargeShot(ClientSkillData row) : Skill(row);
