using System.Numerics;

namespace Engine.UI;

public enum ScaleMode { Fixed, MatchWidthOrHeight, Expand }

/// <summary>Determines the size of a canvas in canvas units.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>
    /// How the size of the canvas is chosen: exactly the reference resolution (Fixed), the same width or height (MatchWidthOrHeight), or at
    /// least as large as the reference (Expand).
    /// </summary>
    public ScaleMode Mode { get; set; } = ScaleMode.MatchWidthOrHeight;

    public Vector2 ReferenceResolution { get; set; } = new(1920, 1080);

    /// <summary>
    /// Whether the canvas keeps the width (0) or the height (1) of the reference resolution on other aspect ratios. Values in between blend
    /// the two.
    /// </summary>
    public float Match { get; set; } = 1;

    /// <summary>The rectangle of the canvas.</summary>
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
