using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileTargetDirection(ClientSkillData row) : Skill(row);
