namespace Karvex.Tools.Content.Sounds;

/// <summary>
/// Plays a tune that is written as text. A tune consists of parts that follow each other, and each part has a line for each instrument:
/// <code>
/// tempo 92               beats per minute
/// bar 3                  beats per bar; 4 if this line is missing
/// room 0.3               the amount of reverb
///
/// part Theme
/// flute f: e5:2 g5 a5:0.5 -:1            notes with their lengths in beats. Later notes keep the last length. "-" is a rest
/// strings p mf p: [c4 e4 g4]:4 ...       several notes at once, which get louder until the middle of the part, and then quieter again
/// drums mp: k:1 h s h                    k bass drum, s snare, c cymbal, h hi-hat, t taiko, x shaker, j tambourine, i triangle, w woodblock
///
/// part Return
/// horn mf: ...
/// </code>
/// A line that is shorter than its part starts again, so a drum line of two bars is enough for the whole part. "x2 ( ... )" repeats the notes in
/// brackets. Bar lines ("|") are optional. In each bar, the first line that plays has the melody. Instruments with the same dynamics are equally
/// loud.
/// </summary>
public sealed partial class Tune
{
    /// <summary>The time after the last note in which a tune that doesn't loop fades out, in seconds.</summary>
    private const double End = 3;

    private readonly List<Voice> voices = [];
    private double room = 0.25;

    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>Beats per minute.</summary>
    public double Tempo { get; private set; } = 100;

    /// <summary>Beats per bar.</summary>
    public double Bar { get; private set; } = 4;

    public double Beats { get; private set; }

    public Mix Play(bool isLoop)
    {
        var seconds = Seconds(Beats) + (isLoop ? 0 : End);
        var (mix, hall) = (new Mix(seconds, isLoop), new Mix(seconds, isLoop));
        foreach (var (index, voice) in voices.Index())
        {
            // The notes are slightly uneven, as if played by hand, but the same every time.
            var hand = new Random(index);
            foreach (var note in voice.Notes)
            {
                var sound = note.Play(Seconds(note.Beats), hand.NextDouble() - 0.5);
                var at = Seconds(note.At) + hand.NextDouble() * 0.008;
                var decibels = note.Decibels - hand.NextDouble();
                // Real instruments also sound brighter when they are played louder.
                sound.Brighten(decibels / 2 - 3);
                var volume = Math.Pow(10, decibels / 20);
                mix.Add(sound.Left, sound.Right, at, volume, voice.Instrument.Pan);
                hall.Add(sound.Left, sound.Right, at, volume * room * voice.Instrument.Distance, voice.Instrument.Pan);
            }
        }

        Hall.Add(hall, mix);
        return mix;
    }

    public double Seconds(double beats) => beats * 60 / Tempo;

    /// <summary>One note. Times are in beats.</summary>
    /// <param name="Step">Semitones above c0; below 0 for a drum.</param>
    /// <param name="Decibels">The loudness relative to a note that is played forte.</param>
    public sealed record Note(Instrument Instrument, double At, double Beats, string Name, int Step, double Decibels)
    {
        /// <param name="seconds">The duration of the note.</param>
        /// <param name="unevenness">From -0.5 to 0.5. Changes the pitch a little, because repeated notes never sound exactly the same.</param>
        public Mix Play(double seconds, double unevenness = 0) =>
            Step < 0 ? Instrument.Strike(Name, unevenness) : Instrument.Play(Step + unevenness / 10, seconds);
    }

    /// <summary>The notes that a line of the text plays in one part.</summary>
    /// <param name="Line">The line number in the text.</param>
    public sealed record Voice(Instrument Instrument, int Line, List<Note> Notes);
}
