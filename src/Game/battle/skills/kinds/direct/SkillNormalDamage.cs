using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public class SkillNormalDamage(ClientSkillData row) : Skill(row);
