using Engine;

namespace Karvex.Battle;

/// <summary>One marked cell of a skill's range.</summary>
public sealed class SkillRangeMarkRect : Component
{
    /// <summary>Game time.</summary>
    public double lastShowTime;
}
