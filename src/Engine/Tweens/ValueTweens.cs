using System.Numerics;

namespace Engine;

/// <summary>Moves its object relative to the parent. On a canvas, positions are relative to the anchors.</summary>
public sealed class PositionTween : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    protected override void Apply(float share) => Object.PutAt(Vector3.Lerp(From, To, share));
}

public sealed class ScaleTween : Tween, IChangesScale
{
    public Vector3 From { get; set; } = Vector3.Zero;
    public Vector3 To { get; set; } = Vector3.One;

    public Vector3 FinalScale => To;

    protected override void Apply(float share) => Object.LocalScale = Vector3.Lerp(From, To, share);
}

/// <summary>Rotates its object around the z axis. Angles are in degrees.</summary>
public sealed class RotationTween : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 360;

    protected override void Apply(float share) => Object.LocalRotation = From + (To - From) * share;
}

/// <summary>A component whose transparency a tween can change, such as a sprite, a label or a group of widgets.</summary>
public interface IHasAlpha
{
    float Alpha { get; set; }
}

public sealed class AlphaTween : Tween
{
    public float From { get; set; } = 1;
    public float To { get; set; }

    protected override void Apply(float share)
    {
        if (GetComponent<IHasAlpha>() is { } target) target.Alpha = Math.Clamp(From + (To - From) * share, 0, 1);
    }
}
