using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillHeal(ClientSkillData row) : Skill(row);
