using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillStandingFireAttack(ClientSkillData row) : Skill(row);
