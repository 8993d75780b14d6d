using System.Collections.Concurrent;
using NVorbis;

namespace Karvex.Tools.Content.Sounds;

/// <summary>An instrument that plays recorded notes. Its folder in content/art/instruments has a recording of every third semitone.</summary>
/// <param name="Release">The time in which a note fades out after its end, in seconds.</param>
/// <param name="Distance">The amount of reverb. Instruments at the back of the orchestra have more.</param>
/// <param name="Pan">The place in the orchestra, from -1 (left) to 1 (right).</param>
public sealed record Instrument(string Name, double Release, double Distance, double Pan)
{
    private const int Spacing = 3;

    /// <summary>The longest recording of a drum, in seconds.</summary>
    private const double LongestStrike = 2;

    public static readonly Dictionary<string, Instrument> All = new Instrument[]
    {
        new("flute", 0.08, 1.2, -0.1), new("oboe", 0.07, 1.3, 0.15), new("clarinet", 0.08, 1.3, -0.2),
        new("horn", 0.12, 1.8, -0.35), new("trumpet", 0.08, 1.4, 0.25), new("trombone", 0.1, 1.6, 0.4),
        new("strings", 0.2, 1.8, 0), new("pizzicato", 0.5, 1.6, 0), new("cello", 0.12, 1.2, 0.3), new("bass", 0.2, 0.6, 0.1), new("choir", 0.4, 2.2, 0),
        new("harp", 1.2, 1.2, -0.4), new("guitar", 0.4, 0.8, 0.35), new("dulcimer", 0.8, 1, -0.35), new("harpsichord", 0.3, 1, -0.2),
        new("accordion", 0.07, 0.8, -0.2), new("musicbox", 0.6, 1, 0.2), new("bell", 2.4, 1.5, 0.35), new("celesta", 0.25, 1.5, -0.3), new("marimba", 0.5, 1.2, 0.3),
        new("timpani", 1.2, 1.6, 0.15), new("drums", 0.1, 1, 0),
    }.ToDictionary(instrument => instrument.Name);

    private readonly ConcurrentDictionary<string, Mix> recordings = new();

    public bool Has(string drum) => File.Exists(FileOf(drum));

    /// <param name="step">The pitch in semitones above c0. The note a4 (440 Hz) is 57.</param>
    public bool Has(double step) => Has($"{Closest(step)}");

    /// <param name="step">The pitch in semitones above c0.</param>
    /// <param name="length">The time until the note is released, in seconds. A short recording fades out earlier.</param>
    public Mix Play(double step, double length) => Play($"{Closest(step)}", step - Closest(step), length);

    public Mix Recording(string name) => recordings.GetOrAdd(name, Read);

    /// <param name="shift">The number of semitones by which the drum sounds higher than its recording.</param>
    public Mix Strike(string drum, double shift = 0) => Play(drum, shift, LongestStrike);

    private static int Closest(double step) => (int)Math.Round(step / Spacing) * Spacing;

    private Mix Play(string name, double shift, double length)
    {
        var recording = Recording(name);
        var speed = Math.Pow(2, shift / 12);
        var sound = new Mix(Math.Min(length + Release, (recording.Length - 4) / speed / Mix.Rate));
        for (var i = 0; i < sound.Length; i++)
        {
            var volume = Math.Min(1, (length + Release - i / (double)Mix.Rate) / Release);
            sound.Left[i] = (float)(Between(recording.Left, i * speed) * volume * volume);
            sound.Right[i] = (float)(Between(recording.Right, i * speed) * volume * volume);
        }

        return sound;
    }

    /// <summary>Returns the value between two samples of a recording, on a smooth curve through the four samples around it.</summary>
    private static double Between(float[] sound, double at)
    {
        var start = (int)at;
        var (a, b, c, d) = (sound[start], sound[start + 1], sound[start + 2], sound[start + 3]);
        at -= start;
        return b + at / 2 * (c - a + at * (2 * a - 5 * b + 4 * c - d + at * (3 * (b - c) + d - a)));
    }

    private string FileOf(string recording) => $"content/art/instruments/{Name}/{recording}.ogg";

    private Mix Read(string recording)
    {
        using var file = new VorbisReader(FileOf(recording));
        var samples = new float[file.TotalSamples * 2];
        file.ReadSamples(samples, 0, samples.Length);
        var mix = new Mix(file.TotalTime.TotalSeconds);
        for (var i = 0; i < mix.Length; i++) (mix.Left[i], mix.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        return mix;
    }
}
