namespace Karvex.Tools.Content.Sounds;

/// <summary>A stereo recording at 44.1 kHz. In a loop, sounds that are longer than the remaining time continue at the start.</summary>
public sealed class Mix(double seconds, bool isLoop = false)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[(int)(seconds * Rate)];
    public float[] Right { get; } = new float[(int)(seconds * Rate)];
    public int Length => Left.Length;

    /// <summary>Adds a sound that starts after <paramref name="at"/> seconds. The pan is from -1 (left) to 1 (right).</summary>
    public void Add(float[] left, float[] right, double at, double volume = 1, double pan = 0)
    {
        var start = (int)(at * Rate);
        var leftVolume = (float)(volume * Math.Cos((pan + 1) * Math.PI / 4) * 1.414);
        var rightVolume = (float)(volume * Math.Sin((pan + 1) * Math.PI / 4) * 1.414);
        for (var i = 0; i < left.Length; i++)
        {
            var to = start + i;
            if (to >= Length)
            {
                if (!isLoop) return;
                to %= Length;
            }

            Left[to] += left[i] * leftVolume;
            Right[to] += right[i] * rightVolume;
        }
    }

    /// <summary>Amplifies the frequencies above 1.5 kHz, or reduces them if the number of decibels is negative.</summary>
    public void Brighten(double decibels)
    {
        foreach (var channel in new[] { Left, Right })
        {
            var shelf = Filter.HighShelf(1500, decibels, 0.7);
            for (var i = 0; i < Length; i++) channel[i] = (float)shelf.Next(channel[i]);
        }
    }

    public void Amplify(double decibels)
    {
        var factor = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (Left[i] * factor, Right[i] * factor);
    }

    /// <summary>Returns a copy of a loop that begins with the last samples of the loop.</summary>
    /// <param name="lead">The number of additional samples.</param>
    public Mix WithLead(int lead)
    {
        var longer = new Mix((Length + lead + 0.5) / Rate);
        foreach (var (from, to) in new[] { (Left, longer.Left), (Right, longer.Right) })
        {
            from[^lead..].CopyTo(to, 0);
            from.CopyTo(to, lead);
        }

        return longer;
    }

    /// <summary>Fades out the last moments, so that a sound that was cut off ends without a click.</summary>
    public void EndSoftly()
    {
        const int Fade = Rate / 120;
        for (var i = Math.Max(0, Length - Fade); i < Length; i++)
        {
            var volume = (Length - 1 - i) / (float)Fade;
            (Left[i], Right[i]) = (Left[i] * volume, Right[i] * volume);
        }
    }

    /// <summary>Returns the highest sample, in decibels relative to full volume.</summary>
    public double Peak() => 20 * Math.Log10(Math.Max(1e-6, Left.Concat(Right).Max(Math.Abs)));

    /// <summary>Saves a 16-bit WAV file.</summary>
    /// <param name="isMono">Whether to write a single channel. Use this if both channels are the same.</param>
    public void Save(string path, bool isMono)
    {
        using var file = new BinaryWriter(File.Create(path));
        var channels = isMono ? 1 : 2;
        file.Write("RIFF"u8);
        file.Write(36 + Length * 2 * channels);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Rate);
        file.Write(Rate * 2 * channels);
        file.Write((short)(2 * channels));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(Length * 2 * channels);
        for (var i = 0; i < Length; i++)
        {
            file.Write(Sample(isMono ? (Left[i] + Right[i]) / 2 : Left[i]));
            if (!isMono) file.Write(Sample(Right[i]));
        }
    }

    private static short Sample(float value) => (short)(Math.Clamp(value, -1, 1) * 32767);
}
