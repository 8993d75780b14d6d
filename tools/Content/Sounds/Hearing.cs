namespace Karvex.Tools.Content.Sounds;

/// <summary>Calculates the perceived loudness of a sound, in decibels relative to full volume.</summary>
/// <remarks>The frequencies are weighted as in ITU-R BS.1770. A mono sound counts twice, because it plays on both sides.</remarks>
public static class Hearing
{
    private const double Silence = 1e-12;

    /// <summary>
    /// Returns the loudness of the loudest moment. Use this for effects, because a click's average would include the silence after it.
    /// </summary>
    public static double Loudest(Mix mix, double seconds = 0.1)
    {
        var energy = Energy(mix);
        var window = Math.Min(energy.Length, (int)(seconds * Mix.Rate));
        var (sum, loudest) = (0.0, Silence);
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i] - (i >= window ? energy[i - window] : 0);
            loudest = Math.Max(loudest, sum);
        }

        return Decibels(loudest / (seconds * Mix.Rate));
    }

    /// <summary>Returns the average loudness of the whole sound. Use this for music.</summary>
    public static double Mean(Mix mix) => Decibels(Energy(mix).Average());

    private static double Decibels(double energy) => -0.691 + 10 * Math.Log10(Math.Max(energy, Silence));

    /// <summary>Returns the audible energy of each sample.</summary>
    public static double[] Energy(Mix mix)
    {
        var energy = new double[mix.Length];
        foreach (var channel in new[] { mix.Left, mix.Right })
        {
            var (head, low) = (Filter.HighShelf(1681.97, 4, 0.7072), Filter.HighPass(38.135, 0.5003));
            for (var i = 0; i < energy.Length; i++)
            {
                var heard = low.Next(head.Next(channel[i]));
                energy[i] += heard * heard;
            }
        }

        return energy;
    }
}
