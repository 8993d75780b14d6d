using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>A short movement of the whole body on top of the current animation. The time of each curve runs from 0 to 1.</summary>
/// <param name="Seconds">The duration in game time.</param>
/// <param name="Away">How far the figure is moved over time, as a fraction of the offset that is passed when the gesture is played.</param>
public sealed record Gesture(float Seconds, Curve Away, Curve Width, Curve Height)
{
    private static readonly Curve None = Curve.Parse("0:0 1:0");

    /// <summary>The reaction to a hit: the figure recoils and ducks.</summary>
    public static readonly Gesture Flinch = new(0.16f, Curve.Parse("0:0.6 0.25:1 1:0"), Curve.Parse("0:1.06 0.25:1.1 1:1"),
        Curve.Parse("0:0.92 0.25:0.86 1:1"));

    /// <summary>The landing of a figure that is placed on the board: the figure squashes and stretches once.</summary>
    public static readonly Gesture Drop = new(0.42f, Curve.Parse("0:1 0.15:0.86 0.3:0.5 0.42:0 1:0"),
        Curve.Parse("0:0.94 0.4:0.94 0.52:1.2 0.75:0.95 1:1"), Curve.Parse("0:1.07 0.4:1.07 0.52:0.78 0.75:1.06 1:1"));

    /// <summary>The reaction to a merge: the figure is largest when the merge effect flashes, after a quarter of a second.</summary>
    public static readonly Gesture Swell = new(0.6f, None, Curve.Parse("0:1 0.2:0.94 0.42:1.2 0.7:0.97 1:1"),
        Curve.Parse("0:1 0.2:0.94 0.42:1.2 0.7:0.97 1:1"));

    public Vector2 StretchAt(float share) => new(Width.At(share), Height.At(share));
}
