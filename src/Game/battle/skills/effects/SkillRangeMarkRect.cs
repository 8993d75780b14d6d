using Engine;

namespace Karvex.Battle;

/// <summary>Marks one cell within the range of a skill.</summary>
public sealed class SkillRangeMarkRect : Component
{
    /// <summary>The game time at which this range mark was last shown, in seconds.</summary>
    public double lastShowTime;
}
