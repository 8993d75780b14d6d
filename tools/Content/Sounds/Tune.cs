namespace Karvex.Tools.Content.Sounds;

/// <summary>
/// Plays a tune that is written as text, with one line for each voice:
/// <code>
/// tempo 92            beats per minute
/// room 0.3            the amount of reverb
/// flute 0.5 -0.2: e5.2 g5 a5.0_5 -.1         instrument, volume, pan: notes with beats ("0_5" is a half); later notes keep the last length
/// strings 0.3 0: [c4 e4 g4].4 ...              several notes at once
/// drums 0.6: k.1 h s h                         k kick, s snare, h hat, t taiko, x shaker, - rest
/// </code>
/// A voice that is shorter than the longest one starts again, so a drum line of two bars is enough for the whole tune.
/// "x2 ( ... )" repeats the part in brackets. In each bar, the first line that plays has the melody.
/// </summary>
public sealed partial class Tune
{
    private readonly List<Voice> voices = [];
    private double room = 0.25;

    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>Beats per minute.</summary>
    public double Tempo { get; private set; } = 100;

    public double Beats => voices.Max(voice => voice.Beats);

    public Mix Play(bool isLoop)
    {
        var mix = new Mix(Seconds(Beats) + (isLoop ? 0 : 2), isLoop);
        foreach (var voice in voices)
        {
            // The rhythm is slightly uneven, as if played by hand, but the same every time.
            var hand = new Random(voice.Name.Length * 31);
            foreach (var note in NotesOf(voice))
            {
                var late = hand.NextDouble() * 0.008;
                var force = 0.88 + hand.NextDouble() * 0.12;
                mix.Add(note.Make(Seconds(note.Beats)), Seconds(note.At) + late, voice.Volume * force, voice.Pan);
            }
        }

        mix.AddRoom(room);
        return mix;
    }

    /// <summary>Returns all notes up to the end of the tune. A voice that is shorter than the tune is repeated.</summary>
    public IEnumerable<Note> NotesOf(Voice voice) =>
        from time in Enumerable.Range(0, (int)Math.Round(Beats / voice.Beats))
        from note in voice.Notes
        select note with { At = note.At + time * voice.Beats };

    public double Seconds(double beats) => beats * 60 / Tempo;

    /// <summary>One note. Times are in beats.</summary>
    /// <param name="Step">Semitones above the lowest c; below 0 for a drum.</param>
    /// <param name="Make">Generates the sound of the note for a duration in seconds.</param>
    public sealed record Note(double At, double Beats, string Name, int Step, Func<double, float[]> Make);

    /// <param name="Line">The line number in the text of the tune.</param>
    public sealed record Voice(string Name, int Line, double Volume, double Pan)
    {
        public List<Note> Notes { get; } = [];
        public double Beats { get; set; }
    }
}
