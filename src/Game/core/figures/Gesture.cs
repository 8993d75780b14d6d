using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>A short move of the whole body on top of whatever it plays. The curves run over its time.</summary>
/// <param name="Seconds">Of game time.</param>
/// <param name="Away">How far it is moved, as a share of the way that it is played with.</param>
public sealed record Gesture(float Seconds, Curve Away, Curve Width, Curve Height)
{
    private static readonly Curve None = Curve.Parse("0:0 1:0");

    /// <summary>Struck: gives way and ducks.</summary>
    public static readonly Gesture Flinch = new(0.16f, Curve.Parse("0:0.6 0.25:1 1:0"), Curve.Parse("0:1.06 0.25:1.1 1:1"),
        Curve.Parse("0:0.92 0.25:0.86 1:1"));

    /// <summary>Set down from above like a piece of a game: falls faster and faster, lands flat and springs up once.</summary>
    public static readonly Gesture Drop = new(0.42f, Curve.Parse("0:1 0.15:0.86 0.3:0.5 0.42:0 1:0"),
        Curve.Parse("0:0.94 0.4:0.94 0.52:1.2 0.75:0.95 1:1"), Curve.Parse("0:1.07 0.4:1.07 0.52:0.78 0.75:1.06 1:1"));

    /// <summary>Grows as it takes in the light of a merge, which is brightest after 0.24 s, and settles.</summary>
    public static readonly Gesture Swell = new(0.6f, None, Curve.Parse("0:1 0.2:0.94 0.42:1.2 0.7:0.97 1:1"),
        Curve.Parse("0:1 0.2:0.94 0.42:1.2 0.7:0.97 1:1"));

    public Vector2 StretchAt(float share) => new(Width.At(share), Height.At(share));
}
