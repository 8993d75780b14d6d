using System.Numerics;

namespace Engine;

/// <summary>Hears of other colliders that touch the object's reporting collider.</summary>
public interface IContactListener
{
    void OnContactEnter(Collider other);
    void OnContactLeave(Collider other);
}

/// <summary>An area that follows its object's position, rotation and scale. Nothing here pushes anything.</summary>
public abstract class Collider : Component
{
    /// <summary>Reports touches to the <see cref="IContactListener"/>s of its own object.</summary>
    public bool Reports { get; set; }

    /// <summary>Bit n: touches colliders on layer n. Without any bit it touches all.</summary>
    public int IncludeLayers { get; set; }

    /// <summary>Where it stood at its last test; none when it has just appeared.</summary>
    internal Vector2? TestedAt { get; set; }

    /// <summary>As they lay when they were last collected.</summary>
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

    /// <summary>Degrees about z, on top of the object's own.</summary>
    public float Angle { get; set; }

    /// <summary>One piece of the shape of the <see cref="CompositeCollider"/> above it; touches nothing by itself.</summary>
    public bool IsPartOfComposite { get; set; }

    private protected override void AddShapes(List<Shape> shapes)
    {
        if (!IsPartOfComposite) CollectOwnShape(shapes);
    }

    internal void CollectOwnShape(List<Shape> shapes) =>
        shapes.Add(Shape.Box(WorldPoint(Offset), Size * WorldScale, Object.Rotation + Angle));
}

/// <summary>The boxes of its object and of those below it, joined into one shape.</summary>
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
