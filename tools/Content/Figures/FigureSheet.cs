/*
 * Lays out figures in a grid and saves each grid as a PNG file through FigureCommand. The public
 * Draw selects the recipes and calls the private Draw once for each overview, with DrawSides or
 * DrawActions as the callback that fills a grid cell. The overview of animations is left out if no
 * selected figure can fight.
 */
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Draws two overviews of figures: one shows each figure from the front, back and side, the other shows its animations.</summary>
public static class FigureSheet
{
    private const float Width = 150, Height = 175;

    /// <summary>The width of the area for each animation in the overview of animations. Attacks extend far beyond the figure.</summary>
    private const float ActionWidth = 240;

    /// <summary>
    /// Names are prefixes: "hero_0" selects hero_01 and hero_02. An empty collection selects all
    /// figures.
    /// </summary>
    public static void Draw(IReadOnlyCollection<string> names)
    {
        var all = FigureRecipe.ReadAll(FigureCommand.RecipeFile).Values;
        ContentException.ThrowIfUnknown("figure", names, name => all.Any(r => r.Name.StartsWith(name)));
        var recipes = all.Where(r => names.Count == 0 || names.Any(r.Name.StartsWith)).ToList();
        // At least one column is needed even without recipes, because the row count is divided by
        // it. Each cell has room for three directions and the small red figure.
        Draw("figures", recipes, Math.Clamp(recipes.Count, 1, 3), 4 * Width, DrawSides);
        var fighters = recipes.Where(r => r.Motion is not (null or "none")).ToList();
        if (fighters.Count == 0) return;
        // The figure with the most animations determines the width for all rows.
        var animations = fighters.Max(r => new FigureStage(r, Facing.Side).Data.Animations.Length);
        Draw("actions", fighters, 1, animations * ActionWidth, DrawActions);
    }

    private static void Draw(string name, List<FigureRecipe> recipes, int columns, float width, Action<SKCanvas, FigureRecipe> draw)
    {
        // Rounds up: 7 figures in 3 columns need 9 / 3 = 3 rows.
        var rows = (recipes.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo((int)(columns * width), (int)(rows * Height)));
        using var font = new SKFont(Lettering.Base, 11);
        using var ink = new SKPaint { IsAntialias = true };
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xE8, 0xD4, 0xA2));
        for (var i = 0; i < recipes.Count; i++)
        {
            canvas.Save();
            canvas.Translate(i % columns * width, i / columns * Height);
            canvas.DrawText(recipes[i].Name, 5, 12, SKTextAlign.Left, font, ink);
            // Moves the origin to where the figure stands. The callbacks may move and scale the
            // canvas further, because Restore undoes it before the next cell.
            canvas.Translate(Width / 2, Height - 15);
            draw(canvas, recipes[i]);
            canvas.Restore();
        }

        FigureCommand.Save(surface, name);
    }

    private static void DrawSides(SKCanvas canvas, FigureRecipe recipe)
    {
        foreach (var facing in Enum.GetValues<Facing>())
        {
            new FigureStage(recipe, facing, "blue").Draw(canvas);
            canvas.Translate(Width, 0);
        }

        canvas.Scale(.5f);
        new FigureStage(recipe, Facing.Front, "red").Draw(canvas);
    }

    private static void DrawActions(SKCanvas canvas, FigureRecipe recipe)
    {
        var stage = new FigureStage(recipe, Facing.Side, "blue");
        foreach (var animation in stage.Data.Animations)
        {
            // Shows the moment just after the first event, or a pose at 45% of the duration if
            // there are no events: 0.9 s into an animation of 2 s.
            stage.Draw(canvas, animation.Name, animation.Events.Count > 0 ? animation.Events[0].Time + .02f : animation.Duration * .45f);
            canvas.Translate(ActionWidth, 0);
        }
    }
}
