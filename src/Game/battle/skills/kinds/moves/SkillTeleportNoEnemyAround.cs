using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillTeleportNoEnemyAround(ClientSkillData row) : Skill(row);
