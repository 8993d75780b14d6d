using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileSpecificPosition(ClientSkillData row) : Skill(row);
