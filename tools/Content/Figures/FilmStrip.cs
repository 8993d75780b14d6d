/*
 * Renders a contact sheet that shows how a figure's animations progress over time. Draw looks up
 * the recipe, checks the facing and animation names, and builds one FigureStage that serves the
 * whole sheet. Each cell moves the canvas origin to the figure's base, lets the stage draw one
 * moment, and restores the canvas before writing its label. The finished surface goes to
 * FigureCommand.Save.
 */
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Draws the frames of animations side by side, with one row for each animation.</summary>
public static class FilmStrip
{
    private const int Frames = 12;
    private const float Width = 150, Height = 200;

    public static void Draw(string name, string facing, IReadOnlyList<string> animations)
    {
        var figures = FigureRecipe.ReadAll(FigureCommand.RecipeFile);
        ContentException.ThrowIfUnknown("figure", [name], figures.ContainsKey);
        // TryParse also accepts numbers such as "7", so IsDefined rejects those that match no
        // facing.
        if (!Enum.TryParse<Facing>(facing, ignoreCase: true, out var side) || !Enum.IsDefined(side))
            throw new ContentException($"{facing}: expected front, back or side");
        var stage = new FigureStage(figures[name], side, "blue");
        ContentException.ThrowIfUnknown("animation", animations, animation => stage.Data.Animations.Any(a => a.Name == animation));
        // An empty list selects all animations. Rows follow the skeleton's order, not the order of
        // the request.
        var rows = stage.Data.Animations.Where(a => animations.Count == 0 || animations.Contains(a.Name)).ToList();
        using var surface = SKSurface.Create(new SKImageInfo((int)(Frames * Width), (int)(rows.Count * Height)));
        using var font = new SKFont(Lettering.Base, 12);
        using var ink = new SKPaint { IsAntialias = true };
        using var line = new SKPaint { Color = new SKColor(0, 0, 0, 40) };
        surface.Canvas.Clear(new SKColor(0xE8, 0xD4, 0xA2));
        for (var row = 0; row < rows.Count; row++)
        {
            for (var frame = 0; frame < Frames; frame++)
            {
                // Dividing by Frames - 1 makes the last cell show the exact end: cell 11 of 12
                // gets the full duration.
                var time = rows[row].Duration * frame / (Frames - 1);
                surface.Canvas.Save();
                surface.Canvas.Translate((frame + .45f) * Width, (row + 1) * Height - 30);
                surface.Canvas.DrawLine(-60, 0, 60, 0, line);
                stage.Draw(surface.Canvas, rows[row].Name, time);
                surface.Canvas.Restore();
                surface.Canvas.DrawText($"{rows[row].Name} {time:0.00}", frame * Width + 4, row * Height + 14, SKTextAlign.Left, font, ink);
            }
        }

        FigureCommand.Save(surface, $"film_{name}_{facing}");
    }
}
