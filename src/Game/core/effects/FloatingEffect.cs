using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>Slightly stretches and squeezes an object, as if it were floating.</summary>
public sealed class FloatingEffect : Component, IStep
{
    public float scaleAmountX = 0.003f;
    public float scaleAmountY = 0.006f;

    /// <summary>The speed of the oscillation, in radians per second.</summary>
    public float scaleSpeed = 2.5f;

    private Vector3 originalScale;

    protected override void OnStart() => originalScale = Object.LocalScale;

    public void Step()
    {
        var swing = (float)Math.Sin(World.Clock.Time * scaleSpeed);
        Object.LocalScale = originalScale * new Vector3(1 + scaleAmountX * swing, 1 + scaleAmountY * swing, 1);
    }
}
