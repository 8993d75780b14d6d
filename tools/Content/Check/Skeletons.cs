using System.Text.Json;

namespace Karvex.Tools.Content.Check;

/// <summary>The animations of the skeleton sets, and which of them have a moment of impact.</summary>
internal sealed class Skeletons(AssetFiles assets)
{
    private const string Folder = "Assets/SpineAsset/Character/";
    private const string Impact = "HitFreeze";

    private readonly Dictionary<string, Dictionary<string, bool>?> sets = [];

    /// <summary>Reports a set that lacks a facing, an animation or the impact in one that needs it.</summary>
    public void Check(Row row, string column, IEnumerable<string> animations, Checker checker)
    {
        foreach (var facing in new[] { "front", "back", "side" })
        {
            var name = $"{row[column]}_{facing}_SkeletonData.asset";
            if (!assets.Has(Folder, name)) checker.Report.Error(row, column, $"a skeleton set with {Folder}{name}");
            if (Read(name) is not { } found) continue;
            foreach (var animation in animations.Distinct())
                if (!found.TryGetValue(animation, out var hasImpact))
                    checker.Report.Error(row, column, $"an animation \"{animation}\" in {name}");
                else if (!hasImpact && (animation.Contains("attack") || animation.Contains("skill")) && animation != "skill_run")
                    checker.Report.Error(row, column, $"the event {Impact} in \"{animation}\" of {name}");
        }
    }

    private Dictionary<string, bool>? Read(string name)
    {
        if (sets.TryGetValue(name, out var found)) return found;
        if (assets.PathOf(Folder + name) is { } path)
        {
            using var json = JsonDocument.Parse(File.ReadAllText(path));
            found = json.RootElement.GetProperty("animations").EnumerateObject()
                .ToDictionary(animation => animation.Name, animation => animation.Value.TryGetProperty("events", out var events) && events.EnumerateArray().Any(item => item.GetProperty("name").GetString() == Impact));
        }
        sets.Add(name, found);
        return found;
    }
}
