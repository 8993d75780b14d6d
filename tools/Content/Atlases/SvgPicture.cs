using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Converts SVG text into a picture that can be drawn at any size.</summary>
public static partial class SvgPicture
{
    public static SKPicture Read(string text)
    {
        using var svg = new SKSvg();
        Lettering.AddTo(svg, text);
        var picture = svg.FromSvg(ColourMatrix().Replace(text, Repair)) ?? throw new FormatException("no drawable SVG");
        // Return a recording of the picture, because the picture itself is disposed together with its SKSvg.
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(picture.CullRect).DrawPicture(picture);
        return recorder.EndRecording();
    }

    /// <summary>Corrects two faults in the colour matrices of SVG filters.</summary>
    private static string Repair(Match matrix)
    {
        var values = matrix.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Svg.Skia multiplies the constant column by 255, which makes nearly all tinted shadows white.
        for (var i = 4; i < values.Length; i += 5)
            values[i] = (float.Parse(values[i], CultureInfo.InvariantCulture) / 255).ToString(CultureInfo.InvariantCulture);
        // The inner shadows of the emoji pictures multiply the alpha value by 127, which makes their edges jagged.
        if (values is [.., "127", _])
            values[^2] = "1";
        return $"values=\"{string.Join(' ', values)}\"";
    }

    [GeneratedRegex("(?<=<feColorMatrix[^>]*)values=\"([^\"]*)\"")]
    private static partial Regex ColourMatrix();
}
