namespace Engine;

/// <summary>A component that draws something in the world or holds a whole canvas.</summary>
public interface IDrawable
{
    SortingLayer SortingLayer { get; }

    /// <summary>Within the sorting layer, larger is further to the front.</summary>
    int SortingOrder { get; }

    /// <summary>Bit n: something of it lies on layer n.</summary>
    int LayerMask => 1 << ((Component)this).Object.Layer;

    void Draw(Painter painter);
}

/// <summary>Draws all shown drawables through all cameras: camera, sorting layer, sorting order, tree order.</summary>
public sealed class Renderer
{
    private readonly World world;
    private readonly List<Camera> cameras = [];
    private readonly List<IDrawable> drawables = [];
    private readonly List<Entry> visible = [];

    public Renderer(World world)
    {
        this.world = world;
        world.On(FramePhase.Draw, Draw);
    }

    /// <summary>None without a window.</summary>
    public Painter? Painter { get; set; }

    public Color Background { get; set; } = Color.Black;

    private void Draw()
    {
        if (Painter is not { } painter) return;
        painter.Begin(Background);
        cameras.Clear();
        Collect(cameras);
        cameras.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Id.CompareTo(b.Id));
        drawables.Clear();
        Collect(drawables);
        foreach (var camera in cameras) Draw(camera, painter);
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
        foreach (var entry in visible) entry.What.Draw(painter);
        painter.Flush();
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var root in world.Scenes.Active.Roots) root.CollectComponents(found);
        foreach (var root in world.Scenes.Kept.Roots) root.CollectComponents(found);
    }

    private readonly record struct Entry(IDrawable What, int Layer, int Order, int Tree) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Layer != other.Layer ? Layer.CompareTo(other.Layer)
            : Order != other.Order ? Order.CompareTo(other.Order)
            : Tree.CompareTo(other.Tree);
    }
}
