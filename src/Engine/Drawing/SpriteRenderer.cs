namespace Engine;

/// <summary>Draws a sprite in the world.</summary>
public sealed class SpriteRenderer : Component, IDrawable, IHasAlpha
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public Shading Shading { get; set; }
    public SortingLayer SortingLayer { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>Whether the lights of the scene tint the sprite.</summary>
    public bool IsLit { get; set; }

    public bool IsMasked { get; set; }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public void Draw(Painter painter)
    {
        if (Sprite != null) painter.Sprite(Sprite, Object.ToWorld, IsLit ? Color * painter.Light : Color, Shading);
    }
}
