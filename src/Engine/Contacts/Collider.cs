using System.Numerics;

namespace Engine;

/// <summary>
/// A component that is notified when a collider on its object starts or stops touching another object. <see cref="Collider.Reports"/> must
/// be set.
/// </summary>
public interface IContactListener
{
    void OnContactEnter(Collider other);
    void OnContactLeave(Collider other);
}

/// <summary>An area that moves, rotates and scales with its object. Colliders detect contacts but don't push each other.</summary>
public abstract class Collider : Component
{
    /// <summary>Whether the <see cref="IContactListener"/>s of the same object are notified of the collider's contacts.</summary>
    public bool Reports { get; set; }

    /// <summary>A bit mask of the layers whose colliders this collider can touch, or 0 for all layers.</summary>
    public int IncludeLayers { get; set; }

    /// <summary>The position of the object in the last contact test, or null if the collider has just appeared.</summary>
    internal Vector2? TestedAt { get; set; }

    /// <summary>The collider's shapes in world coordinates, updated by <see cref="CollectShapes"/>.</summary>
    internal List<Shape> Shapes { get; } = [];

    internal bool Includes(Collider other) => IncludeLayers == 0 || (IncludeLayers >> other.Object.Layer & 1) != 0;

    internal void CollectShapes()
    {
        Shapes.Clear();
        AddShapes(Shapes);
    }

    private protected abstract void AddShapes(List<Shape> shapes);

    protected internal override void OnEnabled()
    {
        TestedAt = null;
        World.Service<ContactSystem>().Add(this);
    }

    protected internal override void OnDisabled() => World.Service<ContactSystem>().Remove(this);

    protected Vector2 WorldPoint(Vector2 offset) => Vector2.Transform(offset, Object.ToWorld);

    protected Vector2 WorldScale => Vector2.Abs(new(Object.Scale.X, Object.Scale.Y));
}

public sealed class CircleCollider : Collider
{
    public Vector2 Offset { get; set; }
    public float Radius { get; set; } = 0.5f;

    private protected override void AddShapes(List<Shape> shapes) =>
        shapes.Add(Shape.Circle(WorldPoint(Offset), Radius * Math.Max(WorldScale.X, WorldScale.Y)));
}

public sealed class BoxCollider : Collider
{
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The angle around z in degrees, which is added to the object's rotation.</summary>
    public float Angle { get; set; }

    /// <summary>Whether the box only adds its area to the <see cref="CompositeCollider"/> on its object or an ancestor.</summary>
    public bool IsPartOfComposite { get; set; }

    private protected override void AddShapes(List<Shape> shapes)
    {
        if (!IsPartOfComposite) CollectOwnShape(shapes);
    }

    internal void CollectOwnShape(List<Shape> shapes) =>
        shapes.Add(Shape.Box(WorldPoint(Offset), Size * WorldScale, Object.Rotation + Angle));
}

/// <summary>Combines <see cref="BoxCollider"/>s on an object and its descendants into one collider.</summary>
public sealed class CompositeCollider : Collider
{
    private readonly List<BoxCollider> boxes = [];

    private protected override void AddShapes(List<Shape> shapes)
    {
        boxes.Clear();
        Object.CollectComponents(boxes);
        foreach (var box in boxes)
            if (box.IsPartOfComposite && box.Enabled) box.CollectOwnShape(shapes);
    }
}
