using System.Text.Json;
using System.Text.RegularExpressions;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Figures.Motions;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>
/// One figure of content/art/figures/figures.json. Back, Mane, Body, Head, Face, Right and Left list drawings in the folder "parts".
/// </summary>
/// <remarks>Several drawings are separated by spaces, and lie on top of each other. Colors sets the named colours in the drawings.</remarks>
public sealed record FigureRecipe
{
    public required string Name { get; init; }
    public required string Who { get; init; }

    /// <summary>The name of another figure, which provides the motion, drawings and colours that this figure doesn't set.</summary>
    public string? Like { get; init; }

    /// <summary>The way in which the figure fights: a key of <see cref="Blow.Kinds"/>. If null, the figure only stands.</summary>
    /// <remarks>With "none", the figure can't attack or walk, but it can die, cheer and be thrown.</remarks>
    public string? Motion { get; init; }

    /// <summary>The colour of the light that surrounds the figure when it uses a skill.</summary>
    public string Magic { get; init; } = "#FFD86B";

    /// <summary>Drawings on the figure's back, such as a cape, wings or a tail.</summary>
    public string? Back { get; init; }

    /// <summary>Drawings that move with the head and are drawn behind it, such as long hair.</summary>
    public string? Mane { get; init; }

    public string? Body { get; init; }
    public string? Head { get; init; }
    public string? Face { get; init; }

    /// <summary>Drawings for the right hand, such as a sword and a fist.</summary>
    public string? Right { get; init; }
    public string? Left { get; init; }

    public Dictionary<string, string> Colors { get; init; } = [];

    public static IReadOnlyDictionary<string, FigureRecipe> ReadAll(string file)
    {
        try
        {
            var options = new JsonSerializerOptions(JsonSerializerDefaults.Web)
            {
                UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
                ReadCommentHandling = JsonCommentHandling.Skip,
            };
            var text = File.ReadAllText(file);
            var figures = JsonSerializer.Deserialize<RecipeFile>(text, options)!.Figures;
            var recipes = figures.DistinctBy(r => r.Name).ToDictionary(r => r.Name);
            var faults = figures.SelectMany(recipe => recipe.Faults(recipes).Select(fault => $"{file}:{recipe.LineIn(text, figures)}: {recipe.Name}: {fault}")).ToList();
            if (faults.Count > 0) throw new ContentException(string.Join('\n', faults));
            return recipes.ToDictionary(r => r.Key, r => r.Value.Complete(recipes));
        }
        catch (JsonException fault)
        {
            throw new ContentException($"{file}:{fault.LineNumber + 1}: {fault.Message}");
        }
    }

    /// <summary>Returns the number of the line where this figure begins, even if an earlier figure has the same name.</summary>
    private int LineIn(string text, List<FigureRecipe> all)
    {
        var before = all.TakeWhile(other => !ReferenceEquals(other, this)).Count(other => other.Name == Name);
        var begin = Regex.Matches(text, $"\"name\"\\s*:\\s*\"{Regex.Escape(Name)}\"").ElementAtOrDefault(before)?.Index ?? 0;
        return 1 + text.AsSpan(0, begin).Count('\n');
    }

    private IEnumerable<string> Faults(Dictionary<string, FigureRecipe> all)
    {
        if (!ReferenceEquals(all[Name], this)) yield return "another figure has this name";
        if (Like != null && !all.ContainsKey(Like)) yield return $"there is no figure '{Like}' to be like";
        if (Motion is not (null or "none") && !Blow.Kinds.ContainsKey(Motion))
            yield return $"motion '{Motion}' is none of none, {string.Join(", ", Blow.Kinds.Keys)}";
        foreach (var (name, value) in Colors.Append(new("magic", Magic)))
            if (!SKColor.TryParse(value, out _)) yield return $"{name} '{value}' is no colour";
        foreach (var part in string.Join(' ', Back, Mane, Body, Head, Face, Right, Left).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (!File.Exists($"{FigureCommand.PartFolder}/{part}.svg")) yield return $"there is no part '{part}'";
    }

    private FigureRecipe Complete(Dictionary<string, FigureRecipe> all)
    {
        if (Like == null) return this;
        var model = all[Like];
        return this with
        {
            Motion = Motion ?? model.Motion,
            Back = Back ?? model.Back,
            Mane = Mane ?? model.Mane,
            Body = Body ?? model.Body,
            Head = Head ?? model.Head,
            Face = Face ?? model.Face,
            Right = Right ?? model.Right,
            Left = Left ?? model.Left,
            Colors = model.Colors.Concat(Colors).GroupBy(c => c.Key).ToDictionary(c => c.Key, c => c.Last().Value),
        };
    }

    private sealed record RecipeFile(List<FigureRecipe> Figures);
}
