using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>The ways to draw the surface of a shape.</summary>
public enum Finish { Soft, Metal, Glow, Flat, Haze }

/// <summary>Draws flat shapes so that they look like soft toys, lit from the upper left and with a darker outline.</summary>
public static class Clay
{
    private const float RimWidth = 2.2f;
    private const float HazeWidth = 9;

    /// <summary>Returns how far a shape with this finish extends beyond its outline.</summary>
    public static float Margin(Finish finish) => finish switch { Finish.Haze => HazeWidth * 2, Finish.Glow => 12, _ => 2 };

    public static void Draw(SKCanvas canvas, SKPath shape, SKColor color, Finish finish)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        if (finish == Finish.Flat)
        {
            canvas.DrawPath(shape, paint);
            return;
        }

        if (finish == Finish.Haze)
        {
            using var mist = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, HazeWidth);
            paint.MaskFilter = mist;
            canvas.DrawPath(shape, paint);
            return;
        }

        if (finish == Finish.Glow) DrawHalo(canvas, shape, color);
        var box = shape.TightBounds;
        DrawRim(canvas, shape, color);
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(box.MidX - box.Width * .2f, box.Top), new SKPoint(box.MidX + box.Width * .2f, box.Bottom),
            Tones(color, finish), SKShaderTileMode.Clamp);
        canvas.DrawPath(shape, paint);
        paint.Shader.Dispose();

        // Small shapes get less depth, because they would look muddy otherwise.
        var depth = Math.Clamp(Math.Min(box.Width, box.Height) * .13f, .5f, 7);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        DrawEdge(canvas, shape, depth, Shade(color, .62f).WithAlpha(150), -1);
        DrawEdge(canvas, shape, depth * .6f, SKColors.White.WithAlpha((byte)(finish == Finish.Metal ? 190 : 105)), 1);
        canvas.Restore();
    }

    /// <summary>Returns the colour in shadow: darker and slightly violet.</summary>
    public static SKColor Shade(SKColor color, float part)
    {
        const float VioletRed = 58, VioletGreen = 24, VioletBlue = 84;
        var rest = (1 - part) * .45f;
        return new SKColor(Mix(color.Red, VioletRed), Mix(color.Green, VioletGreen), Mix(color.Blue, VioletBlue), color.Alpha);

        byte Mix(byte own, float violet) => (byte)Math.Clamp(own * part + violet * rest, 0, 255);
    }

    private static SKColor Light(SKColor color, float part) => new(
        (byte)(color.Red + (255 - color.Red) * part), (byte)(color.Green + (252 - color.Green) * part),
        (byte)(color.Blue + (235 - color.Blue) * part), color.Alpha);

    private static SKColor[] Tones(SKColor color, Finish finish) => finish switch
    {
        Finish.Metal => [Light(color, .45f), color, Shade(color, .7f), Light(color, .1f)],
        Finish.Glow => [Light(color, .55f), color],
        _ => [Light(color, .16f), color, Shade(color, .86f)],
    };

    private static void DrawRim(SKCanvas canvas, SKPath shape, SKColor color)
    {
        using var rim = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = RimWidth, StrokeJoin = SKStrokeJoin.Round, Color = Shade(color, .42f),
        };
        canvas.DrawPath(shape, rim);
    }

    private static void DrawHalo(SKCanvas canvas, SKPath shape, SKColor color)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        using var halo = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 5, Color = color.WithAlpha(150), MaskFilter = blur };
        canvas.DrawPath(shape, halo);
    }

    /// <summary>Paints a soft band along one side of the shape. The band is the area that a shifted copy of the shape doesn't cover.</summary>
    private static void DrawEdge(SKCanvas canvas, SKPath shape, float depth, SKColor color, int side)
    {
        using var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(side * depth * .7f, side * depth));
        using var field = new SKPathBuilder();
        field.AddRect(SKRect.Inflate(shape.TightBounds, 40, 40));
        using var outside = field.Detach();
        using var band = outside.Op(moved, SKPathOp.Difference);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, depth * .6f);
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = blur };
        canvas.DrawPath(band, paint);
    }
}
