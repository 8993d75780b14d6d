namespace Engine.UI;

/// <summary>Knows all canvases and keeps them fitted to their cameras.</summary>
internal sealed class CanvasSystem
{
    public CanvasSystem(World world)
    {
        world.On(FramePhase.Layout, Arrange);
        world.Service<Screen>().Resized += Fit;
    }

    public List<Canvas> Canvases { get; } = [];

    /// <summary>Rises when a canvas has got another size or scale.</summary>
    public int Fits { get; internal set; }

    /// <summary>Of a widget when nothing moves; none on a canvas that lies in the world.</summary>
    public static float? PixelsPerUnit(Widget widget)
    {
        var scale = 1f;
        for (var node = widget.Object; node != null; node = node.Parent)
        {
            if (node.GetComponent<Canvas>() is { } canvas)
                return canvas.Camera == null || scale <= 0 ? null : scale * widget.World.Service<Screen>().Height / canvas.Rect.Height;
            scale *= (node.GetComponent<IChangesScale>()?.FinalScale ?? node.LocalScale).Y;
        }

        return null;
    }

    public void Add(Canvas canvas) => Canvases.Add(canvas);

    public void Remove(Canvas canvas) => Canvases.Remove(canvas);

    private void Arrange()
    {
        Fit();
        for (var i = 0; i < Canvases.Count; i++)
            if (Canvases[i].IsRunning) Canvases[i].Object.Rebuild();
    }

    private void Fit()
    {
        for (var i = 0; i < Canvases.Count; i++) Canvases[i].Fit();
    }
}
