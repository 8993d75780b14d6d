/*
 * Checks a figure's front, back and side skeletons against what battles need from them. Check
 * builds each asset name from a table cell, and Read turns the JSON file into a set of part names
 * and a map of animations, kept for later rows that use the same figure. Errors are reported on
 * the table row that names the figure, not on the asset.
 */
using System.Text.Json;
using Karvex.Tools.Content.Figures;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks that a figure's skeletons have the animations, impact events and named points that battles need.</summary>
internal sealed class Skeletons(AssetFiles assets)
{
    private const string Folder = "Assets/SpineAsset/Character/";
    private const string Impact = "HitFreeze";

    /// <summary>The points of a skeleton that battles use, for projectiles, effects, the HP bar and the upper edge of the face.</summary>
    private static readonly string[] Points = ["projectile_point", "effect_point", "hpbar", "brow"];

    /// <summary>
    /// Null marks a skeleton that has no file, so that it isn't searched for again.
    /// </summary>
    private readonly Dictionary<string, Skeleton?> sets = [];

    /// <summary>
    /// Parts mixes the names of bones and slots, since a required point may be either. The bool
    /// tells whether the animation has the impact event.
    /// </summary>
    private sealed record Skeleton(HashSet<string> Parts, Dictionary<string, bool> Animations);

    /// <summary>Reports missing skeletons, and skeletons without a required point, animation or moment of impact.</summary>
    public void Check(Row row, string column, IEnumerable<string> animations, Checker checker)
    {
        foreach (var facing in new[] { "front", "back", "side" })
        {
            // A cell with "hero_1" gives "hero_1_front_SkeletonData.asset" for the first facing.
            var name = $"{row[column]}_{facing}_SkeletonData.asset";
            if (!assets.Has(Folder, name)) checker.Report.Error(row, column, $"a figure of {FigureCommand.RecipeFile}, which makes {name}");
            if (Read(name) is not { } found) continue;
            foreach (var point in Points.Where(point => !found.Parts.Contains(point)))
                checker.Report.Error(row, column, $"the point \"{point}\" in {name}");
            // The caller's list may repeat a name, and Distinct prevents double reports. An
            // animation needs the impact event if its name contains "attack" or "skill", but
            // "skill_run" is exempt.
            foreach (var animation in animations.Distinct())
                if (!found.Animations.TryGetValue(animation, out var hasImpact))
                    checker.Report.Error(row, column, $"an animation \"{animation}\" in {name}");
                else if (!hasImpact && (animation.Contains("attack") || animation.Contains("skill")) && animation != "skill_run")
                    checker.Report.Error(row, column, $"the event {Impact} in \"{animation}\" of {name}");
        }
    }

    private Skeleton? Read(string name)
    {
        if (sets.TryGetValue(name, out var found)) return found;
        if (assets.PathOf(Folder + name) is { } path)
        {
            using var json = JsonDocument.Parse(File.ReadAllText(path));
            var root = json.RootElement;
            // GetProperty throws if bones, slots or animations is absent, so a malformed skeleton
            // stops the check instead of being reported.
            found = new(
                [.. root.GetProperty("bones").EnumerateArray().Concat(root.GetProperty("slots").EnumerateArray()).Select(NameOf)],
                root.GetProperty("animations").EnumerateObject().ToDictionary(animation => animation.Name, animation => HasImpact(animation.Value)));
        }
        // Stays outside the if, so that a missing file is remembered as well.
        sets.Add(name, found);
        return found;
    }

    /// <summary>
    /// An animation without an events list has no impact. The name must match exactly.
    /// </summary>
    private static bool HasImpact(JsonElement animation) =>
        animation.TryGetProperty("events", out var events) && events.EnumerateArray().Any(item => NameOf(item) == Impact);

    private static string NameOf(JsonElement element) => element.GetProperty("name").GetString()!;
}
