using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileOwnerPosition(ClientSkillData row) : Skill(row);
