using System.Xml.Linq;
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Content.Tests;

/// <summary>Checks that texts are legible even in bright light and for players with weak eyesight.</summary>
public sealed class ContrastTests
{
    /// <summary>The smallest contrast ratio between a text and its background (WCAG 2.2, 1.4.3).</summary>
    private const double Legible = 4.5;

    [Theory]
    [InlineData("ink")]
    [InlineData("inkSoft")]
    [InlineData("good")]
    [InlineData("bad")]
    public void Text_without_an_outline_has_enough_contrast_on_cream_panels(string colour)
    {
        var theme = XElement.Load("content/Assets/Prefabs/UI/Theme.xml");
        var text = SKColor.Parse(theme.Elements("Color").First(one => (string?)one.Attribute("name") == colour).Attribute("value")!.Value);

        Assert.All(["common_ui_panel", "common_ui_row_light", "common_ui_row_dark"],
            panel => Assert.InRange(BrightnessOf(FaceOf(panel)) / BrightnessOf(text), Legible, 21));
    }

    private static SKColor FaceOf(string name)
    {
        var sprite = Recipe.Read("content/art/UI_Common.recipe", new ArtSources("content/art")).Sprites.First(sprite => sprite.Name == name);
        using var picture = new SKBitmap(new SKImageInfo(sprite.Width, sprite.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(picture)) sprite.Draw(canvas);
        return picture.GetPixel(sprite.Width / 2, sprite.Height / 2);
    }

    /// <summary>Returns the relative luminance, including the light that every screen reflects.</summary>
    private static double BrightnessOf(SKColor colour) => 0.2126 * Linear(colour.Red) + 0.7152 * Linear(colour.Green) + 0.0722 * Linear(colour.Blue) + 0.05;

    private static double Linear(byte value) => value / 255.0 is var share && share <= 0.04045 ? share / 12.92 : Math.Pow((share + 0.055) / 1.055, 2.4);
}
