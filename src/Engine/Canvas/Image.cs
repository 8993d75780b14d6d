using System.Numerics;

namespace Engine.UI;

public enum ImageFill { All, LeftToRight, RightToLeft, BottomToTop, TopToBottom, Clock }

/// <summary>A picture that fills its rectangle. If the sprite has borders, its corners aren't stretched.</summary>
public class Image : Graphic
{
    private Sprite? sprite;
    private float amount = 1;
    private ImageFill fill;
    private bool keepsShape;
    private float cornerScale = 1;

    /// <summary>The sprite to draw, or null to fill the rectangle with the colour.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set => Set(ref sprite, value);
    }

    /// <summary>The visible fraction of the picture, from 0 to 1. <see cref="Fill"/> determines which part stays visible.</summary>
    public float FillAmount
    {
        get => amount;
        set => Set(ref amount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    public ImageFill Fill
    {
        get => fill;
        set => Set(ref fill, value);
    }

    /// <summary>Whether the picture keeps its aspect ratio instead of filling the rectangle. Ignored for sprites with borders.</summary>
    public bool KeepsShape
    {
        get => keepsShape;
        set => Set(ref keepsShape, value);
    }

    /// <summary>The scale of the sprite's borders, if it has any.</summary>
    public float CornerScale
    {
        get => cornerScale;
        set => Set(ref cornerScale, value);
    }

    public void SetNativeSize()
    {
        if (sprite != null) Rect.Size = sprite.Size;
    }

    /// <summary>The corners of the picture's visible part, as fractions of the whole picture. The y axis points up.</summary>
    private (Vector2 Low, Vector2 High) Part => fill switch
    {
        ImageFill.LeftToRight => (Vector2.Zero, new(amount, 1)),
        ImageFill.RightToLeft => (new(1 - amount, 0), Vector2.One),
        ImageFill.BottomToTop => (Vector2.Zero, new(1, amount)),
        ImageFill.TopToBottom => (new(0, 1 - amount), Vector2.One),
        _ => (Vector2.Zero, Vector2.One),
    };

    protected override void Build(Mesh mesh)
    {
        var color = (Color with { A = Color.A * mesh.Alpha }).Packed;
        var (min, max) = (Rect.Min, Rect.Max);
        var picture = sprite ?? Blank.Sprite;
        if (keepsShape && sprite != null && sprite.Borders == default) (min, max) = Fit(sprite.Size, min, max);
        if (fill == ImageFill.Clock && amount < 1) BuildClock(mesh, picture, min, max, color);
        else if (picture.Borders == default) BuildPlain(mesh, picture, min, max, color);
        else BuildSliced(mesh, picture, min + (max - min) * Part.Low, min + (max - min) * Part.High, color);
    }

    private void BuildPlain(Mesh mesh, Sprite sprite, Vector2 min, Vector2 max, uint color)
    {
        var (low, high) = Part;
        var (pixel, size) = (Pixel(sprite), max - min);
        var corner = new Vector2(sprite.X, sprite.Y);
        mesh.Add(sprite.Texture, (corner + sprite.Size * new Vector2(low.X, 1 - high.Y)) * pixel,
            (corner + sprite.Size * new Vector2(high.X, 1 - low.Y)) * pixel, min + size * low, min + size * high, color);
    }

    /// <summary>Adds the visible sector of a picture that is revealed clockwise, starting at the top.</summary>
    private void BuildClock(Mesh mesh, Sprite sprite, Vector2 min, Vector2 max, uint color)
    {
        const int steps = 16;
        var (pixel, size) = (Pixel(sprite), max - min);
        for (var i = 0; i < steps * amount; i++)
        {
            var quad = mesh.Add(sprite.Texture);
            var end = Math.Min(i + 1, steps * amount) / steps;
            ReadOnlySpan<Vector2> shares = [new(0.5f), Edge(i / (float)steps), Edge((i / (float)steps + end) / 2), Edge(end)];
            for (var corner = 0; corner < 4; corner++)
            {
                var share = shares[corner];
                quad[corner] = new()
                {
                    Position = Vector2.Transform(min + size * share, mesh.ToScreen),
                    Texture = (new Vector2(sprite.X, sprite.Y) + sprite.Size * new Vector2(share.X, 1 - share.Y)) * pixel,
                    Color = color,
                };
            }
        }
    }

    /// <summary>Returns the point where a ray from the centre crosses the edge of the unit square.</summary>
    /// <param name="turn">The direction of the ray, in clockwise turns from the top.</param>
    private static Vector2 Edge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * Math.Max(Math.Abs(sin), Math.Abs(cos)));
    }

    private void BuildSliced(Mesh mesh, Sprite sprite, Vector2 min, Vector2 max, uint color)
    {
        if (max.X <= min.X || max.Y <= min.Y) return;
        var (borders, pixel, size) = (sprite.Borders, Pixel(sprite), max - min);
        // Shrink the corners if the rectangle has no room for them.
        var room = Math.Min(size.X / Math.Max(1, borders.Left + borders.Right), size.Y / Math.Max(1, borders.Top + borders.Bottom));
        var scale = Math.Min(cornerScale, room);
        ReadOnlySpan<float> x = [min.X, min.X + borders.Left * scale, max.X - borders.Right * scale, max.X];
        ReadOnlySpan<float> y = [max.Y, max.Y - borders.Top * scale, min.Y + borders.Bottom * scale, min.Y];
        Span<(float From, float To)> u = stackalloc (float, float)[3], v = stackalloc (float, float)[3];
        Cut(u, sprite.X, sprite.Width, borders.Left, borders.Right, (x[2] - x[1]) / scale);
        Cut(v, sprite.Y, sprite.Height, borders.Top, borders.Bottom, (y[1] - y[2]) / scale);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row] > y[row + 1])
                    mesh.Add(sprite.Texture, new Vector2(u[column].From, v[row].From) * pixel, new Vector2(u[column].To, v[row].To) * pixel,
                        new(x[column], y[row + 1]), new(x[column + 1], y[row]), color);
    }

    /// <summary>Divides one axis of the sprite into two borders and the middle.</summary>
    private static void Cut(Span<(float From, float To)> parts, float start, float length, float before, float after, float room)
    {
        var (from, to, end) = (start + before, start + length - after, start + length);
        // Crop the middle if it is too long, because squeezing it would select a smaller mipmap and blur the lines along the edges.
        var lost = before + after > 0 ? Math.Max(0, to - from - room) / 2 : 0;
        (parts[0], parts[1], parts[2]) = ((start, from), (from + lost, to - lost), (to, end));
    }

    private static Vector2 Pixel(Sprite sprite) => new(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);

    private static (Vector2 Min, Vector2 Max) Fit(Vector2 shape, Vector2 min, Vector2 max)
    {
        var room = max - min;
        var half = shape * Math.Min(room.X / shape.X, room.Y / shape.Y) / 2;
        var middle = (min + max) / 2;
        return (middle - half, middle + half);
    }
}

internal static class Blank
{
    public static Texture Texture { get; } = new("blank", 1, 1, () => [255, 255, 255, 255]);

    public static Sprite Sprite { get; } = new("blank", Texture, 0, 0, 1, 1);
}
