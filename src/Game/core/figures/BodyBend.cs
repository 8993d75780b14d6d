using System.Numerics;

namespace Karvex.Misc;

/// <summary>A temporary offset and deformation of a figure on the screen, in addition to its pose.</summary>
/// <param name="Way">The offset, in cells.</param>
/// <param name="Stretch">The scale of the width and height, measured from the feet.</param>
/// <param name="Angle">The rotation about the body's centre, in degrees.</param>
/// <param name="Height">The height above the ground, in cells.</param>
public readonly record struct BodyBend(Vector2 Way, Vector2 Stretch, float Angle, float Height)
{
    /// <summary>The height of the body's centre above the ground for a standing and for a lying figure, in local space.</summary>
    private const float Middle = 0.48f, Lying = 0.26f;

    /// <param name="size">The scale at which the figure is drawn.</param>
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
