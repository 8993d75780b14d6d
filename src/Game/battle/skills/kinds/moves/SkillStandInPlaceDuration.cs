using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillStandInPlaceDuration(ClientSkillData row) : Skill(row);
