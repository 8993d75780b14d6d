using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Lets SVG texts use the game's own fonts; without them a picture would depend on the machine that draws it.</summary>
internal static class Lettering
{
    private const string Folder = "content/Assets/Resources_moved/Object/Fonts";

    private static readonly Lazy<CustomTypefaceProvider[]> Fonts = new(() =>
        [.. Directory.GetFiles(Folder, "*.ttf").Order(StringComparer.Ordinal).Select(path => new CustomTypefaceProvider(path, 0))]);

    public static SKTypeface Base => Fonts.Value[0].Typeface!;

    public static void AddTo(SKSvg svg, string text)
    {
        if (!text.Contains("<text"))
            return;
        for (var i = 0; i < Fonts.Value.Length; i++)
            svg.Settings.TypefaceProviders!.Insert(i, Fonts.Value[i]);
    }
}
