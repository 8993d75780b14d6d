/*
 * Brings the output folder in line with the recipes: files of vanished recipes are deleted, then
 * each recipe whose stamp no longer matches its inputs is built. Recipes build in parallel, and
 * their content errors are gathered and thrown together, so one bad recipe doesn't stop the
 * others. The folders are relative, so the working directory must contain them.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Rebuilds the atlases whose sources have changed since the last build.</summary>
public static partial class AtlasCommand
{
    public const string OutputFolder = "artifacts/content/Assets/Images/Atlas";

    private const string CodeFolder = "tools/Content/Atlases";

    public static void Build()
    {
        Directory.CreateDirectory(OutputFolder);
        var art = new ArtSources("content/art");
        var recipes = Directory.GetFiles(art.Folder, "*.recipe");
        DeleteAllBut([.. recipes.Select(static path => Path.GetFileNameWithoutExtension(path))], OutputFolder);
        var stale = recipes.Where(static path => !InputSet.IsCurrent(StampOf(path))).ToList();
        var errors = new ConcurrentBag<string>();
        Parallel.ForEach(stale, path =>
        {
            // An exception without any content error isn't caught here and ends the build as a
            // failure of the tool.
            try
            {
                BuildOne(path, art);
            }
            catch (Exception e) when (ContentException.FaultsIn(e) is { Count: > 0 } faults)
            {
                faults.ForEach(errors.Add);
            }
        });
        if (!errors.IsEmpty)
            throw new ContentException(string.Join('\n', errors.Order(StringComparer.Ordinal)));
    }

    /// <summary>Deletes the files of all other atlases. Otherwise, the game would still find the pictures of deleted recipes.</summary>
    internal static void DeleteAllBut(HashSet<string> atlases, string folder)
    {
        foreach (var path in Directory.GetFiles(folder))
            if (FileOfAtlas().Match(Path.GetFileName(path)) is { Success: true } file && !atlases.Contains(file.Groups[1].Value)) File.Delete(path);
    }

    private static void BuildOne(string path, ArtSources art)
    {
        var watch = Stopwatch.StartNew();
        // With the stamp gone, a build that fails halfway leaves the atlas stale, so the next run
        // tries again.
        File.Delete(StampOf(path));
        var plan = Recipe.Read(path, art);
        // Makes the tool's own code an input, so a change in this folder makes all atlases stale.
        foreach (var code in Directory.GetFiles(CodeFolder, "*.cs"))
            plan.Inputs.Add(code);
        AtlasWriter.Write(plan, OutputFolder);
        // Must follow Write, because drawing the layers still passes this input set to the art
        // sources.
        plan.Inputs.WriteStamp(StampOf(path));
        Console.WriteLine($"{plan.Name}: {plan.Sprites.Count} pictures in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    private static string StampOf(string recipe) => Path.Combine(OutputFolder, Path.GetFileNameWithoutExtension(recipe) + ".stamp");

    /// <summary>
    /// The first group is the atlas name: "ui.atlas" and "ui.0.png" both give "ui". Files of
    /// another form don't match and are kept.
    /// </summary>
    [GeneratedRegex(@"^(.+)\.(?:atlas|stamp|\d+\.png)$")]
    private static partial Regex FileOfAtlas();
}
