using System.Numerics;
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Content.Tests;

/// <summary>Checks that pictures of the same shape differ for colour-blind players, too. One man in twelve can't tell red from green.</summary>
public sealed class ColourBlindnessTests
{
    /// <summary>The CIELAB distance from which small pictures seem to have different colours at a glance.</summary>
    private const float ClearlyOther = 20;

    /// <summary>The same for pictures that together fill a large part of the screen.</summary>
    private const float OtherArea = 15;

    /// <summary>Matrices that turn linear RGB into what people without red or green cones see (Machado et al. 2009).</summary>
    private static readonly Vector3[][] sights =
    [
        [new(0.152286f, 1.052583f, -0.204868f), new(0.114503f, 0.786281f, 0.099216f), new(-0.003882f, -0.048116f, 1.051998f)],
        [new(0.367322f, 0.860646f, -0.227968f), new(0.280085f, 0.672501f, 0.047413f), new(-0.011820f, 0.042940f, 0.968881f)],
    ];

    private static readonly Lazy<AtlasPlan> atlas = new(static () => Read("UI_Common")), battleAtlas = new(static () => Read("UI_Battle"));

    [Theory]
    [InlineData("common_icons_star_1", "common_icons_star_2")]
    [InlineData("common_icons_star_2", "common_icons_star_3")]
    [InlineData("common_icons_star_3", "common_icons_star_4")]
    [InlineData("common_ui_gauge_hp_ally", "common_ui_gauge_hp_enemy")]
    public void Pictures_that_differ_only_in_colour_can_be_distinguished_by_colour_blind_players(string one, string other)
    {
        var (first, second) = (MeanOf(SpriteOf(atlas, one)), MeanOf(SpriteOf(atlas, other)));

        Assert.All(sights, sight => Assert.InRange(Vector3.Distance(Seen(first, sight), Seen(second, sight)), ClearlyOther, 200));
    }

    [Theory]
    [InlineData("battle_ui_cell_blue_light")]
    [InlineData("battle_ui_cell_blue_dark")]
    public void Colour_blind_players_can_tell_their_half_of_every_board_from_the_other_half(string name)
    {
        var own = MeanOf(SpriteOf(battleAtlas, name));
        var others = battleAtlas.Value.Sprites.Where(static sprite => sprite.Name.StartsWith("battle_ui_cell_") && !sprite.Name.Contains("_blue_")).ToList();
        Assert.NotEmpty(others);
        Assert.All(others, other => Assert.All(sights, sight =>
            Assert.InRange(Vector3.Distance(Seen(own, sight), Seen(MeanOf(other), sight)), OtherArea, 200)));
    }

    private static AtlasPlan Read(string name) => Recipe.Read($"content/art/{name}.recipe", new ArtSources("content/art"));

    private static Sprite SpriteOf(Lazy<AtlasPlan> plan, string name) => plan.Value.Sprites.First(sprite => sprite.Name == name);

    /// <summary>Returns the mean colour of all opaque pixels, in linear RGB.</summary>
    private static Vector3 MeanOf(Sprite sprite)
    {
        using var picture = new SKBitmap(new SKImageInfo(sprite.Width, sprite.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(picture)) sprite.Draw(canvas);
        var pixels = picture.Pixels.Where(static pixel => pixel.Alpha == 255).ToList();
        return pixels.Aggregate(Vector3.Zero, static (sum, pixel) => sum + new Vector3(Linear(pixel.Red), Linear(pixel.Green), Linear(pixel.Blue))) / pixels.Count;
    }

    private static float Linear(byte value) => MathF.Pow(value / 255f, 2.2f);

    private static Vector3 Seen(Vector3 colour, Vector3[] sight) =>
        Lab(Vector3.Clamp(new(Vector3.Dot(sight[0], colour), Vector3.Dot(sight[1], colour), Vector3.Dot(sight[2], colour)), Vector3.Zero, Vector3.One));

    private static Vector3 Lab(Vector3 colour)
    {
        var x = MathF.Cbrt(Vector3.Dot(new(0.4339f, 0.3762f, 0.1899f), colour));
        var y = MathF.Cbrt(Vector3.Dot(new(0.2126f, 0.7152f, 0.0722f), colour));
        var z = MathF.Cbrt(Vector3.Dot(new(0.0178f, 0.1095f, 0.8727f), colour));
        return new(116 * y - 16, 500 * (x - y), 200 * (y - z));
    }
}
