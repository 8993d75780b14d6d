using System.Numerics;

namespace Engine.UI;

/// <summary>Covers its rectangle with a colour, except for a hole that lets touches through.</summary>
public sealed class CutOut : Graphic
{
    private Sprite? shape;

    /// <summary>The rectangle that isn't covered. It can belong to any object on the canvas.</summary>
    public RectNode? Hole { get; set; }

    /// <summary>A sprite that is drawn over the hole to give it another shape: transparent inside, opaque outside.</summary>
    public Sprite? Shape
    {
        get => shape;
        set => Set(ref shape, value);
    }

    protected override int ContentVersion => Hole == null ? 0 : HashCode.Combine(Hole.Object.PlaceVersion, Hole.Version);

    internal override bool Catches(Vector2 worldPoint) => base.Catches(worldPoint) && Hole?.Contains(worldPoint) != true;

    protected override void Build(Mesh mesh)
    {
        var color = (Color with { A = Color.A * mesh.Alpha }).Packed;
        var (min, max) = (Rect.Min, Rect.Max);
        if (Hole == null)
        {
            mesh.Add(Blank.Texture, default, Vector2.One, min, max, color);
            return;
        }

        var from = Vector2.Clamp(ToOwn(Hole.Min), min, max);
        var to = Vector2.Clamp(ToOwn(Hole.Max), min, max);
        Fill(mesh, min, new(max.X, from.Y), color);
        Fill(mesh, new(min.X, to.Y), max, color);
        Fill(mesh, new(min.X, from.Y), new(from.X, to.Y), color);
        Fill(mesh, new(to.X, from.Y), new(max.X, to.Y), color);
        if (shape == null) return;
        var (pictureFrom, pictureTo) = shape.Area;
        mesh.Add(shape.Texture, pictureFrom, pictureTo, from, to, color);
    }

    private Vector2 ToOwn(Vector2 point) => Object.ToLocal(Vector2.Transform(point, Hole!.Object.ToWorld));

    private static void Fill(Mesh mesh, Vector2 min, Vector2 max, uint color)
    {
        if (max.X > min.X && max.Y > min.Y) mesh.Add(Blank.Texture, default, Vector2.One, min, max, color);
    }
}
