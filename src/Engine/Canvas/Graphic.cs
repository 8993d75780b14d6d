using System.Numerics;

namespace Engine.UI;

/// <summary>A visible widget. Its quads are cached and only rebuilt when something has changed that affects them.</summary>
public abstract class Graphic : Widget, IHasAlpha, IPictured
{
    private readonly Mesh mesh = new();
    private Color color = Color.White;
    private LastPicture lastPicture;
    private Seen seen;
    private bool isDirty = true;

    /// <summary>The tint of the picture or text.</summary>
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    public float Alpha
    {
        get => color.A;
        set => Color = color with { A = value };
    }

    /// <summary>Whether the widget catches touches on its rectangle, even while it is transparent.</summary>
    public bool IsTouchTarget { get; set; } = true;

    /// <summary>Whether the widget is drawn in greyscale, to mark something as unavailable.</summary>
    public bool IsGrey { get; set; }

    internal void Draw(PaintQueue queue, in Matrix3x2 view, float alpha, ClipArea? clip)
    {
        var now = new Seen(Object.PlaceVersion, Rect.Version, view, alpha, ContentVersion);
        if (isDirty || now != seen)
        {
            seen = now;
            isDirty = false;
            mesh.Begin(Object.ToWorld * view, alpha);
            if (alpha * color.A > 0) Build(mesh);
            mesh.End();
        }

        lastPicture = new(mesh, IsGrey ? Shading.GreyScale : Shading.Normal, clip, World.Clock.Frame);
        queue.Add(lastPicture);
    }

    LastPicture IPictured.LastPicture => lastPicture;

    /// <summary>Whether a touch at this world position hits the widget.</summary>
    internal virtual bool Catches(Vector2 worldPoint) => Rect.Contains(worldPoint);

    /// <summary>
    /// A version number for everything outside the widget that affects its quads. The quads are rebuilt when this number changes.
    /// </summary>
    protected virtual int ContentVersion => 0;

    /// <summary>Adds the quads that draw the widget between <see cref="RectNode.Min"/> and <see cref="RectNode.Max"/>.</summary>
    protected abstract void Build(Mesh mesh);

    protected void MarkDirty() => isDirty = true;

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isDirty = true;
    }

    private readonly record struct Seen(int Place, int Rect, Matrix3x2 View, float Alpha, int Content);
}
