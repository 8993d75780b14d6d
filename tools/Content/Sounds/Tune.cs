using System.Globalization;

namespace Karvex.Tools.Content.Sounds;

/// <summary>
/// Plays a tune written as text, one line a voice:
/// <code>
/// tempo 92            beats per minute
/// room 0.3            how much of the hall is heard
/// flute 0.5 -0.2: e5.2 g5 a5.0_5 -.1         instrument, volume, pan: notes with beats ("0_5" is a half); a length holds on
/// strings 0.3 0: [c4 e4 g4].4 ...              several notes at once
/// drums 0.6: k.1 h s h                         k kick, s snare, h hat, t taiko, x shaker, - rest
/// </code>
/// A voice shorter than the longest one starts again: a two-bar drum line serves the whole tune.
/// "x2 ( ... )" repeats what stands in the brackets.
/// </summary>
public sealed class Tune
{
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];
    private readonly List<Voice> voices = [];
    private double tempo = 100;
    private double room = 0.25;

    public Tune(string text, string file)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var plain = line.Split('#' + " ")[0].Trim();
            if (plain.Length > 0) Read(plain, $"{file}:{number}");
        }

        var beats = voices.Max(voice => voice.Beats);
        foreach (var voice in voices)
            if (Math.Abs(beats / voice.Beats - Math.Round(beats / voice.Beats)) > 0.001)
                throw new FormatException($"{file}: {voice.Name} has {voice.Beats} beats, expected a whole part of {beats}.");
    }

    public Mix Play(bool isLoop)
    {
        var beats = voices.Max(voice => voice.Beats);
        var mix = new Mix(beats * 60 / tempo + (isLoop ? 0 : 2), isLoop);
        foreach (var voice in voices)
            for (var start = 0.0; start < beats - 0.01; start += voice.Beats) Play(voice, start, beats, mix);
        mix.AddRoom(room);
        // Well below the effects, which must be heard through it.
        mix.LevelLoudness(-23, peak: -10);
        return mix;
    }

    private void Play(Voice voice, double start, double end, Mix mix)
    {
        // Slightly uneven like hands, but the same in every build.
        var hand = new Random(voice.Name.Length * 31 + (int)start);
        foreach (var note in voice.Notes)
        {
            if (start + note.At >= end - 0.01) break;
            var late = hand.NextDouble() * 0.008;
            var force = 0.88 + hand.NextDouble() * 0.12;
            mix.Add(note.Make(note.Beats * 60 / tempo), (start + note.At) * 60 / tempo + late, voice.Volume * force, voice.Pan);
        }
    }

    private void Read(string line, string place)
    {
        var colon = line.IndexOf(':');
        var head = (colon < 0 ? line : line[..colon]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (colon < 0)
        {
            var value = Number(head.ElementAtOrDefault(1), place);
            if (head[0] == "tempo") tempo = value;
            else if (head[0] == "room") room = value;
            else throw new FormatException($"{place}: '{head[0]}', expected tempo, room or a voice.");
            return;
        }

        var voice = new Voice(head[0], Number(head.ElementAtOrDefault(1), place), head.Length > 2 ? Number(head[2], place) : 0);
        var length = 1.0;
        foreach (var word in Unroll(line[(colon + 1)..]))
        {
            var dot = word.IndexOf('.');
            if (dot > 0) length = Number(word[(dot + 1)..].Replace('_', '.'), place);
            foreach (var name in (dot < 0 ? word : word[..dot]).Split('+'))
                if (name != "-") voice.Notes.Add(new(voice.Beats, length, Maker(voice.Name, name, place)));
            voice.Beats += length;
        }

        voices.Add(voice);
    }

    /// <summary>Words of a line with brackets joined by "+" and repeats written out.</summary>
    private static List<string> Unroll(string text)
    {
        text = System.Text.RegularExpressions.Regex.Replace(text, @"\[([^\]]*)\]", m => m.Groups[1].Value.Trim().Replace(' ', '+'));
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

    private static Func<double, float[]> Maker(string instrument, string name, string place)
    {
        if (instrument == "drums")
        {
            var drum = name switch
            {
                "k" => Instruments.Kick(),
                "s" => Instruments.Snare(),
                "h" => Instruments.Hat(),
                "t" => Instruments.Taiko(),
                "x" => Instruments.Shaker(),
                _ => throw new FormatException($"{place}: '{name}' is no drum; expected k, s, h, t, x or -."),
            };
            return _ => drum;
        }

        if (!Instruments.ByName.TryGetValue(instrument, out var play))
            throw new FormatException($"{place}: '{instrument}' is no instrument; expected {string.Join(", ", Instruments.ByName.Keys)}.");
        var pitch = Pitch(name, place);
        return length => play(pitch, length);
    }

    /// <summary>"c4", "f#3", "bb5" in hertz, with a4 at 440.</summary>
    private static double Pitch(string name, string place)
    {
        var octave = name[^1] - '0';
        if (name.Length < 2 || name[0] is < 'a' or > 'g' || octave is < 0 or > 8)
            throw new FormatException($"{place}: '{name}' is no note; expected such as c4, f#3 or eb5.");
        var step = Steps[name[0] - 'a'] + (name.Length == 2 ? 0 : name[1] == '#' ? 1 : -1) + octave * 12;
        return 440 * Math.Pow(2, (step - 57) / 12.0);
    }

    private static double Number(string? text, string place) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value : throw new FormatException($"{place}: '{text}', expected a number.");

    private sealed record Note(double At, double Beats, Func<double, float[]> Make);

    private sealed record Voice(string Name, double Volume, double Pan)
    {
        public List<Note> Notes { get; } = [];
        public double Beats { get; set; }
    }
}
