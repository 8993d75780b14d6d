using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Makes text in SVG files use the game's own fonts, so that the pictures look the same on every machine.</summary>
internal static class Lettering
{
    private static readonly Lazy<SKTypeface[]> Fonts = new(() => [.. Files().Select(file => SKTypeface.FromFile(file))]);

    public static SKTypeface Base => Fonts.Value[0];

    /// <summary>Returns the game's font with this name, or the base font for any other name.</summary>
    /// <remarks>Compares PostScript names, because Windows leaves "Bold" out of the family name.</remarks>
    public static SKTypeface Find(string family) => Array.Find(Fonts.Value, font => font.PostScriptName == family) ?? Base;

    public static void AddTo(SKSvg svg, string text)
    {
        if (IsIn(text)) svg.Settings.TypefaceProviders!.Insert(0, new GameFonts());
    }

    /// <summary>Adds the font files to the inputs of a picture that contains text, so that it is drawn again when a font changes.</summary>
    public static void AddTo(InputSet inputs, string text)
    {
        if (!IsIn(text)) return;
        foreach (var file in Files()) inputs.Add(file);
    }

    private static IEnumerable<string> Files() =>
        Directory.GetFiles("content/Assets/Resources_moved/Object/Fonts", "*.ttf").Order(StringComparer.Ordinal);

    private static bool IsIn(string text) => text.Contains("<text");

    /// <summary>Finds the game's fonts for text in SVG files. Unknown names get the base font, because text without a font isn't drawn.</summary>
    private sealed class GameFonts : ITypefaceProvider
    {
        // Ignore the requested weight, because each font has only one.
        public SKTypeface FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
            Find(family);
    }
}
