using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileTargetMultiDirection(ClientSkillData row) : Skill(row);
