using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileAttackDirection(ClientSkillData row) : Skill(row);
