using System.Numerics;

namespace Engine.UI;

/// <summary>The rectangle of a canvas object, with y pointing up. Changes take effect immediately.</summary>
public sealed class RectNode : Component
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 size;

    /// <summary>The size minus the distance between the anchors.</summary>
    private Vector2 extra;

    /// <summary>The position of the pivot in the parent's space if <see cref="AnchoredPosition"/> is zero.</summary>
    private Vector2 home;

    /// <summary>
    /// The point of the parent to which the bottom left corner is anchored, from (0, 0) at the bottom left to (1, 1) at the top right.
    /// </summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetAnchors(value, anchorMax);
    }

    /// <summary>
    /// The point of the parent to which the top right corner is anchored. If it differs from <see cref="AnchorMin"/>, the rectangle
    /// stretches with the parent.
    /// </summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetAnchors(anchorMin, value);
    }

    /// <summary>
    /// The point around which the rectangle scales and rotates, from (0, 0) at the bottom left to (1, 1) at the top right. It is placed at
    /// the object's position.
    /// </summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            Version++;
            Refit();
            RefitChildren();
        }
    }

    /// <summary>The position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y) - home;
        set => Object.LocalPosition = new(home + value, Object.LocalPosition.Z);
    }

    public Vector2 Size
    {
        get => size;
        set
        {
            extra = value - (anchorMax - anchorMin) * ParentSize;
            Resize(value);
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>The bottom left corner in the object's local space.</summary>
    public Vector2 Min => -pivot * size;

    public Vector2 Max => (Vector2.One - pivot) * size;

    /// <summary>A version number that increases whenever the size or the pivot changes.</summary>
    public int Version { get; private set; }

    private RectNode? ParentRect => Object.Parent?.Rect;

    private Vector2 ParentSize => ParentRect?.size ?? Vector2.Zero;

    /// <summary>Fits the rectangle to its parent, because a rectangle that was added by code hasn't been fitted yet.</summary>
    protected internal override void OnCreate() => Refit();

    /// <summary>Fills the span with the world positions of the four corners: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (min, max, toWorld, z) = (Min, Max, Object.ToWorld, Object.Position.Z);
        corners[0] = new(Vector2.Transform(min, toWorld), z);
        corners[1] = new(Vector2.Transform(new(min.X, max.Y), toWorld), z);
        corners[2] = new(Vector2.Transform(max, toWorld), z);
        corners[3] = new(Vector2.Transform(new(max.X, min.Y), toWorld), z);
    }

    public bool Contains(Vector2 worldPoint)
    {
        var point = Object.ToLocal(worldPoint);
        var (min, max) = (Min, Max);
        return point.X >= min.X && point.Y >= min.Y && point.X < max.X && point.Y < max.Y;
    }

    /// <summary>Sets the anchors without changing <see cref="Size"/> and <see cref="AnchoredPosition"/>.</summary>
    public void SetAnchors(Vector2 min, Vector2 max)
    {
        if (min == anchorMin && max == anchorMax) return;
        (anchorMin, anchorMax) = (min, max);
        extra = size - (max - min) * ParentSize;
        Refit();
    }

    /// <summary>Sets the anchors and fits the rectangle between them. Does nothing if the anchors stay the same.</summary>
    public void Stretch(Vector2 min, Vector2 max)
    {
        if (min == anchorMin && max == anchorMax) return;
        (anchorMin, anchorMax, extra) = (min, max, Vector2.Zero);
        home = Home();
        AnchoredPosition = Vector2.Zero;
        Resize((max - min) * ParentSize);
    }

    internal void Place(in Placement placement)
    {
        (anchorMin, anchorMax, pivot) = (placement.AnchorMin, placement.AnchorMax, placement.Pivot);
        extra = placement.Extra;
        home = Home();
        AnchoredPosition = placement.Position;
        Resize((anchorMax - anchorMin) * ParentSize + extra);
    }

    internal void CopyFrom(RectNode other)
    {
        (anchorMin, anchorMax, pivot, extra, size) = (other.anchorMin, other.anchorMax, other.pivot, other.extra, other.size);
        home = Home();
        AnchoredPosition = other.AnchoredPosition;
        Resize((anchorMax - anchorMin) * ParentSize + extra);
    }

    /// <summary>Called when the object's parent has changed.</summary>
    /// <param name="keepWorld">
    /// Whether the rectangle keeps its size and its position in the world instead of adapting to the new parent.
    /// </param>
    internal void ParentChanged(bool keepWorld)
    {
        if (keepWorld)
        {
            home = Home();
            extra = size - (anchorMax - anchorMin) * ParentSize;
        }
        else
        {
            Refit();
        }
    }

    private void Refit()
    {
        var position = AnchoredPosition;
        home = Home();
        AnchoredPosition = position;
        Resize((anchorMax - anchorMin) * ParentSize + extra);
    }

    private void Resize(Vector2 value)
    {
        if (size == value) return;
        size = value;
        Version++;
        RefitChildren();
    }

    private void RefitChildren()
    {
        for (var i = 0; i < Object.Children.Count; i++) Object.Children[i].Rect?.Refit();
    }

    private Vector2 Home()
    {
        if (ParentRect is not { } parent) return Vector2.Zero;
        return (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) * parent.size;
    }
}
