using System.Numerics;

namespace Karvex.Misc;

/// <summary>How the picture of a figure differs from its pose for the moment.</summary>
/// <param name="Way">Moved, in cells.</param>
/// <param name="Stretch">Of width and height, from the feet.</param>
/// <param name="Angle">Degrees that it has turned over, about its middle.</param>
/// <param name="Height">Above the ground, in cells.</param>
public readonly record struct BodyBend(Vector2 Way, Vector2 Stretch, float Angle, float Height)
{
    /// <summary>Of the body's middle above its feet, and of half its thickness when it lies, in the figure's own space.</summary>
    private const float Middle = 0.48f, Lying = 0.26f;

    /// <param name="size">How large the figure is drawn.</param>
    public (Matrix3x2 Bend, float Height) For(float size)
    {
        var inside = 1 / Math.Max(size, 0.01f);
        var bend = Matrix3x2.CreateScale(Stretch);
        if (Angle != 0)
        {
            var radians = Angle * (MathF.PI / 180);
            var sinking = (Middle - Lying) * MathF.Abs(MathF.Sin(radians));
            bend *= Matrix3x2.CreateRotation(radians, new(0, Middle)) * Matrix3x2.CreateTranslation(0, -sinking);
        }

        return (bend * Matrix3x2.CreateTranslation(Way * inside), Height * inside);
    }
}
