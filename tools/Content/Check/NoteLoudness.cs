using Karvex.Tools.Content.Sounds;

namespace Karvex.Tools.Content.Check;

/// <summary>Calculates the perceived loudness of a tune's notes between two beats.</summary>
internal sealed class NoteLoudness(Tune tune)
{
    /// <summary>The number of samples per entry of <see cref="sums"/>, about a millisecond. An entry for each sample would need gigabytes.</summary>
    private const int Portion = Mix.Rate / 1000;

    private readonly Dictionary<(Instrument Instrument, string Note, double Beats), double[]> sums = [];

    public double Of(Tune.Voice voice, double from, double to) => voice.Notes.Sum(note => Of(note, from, to));

    public double Of(Tune.Note note, double from, double to)
    {
        if (note.At >= to) return 0;
        var key = (note.Instrument, note.Name, note.Beats);
        if (!sums.TryGetValue(key, out var sum)) sums.Add(key, sum = SumUp(note.Play(tune.Seconds(note.Beats))));
        return (Until(to) - Until(Math.Max(from, note.At))) * Math.Pow(10, note.Decibels / 10);

        double Until(double beat) => sum[Math.Min(sum.Length - 1, (int)(tune.Seconds(beat - note.At) * Mix.Rate) / Portion)];
    }

    private static double[] SumUp(Mix sound)
    {
        var sum = 0.0;
        return [0, .. Hearing.Energy(sound).Chunk(Portion).Select(energy => sum += energy.Sum())];
    }
}
