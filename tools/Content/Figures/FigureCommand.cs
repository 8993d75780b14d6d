namespace Karvex.Tools.Content.Figures;

public static class FigureCommand
{
    public const string RecipeFile = "content/art/figures/figures.json";
}
