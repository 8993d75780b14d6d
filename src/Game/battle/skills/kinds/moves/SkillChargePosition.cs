using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public class SkillChargePosition(ClientSkillData row) : Skill(row);
