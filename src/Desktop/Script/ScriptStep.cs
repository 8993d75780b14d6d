using System.Globalization;
using Engine;
using Karvex.Desktop.Start;

namespace Karvex.Desktop.Script;

internal enum Verb { Wait, Click, Drag, Type, Key, Sleep, Shot, Expect, Quit }

/// <summary>A line of a script.</summary>
internal sealed record ScriptStep(string Place, string Line, Verb Verb)
{
    /// <summary>The first argument of the step: an object, text, key or file.</summary>
    public string What { get; private init; } = "";

    /// <summary>The second argument of the step: the target of a drag, or the expected text.</summary>
    public string Then { get; private init; } = "";

    public float Seconds { get; private init; }

    public Key Key { get; private init; }

    /// <summary>Reads a script. Empty lines and lines that start with # are ignored. All errors are reported at once.</summary>
    public static List<ScriptStep> Read(string path)
    {
        if (!File.Exists(path)) throw new StartFailure($"--script: there is no file '{path}'");
        var steps = new List<ScriptStep>();
        var mistakes = new List<string>();
        var number = 0;
        foreach (var line in File.ReadLines(path).Select(line => line.Trim()))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            if (Parse($"{path}:{number}", line) is { } step) steps.Add(step);
            else mistakes.Add($"{path}:{number}: '{line}' is no step; --help lists them");
        }

        return mistakes.Count == 0 ? steps : throw new StartFailure(string.Join('\n', mistakes));
    }

    private static ScriptStep? Parse(string place, string line)
    {
        var words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        var rest = words.Length > 1 ? words[1] : "";
        var halves = rest.Split(' ', 2, StringSplitOptions.TrimEntries);
        if (!Enum.TryParse<Verb>(words[0], ignoreCase: true, out var verb) || char.IsDigit(words[0][0])) return null;
        var step = new ScriptStep(place, line, verb) { What = rest };
        return verb switch
        {
            Verb.Quit => rest.Length == 0 ? step : null,
            Verb.Drag or Verb.Expect => halves.Length == 2 ? step with { What = halves[0], Then = halves[1] } : null,
            Verb.Sleep => float.TryParse(rest, CultureInfo.InvariantCulture, out var time) && time >= 0 ? step with { Seconds = time } : null,
            Verb.Key => Enum.TryParse<Key>(rest, ignoreCase: true, out var key) && key != Key.None ? step with { Key = key } : null,
            _ => rest.Length > 0 ? step : null,
        };
    }
}
