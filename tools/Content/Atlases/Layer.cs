/*
 * Parses one layer of a recipe line and later draws it onto the canvas of its sprite. Recipe calls
 * Parse and then Check while it reads, so that mistakes are reported with their line, whereas Draw
 * runs only when the sprite is drawn. Only Parse sets the options. Draw places the picture, covers
 * it with paint, and finally applies outline, shadow, light and alpha to the result as a whole.
 */
using System.Globalization;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>One layer of a sprite: a picture that is scaled to fit the sprite.</summary>
/// <remarks>
/// A recipe describes a layer by the picture's name, followed by options such as scale=0.8. Unknown options set variables of the SVG file. Lengths
/// are fractions of the sprite's shorter side.
/// </remarks>
internal sealed class Layer
{
    /// <summary>
    /// Also receives mistyped options, which Check then rejects.
    /// </summary>
    private readonly Dictionary<string, string> variables = [];
    private Recolour recolour = Recolour.None;
    private SKPoint move;
    private float scale = 1, turn, alpha = 1, outlineWidth, shadow;
    private bool flip, stretch;
    private SKColor outline, light = SKColors.White;
    private SKColor[]? paint;
    private float[]? view;

    public required string Source { get; init; }

    public static Layer Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var layer = new Layer { Source = words[0] };
        foreach (var word in words.AsSpan(1))
        {
            // Splits at the first "=" only: "at=.1,.2" gives "at" and ".1,.2", while a bare word
            // such as "flip" gets an empty value.
            var at = word.IndexOf('=');
            layer.Set(at < 0 ? word : word[..at], at < 0 ? "" : word[(at + 1)..]);
        }
        return layer;
    }

    private void Set(string key, string value)
    {
        switch (key)
        {
            case "at": var xy = value.Split(','); move = new SKPoint(Real(xy[0]), Real(xy[1])); break;
            case "scale": scale = Real(value); break;
            case "turn": turn = Real(value); break;
            // "view=left,top,width" fills the sprite with a part of the picture, measured in the units of the picture.
            case "view": view = [.. value.Split(',').Select(Real)]; break;
            case "flip": flip = true; break;
            case "stretch": stretch = true; break;
            case "alpha": alpha = Real(value); break;
            case "hue": recolour = recolour with { Hue = Real(value) }; break;
            case "saturation": recolour = recolour with { Saturation = Real(value) }; break;
            case "lightness": recolour = recolour with { Lightness = Real(value) }; break;
            case "paint": paint = [.. value.Split(',').Select(SKColor.Parse)]; break;
            // Tints the picture, for example for a scene at night.
            case "light": light = SKColor.Parse(value); break;
            case "shadow": shadow = Real(value); break;
            case "outline": var parts = value.Split(','); outline = SKColor.Parse(parts[0]); outlineWidth = Real(parts[1]); break;
            default: variables[key] = value; break;
        }
    }

    /// <summary>Throws if the picture is missing, or if the recipe sets a variable that the picture doesn't have.</summary>
    public void Check(ArtSources art, InputSet inputs)
    {
        var text = art.Compose(Source, inputs);
        // A variable counts only where the picture uses it with a fallback value: top=#F0605A
        // needs "var(--top," in the text.
        foreach (var name in variables.Keys)
            if (!text.Contains($"var(--{name},"))
                throw new FormatException($"'{name}' is neither a layer word nor a variable of the picture");
    }

    public SKSize Measure(ArtSources art, InputSet inputs)
    {
        // Skips the recolouring, which has no bearing on the size.
        using var picture = art.Load(Source, Recolour.None, variables, inputs);
        return picture.CullRect.Size;
    }

    public void Draw(SKCanvas canvas, SKSize size, ArtSources art, InputSet inputs)
    {
        using var picture = art.Load(Source, recolour, variables, inputs);
        var unit = Math.Min(size.Width, size.Height);
        using var filter = Filter(unit);
        using var lighting = light == SKColors.White ? null : SKColorFilter.CreateLighting(light, SKColors.Black);
        // This paint takes effect at the last Restore, on the finished layer. Shapes that overlap
        // within the picture therefore don't show through each other when alpha is below 1.
        using var layerPaint = new SKPaint { ImageFilter = filter, ColorFilter = lighting, Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        canvas.SaveLayer(layerPaint);
        canvas.Save();
        // The height of the view follows from the sprite's proportions: for a sprite of 200 x 100,
        // a view 50 wide is 25 high, so it fits exactly at scale 4.
        Place(canvas, size, unit, view is [var left, var top, var width]
            ? SKRect.Create(left, top, width, width * size.Height / size.Width) : picture.CullRect);
        canvas.DrawPicture(picture);
        canvas.Restore();
        // The inner Restore has undone Place, so the gradient follows the sprite's height and
        // ignores the layer's turn and scale.
        if (paint is not null)
            Cover(canvas, size);
        canvas.Restore();
    }

    /// <summary>
    /// The steps act on the picture in reverse order: its centre moves to the origin, then it is
    /// scaled and flipped, turned, and moved to its place. Turning and flipping thus happen around
    /// the centre. In a sprite of 200 x 100, at=.1,0 puts that centre at (110, 50). A source of 50
    /// x 50 is scaled by 2, or by 4 and 2 with stretch.
    /// </summary>
    private void Place(SKCanvas canvas, SKSize size, float unit, SKRect source)
    {
        canvas.Translate(size.Width / 2 + move.X * unit, size.Height / 2 + move.Y * unit);
        canvas.RotateDegrees(turn);
        var fit = Math.Min(size.Width / source.Width, size.Height / source.Height);
        canvas.Scale(
            scale * (flip ? -1 : 1) * (stretch ? size.Width / source.Width : fit),
            scale * (stretch ? size.Height / source.Height : fit));
        canvas.Translate(-source.MidX, -source.MidY);
    }

    private void Cover(SKCanvas canvas, SKSize size)
    {
        // For a height of 100, the gradient runs from y = 20 to 80, with plain end colours beyond.
        // SrcIn keeps the alpha of the layer and replaces its colours.
        using var shader = paint!.Length == 1
            ? SKShader.CreateColor(paint[0])
            : SKShader.CreateLinearGradient(new SKPoint(0, size.Height * .2f), new SKPoint(0, size.Height * .8f), paint, SKShaderTileMode.Clamp);
        using var cover = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcIn };
        canvas.DrawPaint(cover);
    }

    private SKImageFilter? Filter(float unit)
    {
        // A null input stands for the layer itself, which is merged on top of its outline. The
        // shadow takes that result as input, so the outline casts a shadow too.
        SKImageFilter? filter = null;
        if (outlineWidth > 0)
            filter = SKImageFilter.CreateMerge(Outline(outlineWidth * unit), null);
        if (shadow > 0)
            filter = SKImageFilter.CreateDropShadow(0, shadow * unit, shadow * unit / 2,
                shadow * unit / 2, new SKColor(0x1A, 0x12, 0x30, 0x90), filter);
        return filter;
    }

    /// <summary>Creates an outline by blurring the picture and making the faint edge opaque. This keeps the outline round at corners.</summary>
    private SKImageFilter Outline(float width)
    {
        // The new alpha is 16 * alpha - 0.96: blurred alpha up to .06 vanishes, and from about .12
        // it is opaque. The short ramp between them keeps the edge smooth.
        const float Gain = 16, FaintestAlpha = .06f;
        var solid = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, outline.Red / 255f,
            0, 0, 0, 0, outline.Green / 255f,
            0, 0, 0, 0, outline.Blue / 255f,
            0, 0, 0, Gain, -Gain * FaintestAlpha,
        ]);
        return SKImageFilter.CreateColorFilter(solid, SKImageFilter.CreateBlur(width / 1.35f, width / 1.35f));
    }

    /// <summary>
    /// Reads "0.8" alike under any regional settings. Recipe reports the FormatException of a bad
    /// number with its line.
    /// </summary>
    private static float Real(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
