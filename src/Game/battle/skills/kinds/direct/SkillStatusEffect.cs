using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public class SkillStatusEffect(ClientSkillData row) : Skill(row);
