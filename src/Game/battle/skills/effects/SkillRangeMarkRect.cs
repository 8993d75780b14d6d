using Engine;

namespace Karvex.Battle;

/// <summary>The mark on one cell of a skill's range.</summary>
public sealed class SkillRangeMarkRect : Component
{
    /// <summary>The game time at which the mark was last shown, in seconds.</summary>
    public double lastShowTime;
}
