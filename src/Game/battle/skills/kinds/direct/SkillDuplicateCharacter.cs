using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillDuplicateCharacter(ClientSkillData row) : Skill(row);
