using System.Diagnostics;
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Builds the skeletons and atlases of all figures if any source file has changed. Each direction has its own atlas.</summary>
public static class FigureCommand
{
    public const string RecipeFile = "content/art/figures/figures.json";
    public const string PartFolder = "content/art/figures/parts";

    private const string OutputFolder = "artifacts/content/Assets/SpineAsset";
    private const string CodeFolder = "tools/Content/Figures";

    /// <summary>The resolution of the pictures, in pixels per unit of the drawings.</summary>
    /// <remarks>
    /// A cell is 100 units wide, which is 108 pixels on a 1920x1080 screen. Raid bosses are drawn twice as large, and some windows show heroes up to
    /// three times as large.
    /// </remarks>
    private const float PixelsPerUnit = 2.2f;

    /// <summary>Returns the files that determine how figures look, including the code that draws them.</summary>
    public static IEnumerable<string> Sources() =>
    [
        RecipeFile, .. Directory.GetFiles(PartFolder, "*.svg", SearchOption.AllDirectories),
        .. Directory.GetFiles(CodeFolder, "*.cs", SearchOption.AllDirectories),
    ];

    public static void Build()
    {
        const string Stamp = OutputFolder + "/figures.stamp";
        if (InputSet.IsCurrent(Stamp)) return;
        var watch = Stopwatch.StartNew();
        Directory.CreateDirectory(OutputFolder + "/Character");
        Directory.CreateDirectory(OutputFolder + "/Atlas");
        File.Delete(Stamp);
        var inputs = new InputSet();
        foreach (var source in Sources()) inputs.Add(source);
        var recipes = FigureRecipe.ReadAll(RecipeFile).Values;
        foreach (var facing in Enum.GetValues<Facing>())
        {
            // Write the skeletons for one direction first, and then an atlas with all the pictures that these skeletons show.
            var pieces = recipes.AsParallel().AsOrdered().SelectMany(recipe => WriteSkeleton(recipe, facing)).ToList();
            var sprites = pieces.Concat(CommonArt.Pieces.Values).Select(MakeSprite).ToList();
            AtlasWriter.Write(new($"CharacterSpineAtlas_{facing}", PixelsPerUnit * Rig.UnitsPerCell, sprites, inputs), OutputFolder + "/Atlas");
        }

        DeleteAllBut([.. recipes.SelectMany(static recipe => Enum.GetValues<Facing>().Select(facing => FileOf(recipe, facing)))]);
        inputs.WriteStamp(Stamp);
        Console.WriteLine($"figures: {recipes.Count()} in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    public static void Save(SKSurface surface, string sheet)
    {
        Directory.CreateDirectory("artifacts/sheets");
        using var image = surface.Snapshot();
        using var file = File.Create($"artifacts/sheets/{sheet}.png");
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(file);
        Console.WriteLine(file.Name);
    }

    private static IEnumerable<Piece> WriteSkeleton(FigureRecipe recipe, Facing facing)
    {
        var skeleton = new FigureSkeleton(recipe, facing);
        File.WriteAllText($"{OutputFolder}/Character/{FileOf(recipe, facing)}", skeleton.Write());
        return skeleton.Pieces;
    }

    private static string FileOf(FigureRecipe recipe, Facing facing) => $"{recipe.Name}_{facing.ToString().ToLowerInvariant()}_SkeletonData.asset";

    /// <summary>Deletes the files of all other figures. Otherwise, the game would still find removed figures.</summary>
    private static void DeleteAllBut(HashSet<string> files)
    {
        foreach (var path in Directory.GetFiles(OutputFolder + "/Character").Where(path => !files.Contains(Path.GetFileName(path)))) File.Delete(path);
    }

    private static Sprite MakeSprite(Piece piece)
    {
        var size = new SKSizeI((int)MathF.Ceiling(piece.Box.Width * PixelsPerUnit), (int)MathF.Ceiling(piece.Box.Height * PixelsPerUnit));
        return new(piece.Name, size.Width, size.Height, canvas =>
        {
            canvas.Scale(size.Width / piece.Box.Width, size.Height / piece.Box.Height);
            canvas.Translate(-piece.Box.Left, -piece.Box.Top);
            piece.Draw(canvas);
        });
    }
}
