using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillWheelWind(ClientSkillData row) : Skill(row);
