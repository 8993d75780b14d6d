using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Changes the hue, saturation and lightness of all hexadecimal colours and inner shadows in an SVG document.</summary>
/// <param name="Hue">The change in hue, in degrees on the colour wheel.</param>
/// <param name="Saturation">The factor by which the saturation is multiplied.</param>
/// <param name="Lightness">The factor by which the lightness is multiplied.</param>
public readonly partial record struct Recolour(float Hue, float Saturation, float Lightness)
{
    public static readonly Recolour None = new(0, 1, 1);

    public string Apply(string svg)
    {
        if (this == None)
            return svg;
        var self = this;
        svg = HexColour().Replace(svg, m => $"=\"{self.Apply(SKColor.Parse(m.Groups[1].Value)).ToHex()}\"");
        return ShadowColour().Replace(svg, self.ApplyToMatrix);
    }

    public SKColor Apply(SKColor colour)
    {
        colour.ToHsl(out var hue, out var saturation, out var lightness);
        return SKColor.FromHsl(
            (hue + Hue + 360) % 360,
            Math.Clamp(saturation * Saturation, 0, 100),
            Math.Clamp(lightness * Lightness, 0, 100),
            colour.Alpha);
    }

    // Recolours an inner shadow. Its only colour is in the last column of a colour matrix.
    private string ApplyToMatrix(Match match)
    {
        var colour = Apply(new SKColor(Channel(match, 1), Channel(match, 2), Channel(match, 3)));
        return string.Create(CultureInfo.InvariantCulture,
            $"\"0 0 0 0 {colour.Red / 255f} 0 0 0 0 {colour.Green / 255f} 0 0 0 0 {colour.Blue / 255f} ");
    }

    private static byte Channel(Match match, int group) =>
        (byte)Math.Round(float.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture) * 255);

    [GeneratedRegex("(?<!href)=\"(#(?:[0-9a-fA-F]{6}|[0-9a-fA-F]{3}))\"")]
    private static partial Regex HexColour();

    [GeneratedRegex("\"0 0 0 0 ([0-9.]+) 0 0 0 0 ([0-9.]+) 0 0 0 0 ([0-9.]+) ")]
    private static partial Regex ShadowColour();
}

internal static class ColourText
{
    public static string ToHex(this SKColor colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
}
