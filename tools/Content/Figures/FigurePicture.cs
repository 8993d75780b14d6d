using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Draws figures at rest, for thumbnails, portraits and illustrations.</summary>
public static class FigurePicture
{
    private const string Folder = "figure/";

    /// <summary>The area that a recorded picture shows. It is the same for all figures, so that they stay in proportion.</summary>
    private static readonly SKRect Frame = new(-80, -158, 80, 18);

    private static readonly Lazy<IReadOnlyDictionary<string, FigureRecipe>> Recipes = new(() => FigureRecipe.ReadAll(FigureCommand.RecipeFile));

    /// <summary>Whether an art source is a figure, such as figure/hero_01 or figure/hero_01/side.</summary>
    public static bool IsName(string source) => source.StartsWith(Folder, StringComparison.Ordinal);

    public static SKPicture Record(string source, InputSet inputs)
    {
        Check(source, inputs);
        var (recipe, facing) = Find(source);
        using var recorder = new SKPictureRecorder();
        new FigureStage(recipe, facing).Draw(recorder.BeginRecording(Frame));
        return recorder.EndRecording();
    }

    /// <summary>Checks that the figure exists, and adds the files that it depends on.</summary>
    /// <returns>An empty string instead of the picture's SVG text, because figures have no variables that a recipe could set.</returns>
    public static string Check(string source, InputSet inputs)
    {
        Find(source);
        foreach (var file in FigureCommand.Sources()) inputs.Add(file);
        return "";
    }

    private static (FigureRecipe Recipe, Facing Facing) Find(string source)
    {
        var words = source[Folder.Length..].Split('/');
        if (!Recipes.Value.TryGetValue(words[0], out var recipe)) throw new FormatException($"{source}: there is no figure '{words[0]}'");
        if (words.Length == 1) return (recipe, Facing.Front);
        return Enum.TryParse<Facing>(words[1], true, out var facing) ? (recipe, facing)
            : throw new FormatException($"{source}: '{words[1]}' is none of front, back and side");
    }
}
