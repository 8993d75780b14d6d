namespace Karvex.Tools.Content.Sounds;

/// <summary>The building blocks of all sounds: oscillators, noise, filters, envelopes. Times are in seconds, pitches in hertz.</summary>
public static class Tones
{
    public delegate double Line(double time);

    public static float[] Make(double seconds, Func<double, double> sample)
    {
        var sound = new float[(int)(seconds * Mix.Rate)];
        for (var i = 0; i < sound.Length; i++) sound[i] = (float)sample(i / (double)Mix.Rate);
        // A fade of a few milliseconds keeps every sound from ending with a click.
        for (var i = 0; i < Math.Min(200, sound.Length); i++) sound[^(i + 1)] *= i / 200f;
        return sound;
    }

    /// <summary>Returns the volume of a percussive sound: a quick rise, then a decay to about a thousandth within <paramref name="fall"/>.</summary>
    public static double Hit(double t, double fall, double rise = 0.003) =>
        Math.Min(1, t / rise) * Math.Exp(-6.9 * t / fall);

    /// <summary>Returns the volume of a sustained sound: a rise, a constant part, and a release before the end.</summary>
    public static double Swell(double t, double length, double rise, double release) =>
        Math.Clamp(Math.Min(t / rise, (length - t) / release), 0, 1);

    public static double Sine(double turns) => Math.Sin(turns * 2 * Math.PI);

    /// <summary>Generates a tone whose pitch can vary. The phase is accumulated sample by sample, so that it never jumps.</summary>
    public static float[] Glide(double seconds, Line pitch, Line volume, Func<double, double> wave)
    {
        var phase = 0.0;
        return Make(seconds, t =>
        {
            phase += pitch(t) / Mix.Rate;
            return wave(phase) * volume(t);
        });
    }

    /// <summary>Generates noise between two cutoff frequencies, which can vary during the sound.</summary>
    public static float[] Noise(double seconds, Line low, Line high, Line volume, int seed = 1)
    {
        var random = new Random(seed);
        var (below, above, above2) = (0.0, 0.0, 0.0);
        return Make(seconds, t =>
        {
            var white = random.NextDouble() * 2 - 1;
            above += (white - above) * Corner(high(t));
            above2 += (above - above2) * Corner(high(t));
            below += (above2 - below) * Corner(low(t));
            return (above2 - below) * volume(t) * 2;
        });
    }

    /// <summary>Generates noise around a pitch, which can vary during the sound.</summary>
    /// <param name="sharpness">How narrow the noise is. From about 5 on, it sounds like a whistle.</param>
    public static float[] Wind(double seconds, Line pitch, double sharpness, Line volume, int seed)
    {
        var random = new Random(seed);
        var (band, low) = (0.0, 0.0);
        return Make(seconds, t =>
        {
            var turn = Math.Tan(Math.PI * Math.Min(pitch(t), 18000) / Mix.Rate);
            var next = (band + turn * (random.NextDouble() * 2 - 1 - low)) / (1 + turn * (turn + 1 / sharpness));
            (band, low) = (2 * next - band, low + 2 * turn * next);
            return next * volume(t) / Math.Sqrt(turn);
        });
    }

    /// <summary>Plays several sounds at the same time.</summary>
    public static float[] Sum(IEnumerable<float[]> sounds)
    {
        var all = sounds.ToList();
        var sum = new float[all.Max(sound => sound.Length)];
        foreach (var sound in all)
            for (var i = 0; i < sound.Length; i++) sum[i] += sound[i];
        return sum;
    }

    extension(float[])
    {
        public static float[] operator +(float[] one, float[] other) => Sum([one, other]);
    }

    /// <summary>Adds silence before a sound.</summary>
    public static float[] At(this float[] sound, double seconds) => [.. new float[(int)(seconds * Mix.Rate)], .. sound];

    /// <summary>Lets a sound fade out within the given time, like a string that is damped by hand.</summary>
    public static float[] Damp(this float[] sound, double seconds) =>
        Make(Math.Min(seconds, sound.Length / (double)Mix.Rate), t => sound[(int)Math.Round(t * Mix.Rate)] * Math.Exp(-6.9 * t / seconds));

    private static double Corner(double pitch) => 1 - Math.Exp(-2 * Math.PI * Math.Min(pitch, 20000) / Mix.Rate);
}
