using static Karvex.Tools.Content.Sounds.Tones;

namespace Karvex.Tools.Content.Sounds;

/// <summary>
/// Imitates things that make noises, such as drums, flames and everything that flies through the air. Pitches are in hertz. The volume of a sound is
/// its highest peak.
/// </summary>
/// <param name="take">The number of the take. Each take sounds slightly different, as if the same thing had been recorded again.</param>
public abstract class Foley(int take)
{
    private readonly Random chance = new(take);

    /// <summary>Plays recorded notes, such as "c4 g4 c5".</summary>
    /// <param name="gap">The time between the starts of two notes. If it is 0, the notes form a chord.</param>
    protected float[] Play(string instrument, double seconds, string notes, double volume, double gap = 0) =>
        Scale(Sum(notes.Split(' ').Select((note, i) => Mono(Instrument.All[instrument].Play(Tune.Step(note), seconds)).At(i * Vary(gap, 0.08)))), volume);

    /// <summary>Hits a recorded percussion instrument, which fades out within the given time.</summary>
    /// <param name="name">The name of the recording in content/art/instruments/drums.</param>
    /// <param name="size">The size relative to the recorded instrument. Larger instruments sound lower.</param>
    protected float[] Strike(string name, double seconds, double size, double volume)
    {
        var recording = Mono(Instrument.All["drums"].Recording(name));
        var speed = Mix.Rate / Vary(size, 0.06);
        return Scale(Make((recording.Length - 1) / speed, t =>
        {
            var at = (int)(t * speed);
            // Compress the peaks, which makes the rest of the sound louder.
            return Math.Tanh(3 * double.Lerp(recording[at], recording[at + 1], t * speed - at));
        }).Damp(seconds), volume);
    }

    /// <summary>Hits something heavy. The pitch drops quickly, as if the thing gave way.</summary>
    protected float[] Thud(double seconds, double pitch, double volume)
    {
        var low = Vary(pitch, 0.08);
        var body = Glide(seconds, t => low * (1 + 1.5 * Math.Exp(-t * 45)), t => Hit(t, seconds, 0.001), turns => Math.Tanh(2 * Sine(turns)));
        return Scale(body + Noise(seconds / 2, _ => low, _ => low * 9, t => Hit(t, seconds / 2, 0.001), chance.Next()), volume);
    }

    /// <summary>Moves something through the air. The sound is loudest and highest in the middle, when the thing passes the listener.</summary>
    protected float[] Swish(double seconds, double pitch, double volume)
    {
        var highest = Vary(pitch, 0.12);
        return Scale(Wind(seconds, t => highest * (0.4 + 0.6 * Near(t)), 2.5, Near, chance.Next()) +
            Wind(seconds, t => highest * (2 + 2 * Near(t)), 0.7, t => 0.3 * Near(t), chance.Next()), volume);

        double Near(double t) => Math.Pow(Math.Sin(Math.PI * t / seconds), 2);
    }

    /// <summary>Lets a magic wind howl from one pitch to another.</summary>
    protected float[] Spell(double seconds, double from, double to, double volume)
    {
        var bend = Vary(to / from, 0.15);
        return Scale(Sum(new[] { 1, 1.5, 2.02, 3.1 }.Select(tone =>
            Wind(seconds, t => from * tone * Math.Pow(bend, t / seconds), 12, t => Swell(t, seconds, 0.02, seconds * 0.7) / tone, chance.Next()))), volume);
    }

    /// <summary>Lets a fire flare up and burn down.</summary>
    /// <param name="rise">The time until the flame is highest.</param>
    protected float[] Flame(double seconds, double rise, double volume)
    {
        var flicker = Vary(10, 0.2);
        var roar = Noise(seconds, _ => 70, t => 250 + 2200 * Height(t), t => Height(t) * (1 + 0.3 * Sine(flicker * t)), chance.Next());
        return Scale(roar + Crackle(seconds, (int)(seconds * 45), 1800, 0.5), volume);

        double Height(double t) => Math.Min(t / rise, Math.Exp((rise - t) * 4 / seconds)) * Swell(t, seconds, 0.001, seconds / 2);
    }

    /// <summary>Breaks many small things at random moments, most of them at the start.</summary>
    protected float[] Crackle(double seconds, int count, double pitch, double volume) => Scale(Sum(Enumerable.Range(0, count).Select(_ =>
    {
        var (size, at) = (chance.NextDouble(), Math.Pow(chance.NextDouble(), 1.6) * seconds);
        return Wind(0.03, _ => pitch * Math.Pow(4, 0.5 - size), 4, t => Hit(t, 0.01 + 0.02 * size, 0.0003) * (0.3 + size), chance.Next()).At(at);
    })), volume);

    /// <summary>Plays short, glassy notes in random order.</summary>
    protected float[] Glitter(double seconds, int count, string notes, double volume)
    {
        var pitches = notes.Split(' ').Select(note => 440 * Math.Pow(2, (Tune.Step(note) - 57) / 12.0)).ToArray();
        return Scale(Sum(Enumerable.Range(0, count).Select(i =>
        {
            var (pitch, fall) = (pitches[chance.Next(pitches.Length)], Vary(0.2, 0.4));
            return Make(fall, t => Sine(pitch * t) * Hit(t, fall) + 0.4 * Sine(2.76 * pitch * t) * Hit(t, fall / 3)).At(Vary(seconds * i / count, 0.3));
        })), volume);
    }

    /// <summary>Lets a bubble rise in something thick.</summary>
    protected float[] Bubble(double seconds, double pitch, double volume)
    {
        var start = Vary(pitch, 0.15);
        return Scale(Glide(seconds, t => start * (1 + 1.6 * t / seconds), t => Hit(t, seconds, 0.006), Sine), volume);
    }

    /// <summary>Plays a sound in the hall where the music plays.</summary>
    protected static float[] InHall(float[] sound)
    {
        var seconds = sound.Length / (double)Mix.Rate;
        var (dry, echo) = (new Mix(seconds), new Mix(seconds + 2));
        dry.Add(sound, sound, 0, 0.23);
        Hall.Add(dry, echo);
        return sound + Mono(echo);
    }

    /// <summary>Returns a random number around a value.</summary>
    /// <param name="spread">The largest difference, as a fraction of the value.</param>
    protected double Vary(double value, double spread) => value * (1 + spread * (2 * chance.NextDouble() - 1));

    private float[] Scale(float[] sound, double volume)
    {
        var factor = (float)(Vary(volume, 0.3) / sound.Max(Math.Abs));
        return Array.ConvertAll(sound, sample => sample * factor);
    }

    private static float[] Mono(Mix sound) => [.. sound.Left.Zip(sound.Right, (left, right) => (left + right) / 2)];
}
