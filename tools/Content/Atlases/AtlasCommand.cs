using System.Collections.Concurrent;
using System.Diagnostics;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Builds the atlases whose sources changed since the last time.</summary>
public static class AtlasCommand
{
    public const string OutputFolder = "artifacts/content/Assets/Images/Atlas";

    private const string CodeFolder = "tools/Content/Atlases";

    public static void Build()
    {
        Directory.CreateDirectory(OutputFolder);
        var art = new ArtSources("content/art");
        var stale = Directory.GetFiles(art.Folder, "*.recipe").Where(static path => !InputSet.IsCurrent(StampOf(path))).ToList();
        var errors = new ConcurrentBag<string>();
        Parallel.ForEach(stale, path =>
        {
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

    private static void BuildOne(string path, ArtSources art)
    {
        var watch = Stopwatch.StartNew();
        File.Delete(StampOf(path));
        var plan = Recipe.Read(path, art);
        foreach (var code in Directory.GetFiles(CodeFolder, "*.cs"))
            plan.Inputs.Add(code);
        AtlasWriter.Write(plan, OutputFolder);
        plan.Inputs.WriteStamp(StampOf(path));
        Console.WriteLine($"{plan.Name}: {plan.Sprites.Count} pictures in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    private static string StampOf(string recipe) => Path.Combine(OutputFolder, Path.GetFileNameWithoutExtension(recipe) + ".stamp");
}
