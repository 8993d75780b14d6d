using System.Numerics;

namespace Engine.UI;

public enum ScaleMode { Fixed, MatchWidthOrHeight, Expand }

/// <summary>
/// Determines the size of a canvas in canvas units. With <see cref="ScaleMode.MatchWidthOrHeight"/>, the canvas has the reference
/// width or height. With <see cref="ScaleMode.Expand"/>, it is at least as wide and as high as the reference resolution.
/// </summary>
public sealed class CanvasScaler : Component
{
    public ScaleMode Mode { get; set; } = ScaleMode.MatchWidthOrHeight;

    public Vector2 ReferenceResolution { get; set; } = new(1920, 1080);

    /// <summary>
    /// The dimension of the reference resolution that the canvas keeps on screens with another aspect ratio: 0 for the width, 1 for the height.
    /// Values in between are a compromise.
    /// </summary>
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
