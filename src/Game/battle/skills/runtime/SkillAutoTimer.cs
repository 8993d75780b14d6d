using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public abstract class SkillAutoTimer(ClientSkillData row) : Skill(row);
