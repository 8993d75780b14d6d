using System.Numerics;
using MathNet.Numerics.IntegralTransforms;

namespace Karvex.Tools.Content.Sounds;

/// <summary>Adds the reverb of a concert hall, by convolution with the echo that a short clap would have there: fading noise.</summary>
public static class Hall
{
    /// <summary>The time after which the reverb can't be heard any more, in seconds.</summary>
    private const double Fall = 2.4;

    /// <summary>The time between a sound and its first echo, in seconds.</summary>
    private const double Delay = 0.02;

    /// <summary>The energy of the reverb, relative to the sound.</summary>
    private const double Energy = 2.25;

    /// <summary>The number of samples that are processed at once. Half of them are empty, so that the echo fits behind the sound.</summary>
    private const int Block = 1 << 18;

    /// <summary>The spectrum of the clap's echo. In the echo itself, the left channel is the real part, and the right one the imaginary part.</summary>
    private static readonly Complex[] Clap = Spectrum(Noise(1).Zip(Noise(2), (left, right) => new Complex(left, right)));

    /// <summary>Adds the reverb of some sounds to a mix.</summary>
    public static void Add(Mix sounds, Mix mix)
    {
        for (var start = 0; start < sounds.Length; start += Block / 2)
        {
            var end = Math.Min(start + Block / 2, sounds.Length);
            var echo = Spectrum(sounds.Left[start..end].Zip(sounds.Right[start..end], (left, right) => new Complex((left + right) / 2, 0)));
            for (var i = 0; i < Block; i++) echo[i] *= Clap[i];
            Fourier.Inverse(echo, FourierOptions.AsymmetricScaling);
            mix.Add(Array.ConvertAll(echo, value => (float)value.Real), Array.ConvertAll(echo, value => (float)value.Imaginary), start / (double)Mix.Rate + Delay);
        }
    }

    /// <summary>Makes noise that gets quieter and duller.</summary>
    private static IEnumerable<double> Noise(int seed)
    {
        var noise = Tones.Noise(Fall, _ => 40, t => 1200 + 7000 * Math.Exp(-3 * t), t => Tones.Hit(t, Fall, 0.01), seed);
        var volume = Math.Sqrt(Energy / noise.Sum(sample => sample * sample));
        return noise.Select(sample => sample * volume);
    }

    private static Complex[] Spectrum(IEnumerable<Complex> samples)
    {
        Complex[] values = [.. samples];
        Array.Resize(ref values, Block);
        Fourier.Forward(values, FourierOptions.AsymmetricScaling);
        return values;
    }
}
