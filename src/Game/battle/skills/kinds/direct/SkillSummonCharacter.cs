using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillSummonCharacter(ClientSkillData row) : Skill(row);
