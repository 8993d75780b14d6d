using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillPhantomReturn(ClientSkillData row) : Skill(row);
