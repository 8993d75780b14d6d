using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillChargeReturnPosition(ClientSkillData row) : SkillChargePosition(row);
