using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillTeleport(ClientSkillData row) : SkillAutoTimer(row);
