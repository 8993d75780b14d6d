using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour, with red, green, blue and alpha from 0 to 1. Red, green and blue aren't premultiplied by alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);

    /// <summary>The colour as the four bytes R, G, B and A, premultiplied by alpha. Vertices contain colours in this format.</summary>
    public uint Packed =>
        Byte(R * A) | Byte(G * A) << 8 | Byte(B * A) << 16 | Byte(A) << 24;

    /// <summary>
    /// Returns the packed colour. Additive colours get an alpha of 0, which lets them share a draw call with normal colours.
    /// </summary>
    public uint PackedFor(Shading how) => how == Shading.Additive ? Packed & 0x00FFFFFF : Packed;

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color from, Color to, float t)
    {
        var v = Vector4.Lerp(new(from.R, from.G, from.B, from.A), new(to.R, to.G, to.B, to.A), t);
        return new(v.X, v.Y, v.Z, v.W);
    }

    /// <summary>Parses a colour such as "#RRGGBB" or "#RRGGBBAA". The "#" is optional.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        if (text.Length == 6) value = value << 8 | 0xFF;
        color = new((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; expected #RRGGBB or #RRGGBBAA.");

    public override string ToString() =>
        $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
