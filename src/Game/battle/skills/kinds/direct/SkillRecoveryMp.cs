using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillRecoveryMp(ClientSkillData row) : Skill(row);
