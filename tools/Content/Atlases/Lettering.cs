using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Lets SVG texts use the game's own fonts; without them a picture would depend on the machine that draws it.</summary>
internal static class Lettering
{
    private static readonly Lazy<SKTypeface[]> Fonts = new(() => [.. Files().Select(file => SKTypeface.FromFile(file))]);

    public static SKTypeface Base => Fonts.Value[0];

    /// <summary>The game's font of this name; the base font for any other. Windows leaves "Bold" out of the family's name.</summary>
    public static SKTypeface Find(string family) => Array.Find(Fonts.Value, font => font.PostScriptName == family) ?? Base;

    public static void AddTo(SKSvg svg, string text)
    {
        if (IsIn(text)) svg.Settings.TypefaceProviders!.Insert(0, new GameFonts());
    }

    /// <summary>A picture with text changes with the fonts.</summary>
    public static void AddTo(InputSet inputs, string text)
    {
        if (!IsIn(text)) return;
        foreach (var file in Files()) inputs.Add(file);
    }

    private static IEnumerable<string> Files() =>
        Directory.GetFiles("content/Assets/Resources_moved/Object/Fonts", "*.ttf").Order(StringComparer.Ordinal);

    private static bool IsIn(string text) => text.Contains("<text");

    /// <summary>
    /// Each font has one weight, whatever a text asks for. An unknown name gets
    /// the base font: without any, nothing would be drawn.
    /// </summary>
    private sealed class GameFonts : ITypefaceProvider
    {
        public SKTypeface FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
            Find(family);
    }
}
