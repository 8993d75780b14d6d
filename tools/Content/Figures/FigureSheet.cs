using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>All figures from all sides, and once as small as on a board, to be looked at.</summary>
public static class FigureSheet
{
    private const float CellWidth = 150, CellHeight = 175;

    public static void Draw(IReadOnlyCollection<string> names)
    {
        var recipes = FigureRecipe.ReadAll(FigureCommand.RecipeFile).Values
            .Where(r => names.Count == 0 || names.Any(n => r.Name.StartsWith(n))).ToList();
        var columns = Math.Clamp(recipes.Count, 1, 3);
        var rows = (recipes.Count + columns - 1) / columns;
        var scale = recipes.Count > 12 ? 1.2f : 1.4f;
        const float Width = CellWidth * 3 + 60;
        using var surface = SKSurface.Create(new SKImageInfo((int)(columns * Width * scale), (int)(rows * CellHeight * scale)));
        surface.Canvas.Clear(new SKColor(0xE8, 0xD4, 0xA2));
        surface.Canvas.Scale(scale);
        for (var i = 0; i < recipes.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * Width, i / columns * CellHeight);
            DrawRow(surface.Canvas, recipes[i]);
            surface.Canvas.Restore();
        }

        FigureCommand.Save(surface, "figures");
    }

    private static void DrawRow(SKCanvas canvas, FigureRecipe recipe)
    {
        using var ink = new SKPaint { IsAntialias = true };
        canvas.DrawText(recipe.Name, 5, 12, SKTextAlign.Left, new SKFont(Lettering.Base, 11), ink);
        foreach (var facing in Enum.GetValues<Facing>())
        {
            canvas.Save();
            canvas.Translate(CellWidth * ((int)facing + .5f), CellHeight - 15);
            new FigureStage(recipe, facing, "blue").Draw(canvas);
            canvas.Restore();
        }

        canvas.Translate(CellWidth * 3 + 28, CellHeight - 20);
        canvas.Scale(.45f);
        new FigureStage(recipe, Facing.Front, "red").Draw(canvas);
    }
}
