/*
 * Renders the templates whose keys match the given names into one tall picture, a row per
 * template. Draw picks and sorts the keys, then DrawRow plays each one on a single shared
 * EffectStage, advancing it step by step and copying a picture after each step. Because the stage
 * carries over from row to row, each row has to remove its effect before the next begins.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Figures;
using SkiaSharp;

namespace Karvex.Tools.Content.Effects;

/// <summary>Draws an overview of visual effects and projectiles. Each row shows the frames of one effect side by side.</summary>
internal static class EffectFilm
{
    private const string Folder = "Assets/Prefabs/Battle/";
    private const int Frames = 9;

    /// <summary>The time for which endless effects are shown, in seconds.</summary>
    private const float EndlessLength = 1.8f;

    /// <summary>
    /// Each frame is drawn at 60 % of the stage's side, rounded down to whole pixels.
    /// </summary>
    private const int Side = (int)(EffectStage.Side * 0.6f);

    /// <param name="names">Parts of template names. If there are none, all templates are drawn.</param>
    public static void Draw(IReadOnlyCollection<string> names)
    {
        var stage = new EffectStage();
        var all = stage.World.Service<ContentSystem>().Index.Keys
            .Where(key => key.StartsWith(Folder + "VisualEffect/", StringComparison.Ordinal)
                || key.StartsWith(Folder + "Projectile/", StringComparison.Ordinal)).Order(StringComparer.Ordinal).ToList();
        // Each name must occur in at least one key, with matching case, so a mistyped name is
        // reported before anything is drawn.
        ContentException.ThrowIfUnknown("effect or projectile", names, name => all.Exists(key => key.Contains(name, StringComparison.Ordinal)));
        var keys = all.FindAll(key => names.Count == 0 || names.Any(name => key.Contains(name, StringComparison.Ordinal)));
        using var surface = SKSurface.Create(new SKImageInfo(Frames * Side, keys.Count * Side));
        for (var row = 0; row < keys.Count; row++) DrawRow(stage, keys[row], surface.Canvas, row * Side);
        FigureCommand.Save(surface, "effects");
    }

    private static void DrawRow(EffectStage stage, string key, SKCanvas canvas, float top)
    {
        var shown = stage.Show(key);
        var length = LengthOf(shown);
        using var font = new SKFont(Lettering.Base, 13);
        using var ink = new SKPaint { IsAntialias = true, Color = key.Contains("_UI_") ? SKColors.White : SKColors.Black };
        using var smooth = new SKPaint { IsAntialias = true };
        for (var (frame, time) = (0, 0f); frame < Frames; frame++)
        {
            // Take more frames at the beginning of an effect, because most of its movement happens there.
            var next = length * MathF.Pow((frame + 0.5f) / Frames, 1.4f);
            // The stage runs on from where it stands, so it gets the difference between the two
            // times. With a length of 1.8, the first picture is at about 0.03 seconds, the second
            // at 0.15 and the last at 1.66.
            stage.Run(next - time);
            time = next;
            using var picture = stage.TakePicture();
            canvas.DrawImage(picture, SKRect.Create(frame * Side, top, Side, Side),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), smooth);
            canvas.DrawText($"{(frame == 0 ? Path.GetFileNameWithoutExtension(key) + " " : "")}{time:0.00}",
                frame * Side + 4, top + 14, SKTextAlign.Left, font, ink);
        }

        shown.Destroy();
        stage.Run(0.02f);
    }

    /// <summary>
    /// A duration of 0 or less, another component type or no component at all falls through to
    /// EndlessLength.
    /// </summary>
    private static float LengthOf(SceneObject shown) => shown.GetComponent<Quillon.Battle.PoolObject>() switch
    {
        VisualEffect { duration: > 0 } effect => effect.duration,
        ProjectileSkyFall { fallDuration: > 0 } falling => falling.fallDuration,
        Projectile { duration: > 0 } projectile => projectile.duration,
        _ => EndlessLength,
    };
}
