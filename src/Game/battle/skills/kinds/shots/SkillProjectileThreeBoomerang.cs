using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileThreeBoomerang(ClientSkillData row) : Skill(row);
