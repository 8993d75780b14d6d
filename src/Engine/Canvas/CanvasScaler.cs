using System.Numerics;

namespace Engine.UI;

public enum ScaleMode { Fixed, MatchWidthOrHeight, Expand }

/// <summary>Says how large a canvas is in its own units. The screen shows the reference size in one direction; with
/// <see cref="ScaleMode.Expand"/> always all of it, and more on one side.</summary>
public sealed class CanvasScaler : Component
{
    public ScaleMode Mode { get; set; } = ScaleMode.MatchWidthOrHeight;

    public Vector2 ReferenceResolution { get; set; } = new(1920, 1080);

    /// <summary>0 keeps the reference width, 1 the reference height, between them a mixture.</summary>
    public float Match { get; set; } = 1;

    /// <summary>The size that the canvas has.</summary>
    public RectNode? Rect => Object.Rect;

    internal Vector2 SizeFor(Vector2 screen)
    {
        if (Mode == ScaleMode.Fixed) return ReferenceResolution;
        var ratio = screen / ReferenceResolution;
        if (Mode == ScaleMode.Expand) return screen / Math.Min(ratio.X, ratio.Y);
        var scale = MathF.Pow(2, float.Lerp(MathF.Log2(ratio.X), MathF.Log2(ratio.Y), Match));
        return screen / scale;
    }
}
