using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillTeleportRear(ClientSkillData row) : SkillAutoTimer(row);
