using System.Text.RegularExpressions;

namespace Karvex.Tools.Content.Atlases;

/// <summary>
/// The shorthand of recipe files. Examples:
/// <code>
/// let red = top=#F0605A bottom=#9C1C2E      $red stands for the text on the right
/// let under(x; y) = kit/shadow at=$x,$y     under(.1; .2) stands for "kit/shadow at=.1,.2"
/// demo_{sky,fair} = demo/{1}                defines the sprites demo_sky and demo_fair; {1} is the value from the first braces in the name
/// coin_{a,b}_{01..24} = coins/{1}-{2}       defines 48 sprites; {2} is the value from the second braces
/// </code>
/// </summary>
internal sealed partial class RecipeText
{
    private readonly Dictionary<string, (string[] Parameters, string Text)> definitions = [];

    public void Define(string definition)
    {
        var match = Definition().Match(definition);
        if (!match.Success)
            throw new FormatException("expected: let name(parameters) = text");
        var parameters = match.Groups[2].Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        definitions[match.Groups[1].Value] = (parameters, match.Groups[3].Value);
    }

    /// <summary>Expands a line of a recipe into the names and texts of the sprites that it defines.</summary>
    public IEnumerable<(string Name, string Text)> Expand(string name, string text)
    {
        var groups = Group().Matches(name).Select(group => Choices(group.Groups[1].Value)).ToArray();
        foreach (var choice in Combine(groups))
        {
            var next = 0;
            var full = Group().Replace(name, _ => choice[next++]);
            yield return (full, Resolve(Repeat().Replace(text, m => choice[int.Parse(m.Groups[1].Value) - 1])));
        }
    }

    private static string[] Choices(string group)
    {
        var range = group.Split("..");
        if (range.Length != 2)
            return group.Split(',');
        int first = int.Parse(range[0]), last = int.Parse(range[1]);
        return [.. Enumerable.Range(first, last - first + 1).Select(n => n.ToString().PadLeft(range[0].Length, '0'))];
    }

    private static IEnumerable<string[]> Combine(string[][] groups) =>
        groups.Aggregate<string[], IEnumerable<string[]>>([[]],
            (all, group) => all.SelectMany(head => group.Select(tail => (string[])[.. head, tail])));

    private string Resolve(string text)
    {
        for (var round = 0; Use().IsMatch(text); round++)
        {
            if (round == 20)
                throw new FormatException("definitions that refer to each other endlessly");
            text = Use().Replace(text, Insert);
        }
        return text;
    }

    private string Insert(Match use)
    {
        var name = use.Groups["constant"].Success ? use.Groups["constant"].Value : use.Groups["name"].Value;
        if (!definitions.TryGetValue(name, out var definition))
            throw new FormatException($"'{name}' is not defined");
        var values = use.Groups["values"].Success ? use.Groups["values"].Value.Split(';', StringSplitOptions.TrimEntries) : [];
        if (values.Length != definition.Parameters.Length)
            throw new FormatException($"'{name}' takes {definition.Parameters.Length} values, not {values.Length}");
        var text = definition.Text;
        for (var i = 0; i < values.Length; i++)
            text = Regex.Replace(text, $@"\${definition.Parameters[i]}\b", values[i].Replace("$", "$$"));
        return text;
    }

    [GeneratedRegex(@"^(\w+)(?:\(([^)]*)\))?\s*=\s*(.*)$")]
    private static partial Regex Definition();

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Group();

    [GeneratedRegex(@"\{(\d)\}")]
    private static partial Regex Repeat();

    [GeneratedRegex(@"\$(?<constant>\w+)|\b(?<name>\w+)\((?<values>[^()]*)\)")]
    private static partial Regex Use();
}
