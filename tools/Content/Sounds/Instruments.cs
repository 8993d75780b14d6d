using static Karvex.Tools.Content.Sounds.Tones;

namespace Karvex.Tools.Content.Sounds;

/// <summary>The instruments and drums. Each instrument makes one note from a pitch in hertz and a length in seconds.</summary>
public static class Instruments
{
    public delegate float[] Instrument(double pitch, double length);

    public static readonly Dictionary<string, Instrument> ByName = new()
    {
        ["harp"] = Harp, ["bell"] = Bell, ["flute"] = Flute, ["strings"] = Strings, ["horn"] = Horn, ["bass"] = Bass,
        ["celesta"] = Celesta, ["marimba"] = Marimba, ["choir"] = Choir, ["trumpet"] = Trumpet, ["harpsichord"] = Harpsichord,
    };

    public static float[] Harp(double pitch, double length) => Pluck(pitch, 2.2, 0.45);

    /// <summary>Plays two strings for each note, an octave apart. Both are plucked with a quill.</summary>
    public static float[] Harpsichord(double pitch, double length) => Sum(Pluck(pitch, 1.1, 1), Pluck(2 * pitch, 0.8, 1));

    /// <summary>Makes the sound of a plucked string: a burst of noise that repeats in a loop and slowly loses its high frequencies.</summary>
    /// <param name="fall">Seconds until the note has faded.</param>
    /// <param name="edge">The sharpness of the sound: 1 for a quill, less for a finger.</param>
    private static float[] Pluck(double pitch, double fall, double edge)
    {
        const double Force = 0.5;
        var random = new Random((int)pitch);
        // The period of the string, in samples. The delays of the loop, the damping (half a sample) and the filter below must add up to it.
        var period = Mix.Rate / pitch;
        var loop = new double[(int)(period - 0.6)];
        var rest = period - 0.5 - loop.Length;
        var share = (1 - rest) / (1 + rest);
        var kept = Math.Exp(-6.9 / (fall * pitch));
        var soft = 0.0;
        for (var i = 0; i < loop.Length; i++) loop[i] = soft += (random.NextDouble() * 2 - 1 - soft) * edge;
        // Centre the noise around 0 and normalise it, so that every string is plucked with the same force.
        var middle = loop.Average();
        var force = Force / Math.Sqrt(loop.Average(value => (value - middle) * (value - middle)));
        for (var i = 0; i < loop.Length; i++) loop[i] = (loop[i] - middle) * force;
        var (at, last, dull, tuned) = (0, 0.0, 0.0, 0.0);
        return Make(fall, t =>
        {
            var heard = loop[at];
            var next = (heard + last) * 0.5 * kept;
            tuned = share * (next - tuned) + dull;
            (last, dull, loop[at]) = (heard, next, tuned);
            at = (at + 1) % loop.Length;
            return heard * Math.Min(1, t / 0.002) * Math.Min(1, (fall - t) / 0.5);
        });
    }

    public static float[] Bell(double pitch, double length) => Make(length + 1.6, t => Strike(pitch, t));

    /// <summary>Plays small bells. A felt damper silences each bell at the end of its note, so that quick notes don't blur together.</summary>
    public static float[] Celesta(double pitch, double length)
    {
        const double Felt = 0.1;
        return Make(length + Felt, t => Strike(pitch, t) * Math.Min(1, (length + Felt - t) / Felt));
    }

    private static double Strike(double pitch, double t) =>
        Sine(pitch * t + 0.35 * Hit(t, 0.9) * Sine(pitch * 3.5 * t)) * Hit(t, 2.2) * 0.6
        + Sine(pitch * 4 * t) * Hit(t, 0.5) * 0.12;

    public static float[] Marimba(double pitch, double length) => Make(0.9, t =>
        Sine(pitch * t) * Hit(t, 0.8) * 0.8 + Sine(pitch * 3.93 * t) * Hit(t, 0.12) * 0.25);

    public static float[] Flute(double pitch, double length)
    {
        var breath = Noise(length + 0.15, _ => pitch * 0.8, _ => pitch * 3, t => Swell(t, length + 0.15, 0.05, 0.15) * 0.05, (int)pitch);
        var tone = Glide(length + 0.15, t => pitch * (1 + 0.004 * Math.Min(1, t * 2) * Sine(5.2 * t)),
            t => Swell(t, length + 0.15, 0.07, 0.15) * (1 + 0.08 * Sine(5.2 * t)),
            p => Sine(p) * 0.5 + Sine(2 * p) * 0.13 + Sine(3 * p) * 0.05);
        return Sum(tone, breath);
    }

    public static float[] Strings(double pitch, double length) => Dull(Make(length + 0.6, t =>
        (Saw(pitch * 0.997 * t) + Saw(pitch * 1.003 * t + 0.3) + Saw(pitch * t + 0.6)) * 0.16
        * Swell(t, length + 0.6, 0.35, 0.6)), _ => 5000);

    public static float[] Choir(double pitch, double length)
    {
        return Dull(Sum(Voice(t => pitch * (0.996 + 0.003 * Sine(4.7 * t))), Voice(_ => pitch * 1.004)), _ => 900);

        float[] Voice(Line line) => Glide(length + 0.8, line, t => 0.2 * Swell(t, length + 0.8, 0.4, 0.8), Saw);
    }

    public static float[] Horn(double pitch, double length) => Dull(Make(length + 0.12, t =>
        (Saw(pitch * t) + Saw(pitch * 1.002 * t)) * 0.28 * Swell(t, length + 0.12, 0.04, 0.12)),
        t => pitch * (3.5 + 7 * Hit(t, 1.2, 0.05)));

    public static float[] Trumpet(double pitch, double length) => Dull(Glide(length + 0.1,
        t => pitch * (1 + 0.005 * Math.Clamp(t * 3 - 1, 0, 1) * Sine(5.5 * t)), t => 0.4 * Swell(t, length + 0.1, 0.025, 0.1), Saw),
        t => pitch * (5 + 6 * Hit(t, 0.7, 0.03)));

    /// <summary>Plays a bass note together with its octave, because small speakers can't reproduce the low note.</summary>
    public static float[] Bass(double pitch, double length) => Dull(Make(length + 0.08, t =>
        (Saw(pitch * t) * 0.5 + Sine(pitch * t) * 0.4 + Saw(2 * pitch * t) * 0.4) * Swell(t, length + 0.08, 0.006, 0.08) * Math.Exp(-1.2 * t)),
        t => 420 + 900 * Hit(t, 0.5));

    public static float[] Kick() => Glide(0.35, t => 48 + 110 * Math.Exp(-t * 38), t => Hit(t, 0.38, 0.001), Sine);

    public static float[] Taiko() => Sum(Glide(0.9, t => 62 + 45 * Math.Exp(-t * 20), t => Hit(t, 0.85, 0.002), Sine),
        Noise(0.12, _ => 250, _ => 1600, t => Hit(t, 0.1) * 0.9));

    public static float[] Snare() => Sum(Noise(0.2, _ => 900, _ => 7000, t => Hit(t, 0.2, 0.001) * 0.5),
        Glide(0.12, t => 190 + 60 * Math.Exp(-t * 50), t => Hit(t, 0.13, 0.001) * 0.5, Sine));

    public static float[] Hat() => Noise(0.06, _ => 6500, _ => 14000, t => Hit(t, 0.05, 0.001) * 0.4, 5);

    public static float[] Shaker() => Noise(0.09, _ => 4500, _ => 10000, t => Swell(t, 0.09, 0.03, 0.05) * 0.2, 9);

    public static float[] Sum(params float[][] sounds)
    {
        var sum = new float[sounds.Max(sound => sound.Length)];
        foreach (var sound in sounds)
            for (var i = 0; i < sound.Length; i++) sum[i] += sound[i];
        return sum;
    }
}
