/*
 * Turns the text of a tune into notes. The constructor works in two passes: Read sorts each line
 * into a setting or a line of the latest part, and Place then puts the parts behind each other as
 * voices. Place therefore sees the last bar length in the text, while bar lines ("|") are checked
 * against the one read so far. Mistakes in the text surface as FormatException, to which the
 * constructor adds the file and line.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Karvex.Tools.Content.Sounds;

/// <summary>The reading of a tune's text.</summary>
public sealed partial class Tune
{
    /// <summary>
    /// Semitones above c, indexed by letter from a to g. Octaves start at c, so a and b have the
    /// highest values.
    /// </summary>
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];

    /// <summary>The loudness of each dynamic, in decibels.</summary>
    private static readonly Dictionary<string, double> Dynamics = new()
    {
        ["pp"] = -16, ["p"] = -12, ["mp"] = -8, ["mf"] = -4, ["f"] = 0, ["ff"] = 4,
    };

    public Tune(string text, string file)
    {
        // Declared outside the try block so that the catch block can report it. While parts are
        // placed, it is the line of the part's heading.
        var number = 0;
        try
        {
            foreach (var line in text.Split('\n'))
            {
                number++;
                // A comment needs a space after "#", which keeps sharps intact: "f#3 g3 # slow"
                // becomes "f#3 g3".
                var plain = line.Split("# ")[0].Trim();
                if (plain.Length > 0) Read(plain, number);
            }

            foreach (var part in parts)
            {
                number = part.Number;
                Place(part);
            }
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{file}:{number}: {fault.Message}");
        }
    }

    /// <summary>Converts a note such as "c4", "f#3" or "bb5" to semitones above c0. The note a4 (440 Hz) is 57.</summary>
    internal static int Step(string note)
    {
        if (!Regex.IsMatch(note, "^[a-g][#b]?[0-8]$")) throw new FormatException($"'{note}' is no note; expected such as c4, f#3 or eb5.");
        // For example, "bb5" is 11 - 1 + 5 * 12 = 70.
        return Steps[note[0] - 'a'] + (note.Length == 2 ? 0 : note[1] == '#' ? 1 : -1) + (note[^1] - '0') * 12;
    }

    private void Read(string text, int number)
    {
        var (word, value) = text.Split(' ', 2) is [var first, var second] ? (first, second) : (text, "");
        if (word == "part") parts.Add(new(number, []));
        else if (word == "tempo") Tempo = Number(value);
        else if (word == "bar") Bar = Number(value);
        else if (word == "room") room = Number(value);
        else if (parts.Count > 0) parts[^1].Lines.Add(ReadLine(text, number));
        else throw new FormatException($"'{word}', expected tempo, bar, room or part.");
    }

    private Line ReadLine(string text, int number)
    {
        var colon = text.IndexOf(':');
        if (colon < 0) throw new FormatException("expected a colon after the instrument.");
        var head = text[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A line without dynamics gets the single level mf; "p mf p" gives -12, -4, -12, between
        // which LoudnessOf interpolates.
        var line = new Line(Find(Instrument.All, head[0]), number, [.. head[1..].DefaultIfEmpty("mf").Select(word => Find(Dynamics, word))]);
        var length = 1.0;
        foreach (var word in Unroll(text[(colon + 1)..]))
        {
            if (word != "|") AddNotes(line, word, ref length);
            else if (!IsMultiple(line.Beats, Bar)) throw new FormatException($"a bar line after {line.Beats} beats, expected whole bars of {Bar}.");
        }

        return line;
    }

    /// <summary>Adds the notes of a word such as "c4+e4:2" to the end of a line.</summary>
    /// <param name="length">The length of notes without a length of their own, in beats.</param>
    private static void AddNotes(Line line, string word, ref double length)
    {
        var colon = word.IndexOf(':');
        // The new length also reaches the caller's variable, so in "e5:2 g5" both notes last 2
        // beats.
        if (colon > 0) length = Number(word[(colon + 1)..]);
        // Notes joined by "+" share one start. The loudness of 0 is provisional, because Place
        // replaces it.
        foreach (var name in (colon > 0 ? word[..colon] : word).Split('+'))
            if (name != "-") line.Notes.Add(new(line.Instrument, line.Beats, length, name, StepOf(line.Instrument, name), 0));
        line.Beats += length;
    }

    /// <summary>Returns the pitch of a note, or -1 for a drum.</summary>
    private static int StepOf(Instrument instrument, string name)
    {
        if (instrument.Name == "drums") return instrument.Has(name) ? -1 : throw new FormatException($"'{name}' is no drum.");
        return instrument.Has(Step(name)) ? Step(name) : throw new FormatException($"{instrument.Name} can't play '{name}'.");
    }

    /// <summary>Splits a line into notes. Writes out repeated notes, and joins simultaneous notes (in square brackets) with "+".</summary>
    private static List<string> Unroll(string text)
    {
        // Must run before the split at spaces: "[c4 e4]:4" becomes the single word "c4+e4:4".
        text = Regex.Replace(text, @"\[([^\]]*)\]", m => m.Groups[1].Value.Trim().Replace(' ', '+'));
        var words = new List<string>();
        var (start, times) = (0, 1);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // A lone "x" or "x:1" has no valid count, so it remains a shaker note.
            if (word[0] == 'x' && int.TryParse(word[1..], out var count)) times = count;
            else if (word == "(") start = words.Count;
            else if (word == ")")
            {
                var repeated = words[start..];
                // The words are already there once, so "x2" adds one copy. Lengths are resolved
                // later, so a copy's first note without a length takes the last one before it.
                for (var i = 1; i < times; i++) words.AddRange(repeated);
                times = 1;
            }
            else words.Add(word);
        }

        return words;
    }

    private static T Find<T>(Dictionary<string, T> all, string name) =>
        all.TryGetValue(name, out var found) ? found : throw new FormatException($"'{name}', expected {string.Join(", ", all.Keys)}.");

    /// <summary>
    /// The invariant culture makes "0.5" mean the same on every computer.
    /// </summary>
    private static double Number(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value : throw new FormatException($"'{text}', expected a number.");
}
