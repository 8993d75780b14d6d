using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileOwnerFollow(ClientSkillData row) : Skill(row);
