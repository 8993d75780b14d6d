using Karvex.Tools.Content.Sounds;

namespace Karvex.Tools.Content.Check;

/// <summary>Calculates the perceived loudness of a tune's notes between two beats.</summary>
internal sealed class NoteLoudness(Tune tune)
{
    private readonly Dictionary<(string Instrument, string Note, double Beats), double[]> sums = [];

    public double Of(Tune.Voice voice, double from, double to) => tune.NotesOf(voice).Sum(note => Of(voice, note, from, to));

    public double Of(Tune.Voice voice, Tune.Note note, double from, double to)
    {
        if (note.At >= to) return 0;
        if (!sums.TryGetValue((voice.Name, note.Name, note.Beats), out var sum))
            sums.Add((voice.Name, note.Name, note.Beats), sum = SumUp(note.Make(tune.Seconds(note.Beats))));
        return (Until(to) - Until(Math.Max(from, note.At))) * voice.Volume * voice.Volume;

        double Until(double beat) => sum[Math.Min(sum.Length - 1, (int)(tune.Seconds(beat - note.At) * Mix.Rate))];
    }

    private static double[] SumUp(float[] sound)
    {
        var sum = 0.0;
        return [0, .. Hearing.Energy(sound).Select(energy => sum += energy)];
    }
}
