using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillHealClosestAlly(ClientSkillData row) : Skill(row);
