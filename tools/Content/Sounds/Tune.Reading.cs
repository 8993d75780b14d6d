using System.Globalization;
using System.Text.RegularExpressions;

namespace Karvex.Tools.Content.Sounds;

public sealed partial class Tune
{
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];

    public Tune(string text, string file)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var plain = line.Split("# ")[0].Trim();
            if (plain.Length > 0) Read(plain, number, $"{file}:{number}");
        }

        foreach (var voice in voices)
            if (Math.Abs(Beats / voice.Beats - Math.Round(Beats / voice.Beats)) > 0.001)
                throw new FormatException($"{file}:{voice.Line}: {voice.Name} has {voice.Beats} beats, expected a whole part of {Beats}.");
    }

    private void Read(string line, int number, string place)
    {
        var colon = line.IndexOf(':');
        var head = (colon < 0 ? line : line[..colon]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (colon < 0)
        {
            var value = Number(head.ElementAtOrDefault(1), place);
            if (head[0] == "tempo") Tempo = value;
            else if (head[0] == "room") room = value;
            else throw new FormatException($"{place}: '{head[0]}', expected tempo, room or a voice.");
            return;
        }

        var voice = new Voice(head[0], number, Number(head.ElementAtOrDefault(1), place), head.Length > 2 ? Number(head[2], place) : 0);
        var length = 1.0;
        foreach (var word in Unroll(line[(colon + 1)..]))
        {
            var dot = word.IndexOf('.');
            if (dot > 0) length = Number(word[(dot + 1)..].Replace('_', '.'), place);
            foreach (var name in (dot < 0 ? word : word[..dot]).Split('+'))
                if (name != "-") voice.Notes.Add(Read(voice, name, length, place));
            voice.Beats += length;
        }

        voices.Add(voice);
    }

    /// <summary>Splits a line of music into notes. Writes out repeated parts, and joins simultaneous notes (in square brackets) with "+".</summary>
    private static List<string> Unroll(string text)
    {
        text = Regex.Replace(text, @"\[([^\]]*)\]", m => m.Groups[1].Value.Trim().Replace(' ', '+'));
        var words = new List<string>();
        var (start, times) = (0, 1);
        foreach (var word in text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word[0] == 'x' && int.TryParse(word[1..], out var count)) times = count;
            else if (word == "(") start = words.Count;
            else if (word == ")")
            {
                var part = words[start..];
                for (var i = 1; i < times; i++) words.AddRange(part);
                times = 1;
            }
            else words.Add(word);
        }

        return words;
    }

    private static Note Read(Voice voice, string name, double length, string place)
    {
        if (voice.Name == "drums")
        {
            var drum = DrumOf(name, place);
            return new(voice.Beats, length, name, -1, _ => drum);
        }

        if (!Instruments.ByName.TryGetValue(voice.Name, out var play))
            throw new FormatException($"{place}: '{voice.Name}' is no instrument; expected {string.Join(", ", Instruments.ByName.Keys)}.");
        var step = Step(name, place);
        var pitch = 440 * Math.Pow(2, (step - 57) / 12.0);
        return new(voice.Beats, length, name, step, seconds => play(pitch, seconds));
    }

    private static float[] DrumOf(string name, string place) => name switch
    {
        "k" => Instruments.Kick(),
        "s" => Instruments.Snare(),
        "h" => Instruments.Hat(),
        "t" => Instruments.Taiko(),
        "x" => Instruments.Shaker(),
        _ => throw new FormatException($"{place}: '{name}' is no drum; expected k, s, h, t, x or -."),
    };

    /// <summary>Converts a note such as "c4", "f#3" or "bb5" to semitones above c0. The note a4 (440 Hz) is 57.</summary>
    private static int Step(string name, string place)
    {
        var octave = name[^1] - '0';
        if (name.Length < 2 || name[0] is < 'a' or > 'g' || octave is < 0 or > 8)
            throw new FormatException($"{place}: '{name}' is no note; expected such as c4, f#3 or eb5.");
        return Steps[name[0] - 'a'] + (name.Length == 2 ? 0 : name[1] == '#' ? 1 : -1) + octave * 12;
    }

    private static double Number(string? text, string place) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value : throw new FormatException($"{place}: '{text}', expected a number.");
}
