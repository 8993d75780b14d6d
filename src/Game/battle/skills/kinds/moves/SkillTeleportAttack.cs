using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillTeleportAttack(ClientSkillData row) : Skill(row);
