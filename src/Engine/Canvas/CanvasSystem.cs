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

    /// <summary>Of a widget whose ancestors all have the scale 1; none on a canvas that lies in the world.</summary>
    public float? PixelsPerUnit(Widget widget) =>
        widget.Object.GetComponentInParents<Canvas>() is { Camera: not null } canvas
            ? widget.World.Service<Screen>().Height / canvas.Rect.Height
            : null;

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
