using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProvocation(ClientSkillData row) : Skill(row);
