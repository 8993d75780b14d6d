using System.Numerics;

namespace Engine.UI;

public enum ScaleMode { Fixed, MatchWidthOrHeight, Expand }

/// <summary>Determines the size of a canvas in canvas units.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>
    /// Whether the canvas has exactly the reference resolution, keeps its width or height, or is at least as wide and as high.
    /// </summary>
    public ScaleMode Mode { get; set; } = ScaleMode.MatchWidthOrHeight;

    public Vector2 ReferenceResolution { get; set; } = new(1920, 1080);

    /// <summary>The side of the reference resolution that the canvas keeps on other aspect ratios, from 0 (width) to 1 (height).</summary>
    public float Match { get; set; } = 1;

    /// <summary>The rectangle of the canvas on the same object.</summary>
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
