using Karvex.Battle;

namespace Karvex.Global;

public sealed class SkillFactory
{
    /// <summary>None for an unknown skill. Level 0 keeps the values of the skill's own row.</summary>
    public Skill? CreateSkill(int skillId, int level) => throw new NotImplementedException();
}
