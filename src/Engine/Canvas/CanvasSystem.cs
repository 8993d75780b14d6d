namespace Engine.UI;

/// <summary>Fits all canvases to their cameras and runs their layouts every frame.</summary>
internal sealed class CanvasSystem
{
    public CanvasSystem(World world)
    {
        world.On(FramePhase.Layout, Arrange);
        world.Service<Screen>().Resized += Fit;
    }

    public List<Canvas> Canvases { get; } = [];

    /// <summary>A version number that increases whenever the size or scale of any canvas may have changed.</summary>
    public int FitVersion { get; internal set; }

    /// <summary>
    /// Returns the number of screen pixels per local unit of a widget after all scale tweens have ended, or null if the widget's
    /// scale is 0 or its canvas has no camera.
    /// </summary>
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
