using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillChargeShot(ClientSkillData row) : Skill(row);
