using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileTargetPosition(ClientSkillData row) : SkillAutoTimer(row);
