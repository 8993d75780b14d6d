namespace Engine;

/// <summary>A component that draws something in the world. A canvas is also a drawable, and draws all its widgets.</summary>
public interface IDrawable
{
    SortingLayer SortingLayer { get; }

    /// <summary>The order within the sorting layer. Components with higher values are drawn in front.</summary>
    int SortingOrder { get; }

    /// <summary>A bit mask of the layers on which the component draws.</summary>
    int LayerMask => 1 << ((Component)this).Object.Layer;

    /// <summary>Whether the component is visible only through a <see cref="SpriteMask"/>.</summary>
    bool IsMasked => false;

    void Draw(Painter painter);
}

/// <summary>Draws all visible <see cref="IDrawable"/>s, sorted by camera, sorting layer, sorting order and position in the tree.</summary>
public sealed class Renderer
{
    private readonly World world;
    private readonly List<Camera> cameras = [];
    private readonly List<IDrawable> drawables = [];
    private readonly List<Entry> visible = [];
    private long collectedAt = -1;

    public Renderer(World world)
    {
        this.world = world;
        world.On(FramePhase.Draw, Draw);
    }

    /// <summary>The painter, or null if the game runs without a window.</summary>
    public Painter? Painter { get; set; }

    /// <summary>Whether the window is hidden. While it is hidden, the game continues without being drawn.</summary>
    public bool IsHidden { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>The active cameras in the order in which they draw, from back to front.</summary>
    internal List<Camera> Cameras
    {
        get
        {
            cameras.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Id.CompareTo(b.Id));
            return cameras;
        }
    }

    internal List<Light> Lights { get; } = [];

    internal List<SpriteMask> Masks { get; } = [];

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    /// <summary>Draws the last frame again if some of its pictures were missing. Must be called before a screenshot is saved.</summary>
    public void Complete()
    {
        if (Painter is not { IsIncomplete: true } painter) return;
        var before = painter.FirstSight;
        painter.FirstSight = FirstSight.Waited;
        Draw();
        painter.FirstSight = before;
    }

    private void Draw()
    {
        if (IsHidden || Painter is not { } painter) return;
        painter.Begin(Background);
        if (collectedAt != world.TreeVersion) Collect();
        painter.Light = AddLights();
        foreach (var camera in Cameras) Draw(camera, painter);
        painter.Flush();
    }

    private void Draw(Camera camera, Painter painter)
    {
        painter.View = camera.View;
        painter.LayerMask = camera.LayerMask;
        visible.Clear();
        for (var i = 0; i < drawables.Count; i++)
        {
            var component = (Component)drawables[i];
            if (!component.IsRunning || (camera.LayerMask & drawables[i].LayerMask) == 0) continue;
            visible.Add(new(drawables[i], (int)drawables[i].SortingLayer, drawables[i].SortingOrder, i));
        }

        visible.Sort();
        foreach (var entry in visible)
        {
            if (entry.What.IsMasked) DrawThroughMasks(entry.What, camera, painter);
            else entry.What.Draw(painter);
        }

        painter.Flush();
    }

    private void DrawThroughMasks(IDrawable what, Camera camera, Painter painter)
    {
        foreach (var mask in Masks)
        {
            if ((camera.LayerMask >> mask.Object.Layer & 1) == 0) continue;
            painter.PushClip(mask.AreaIn(painter.View));
            what.Draw(painter);
            painter.PopClip();
        }
    }

    private Color AddLights()
    {
        if (Lights.Count == 0) return Color.White;
        var sum = Color.Black;
        foreach (var light in Lights)
            sum = new(sum.R + light.Color.R * light.Color.A, sum.G + light.Color.G * light.Color.A, sum.B + light.Color.B * light.Color.A);
        return new(Math.Min(1, sum.R), Math.Min(1, sum.G), Math.Min(1, sum.B));
    }

    /// <summary>
    /// Collects all drawables in tree order. Hidden drawables are included, because the list isn't collected again when they are shown.
    /// </summary>
    private void Collect()
    {
        collectedAt = world.TreeVersion;
        drawables.Clear();
        foreach (var root in world.Scenes.Active.Roots) root.CollectComponents(drawables, includeHidden: true);
        foreach (var root in world.Scenes.Kept.Roots) root.CollectComponents(drawables, includeHidden: true);
    }

    private readonly record struct Entry(IDrawable What, int Layer, int Order, int Tree) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Layer != other.Layer ? Layer.CompareTo(other.Layer)
            : Order != other.Order ? Order.CompareTo(other.Order)
            : Tree.CompareTo(other.Tree);
    }
}
