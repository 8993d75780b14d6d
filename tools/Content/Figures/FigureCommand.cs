namespace Karvex.Tools.Content.Figures;

public static class FigureCommand
{
    public const string RecipeFile = "content/art/figures/figures.json";

    /// <summary>Whatever the looks of a figure depend on.</summary>
    public static IEnumerable<string> Sources() =>
        [RecipeFile, .. Directory.GetFiles("content/art/figures/parts", "*.svg", SearchOption.AllDirectories), .. Directory.GetFiles("tools/Content/Figures", "*.cs")];
}
