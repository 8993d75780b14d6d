using System.Numerics;

namespace Engine;

/// <summary>The position, rotation and scale of an object. The y axis points up, and rotations are in degrees counter-clockwise.</summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private float localRotation;
    private Vector3 localScale = Vector3.One;
    private Matrix3x2 toWorld = Matrix3x2.Identity;
    private bool moved = true;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            MarkMoved();
        }
    }

    public float LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Parent == null
            ? localPosition
            : new Vector3(Vector2.Transform(new Vector2(localPosition.X, localPosition.Y), Parent.ToWorld),
                Parent.Position.Z + localPosition.Z);
        set
        {
            if (Parent == null)
            {
                LocalPosition = value;
                return;
            }

            var local = Parent.ToLocal(new Vector2(value.X, value.Y));
            LocalPosition = new Vector3(local, value.Z - Parent.Position.Z);
        }
    }

    public float Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation + (Parent.IsMirrored ? -localRotation : localRotation);
        set => LocalRotation = Parent == null ? value : (value - Parent.Rotation) * (Parent.IsMirrored ? -1 : 1);
    }

    /// <summary>The scale relative to the world, along the axes of the object.</summary>
    public Vector3 Scale
    {
        get => Parent == null ? localScale : Parent.Scale * localScale;
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(Divide(value.X, above.X), Divide(value.Y, above.Y), Divide(value.Z, above.Z));
        }
    }

    /// <summary>The matrix that transforms local points of this object into world points.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            if (!moved) return toWorld;
            var local = Matrix3x2.CreateScale(localScale.X, localScale.Y)
                * Matrix3x2.CreateRotation(localRotation * (MathF.PI / 180))
                * Matrix3x2.CreateTranslation(localPosition.X, localPosition.Y);
            toWorld = Parent == null ? local : local * Parent.ToWorld;
            moved = false;
            return toWorld;
        }
    }

    /// <summary>A version number for cached values of <see cref="ToWorld"/>. Increases when such a value becomes outdated.</summary>
    public int PlaceVersion { get; private set; }

    private bool IsMirrored => Scale.X * Scale.Y < 0;

    public Vector2 ToLocal(Vector2 worldPoint) =>
        Matrix3x2.Invert(ToWorld, out var inverse) ? Vector2.Transform(worldPoint, inverse) : Vector2.Zero;

    /// <summary>Sets the local position. On a canvas, it is relative to the anchors, so that the object fits every aspect ratio.</summary>
    internal void PutAt(Vector3 place)
    {
        if (Rect == null) LocalPosition = place;
        else Rect.AnchoredPosition = new(place.X, place.Y);
    }

    private void MarkMoved()
    {
        if (moved) return;
        moved = true;
        PlaceVersion++;
        foreach (var child in children) child.MarkMoved();
    }

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
