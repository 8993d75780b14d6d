using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileMoveTargetPosition(ClientSkillData row) : Skill(row);
