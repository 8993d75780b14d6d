namespace Karvex.Tools.Content.Sounds;

/// <summary>A stereo recording at 44.1 kHz. In a loop, sounds that are longer than the remaining time continue at the start.</summary>
public sealed class Mix(double seconds, bool isLoop = false)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[(int)(seconds * Rate)];
    public float[] Right { get; } = new float[(int)(seconds * Rate)];
    public int Length => Left.Length;

    /// <summary>Adds a sound that starts after <paramref name="at"/> seconds. The pan is from -1 (left) to 1 (right).</summary>
    public void Add(float[] sound, double at, double volume = 1, double pan = 0)
    {
        var start = (int)(at * Rate);
        var left = (float)(volume * Math.Cos((pan + 1) * Math.PI / 4) * 1.414);
        var right = (float)(volume * Math.Sin((pan + 1) * Math.PI / 4) * 1.414);
        for (var i = 0; i < sound.Length; i++)
        {
            var to = start + i;
            if (to >= Length)
            {
                if (!isLoop) return;
                to %= Length;
            }

            Left[to] += sound[i] * left;
            Right[to] += sound[i] * right;
        }
    }

    /// <summary>Adds reverb to the sounds that have been added so far.</summary>
    public void AddRoom(double amount, double size = 0.8)
    {
        var (left, right) = (new Room(size, 0), new Room(size, 23));
        // Process looping music twice, so that the reverb of its end is heard at its start.
        for (var pass = isLoop ? 0 : 1; pass < 2; pass++)
        {
            for (var i = 0; i < Length; i++)
            {
                var input = (Left[i] + Right[i]) * 0.5f;
                var (l, r) = (left.Next(input), right.Next(input));
                if (pass == 0) continue;
                Left[i] += (float)(l * amount);
                Right[i] += (float)(r * amount);
            }
        }
    }

    public void Amplify(double decibels)
    {
        var factor = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (Left[i] * factor, Right[i] * factor);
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

    /// <summary>A reverb of four comb filters and two all-pass filters.</summary>
    private sealed class Room(double size, int shift)
    {
        private readonly Delay[] combs = [new(1557 + shift), new(1617 + shift), new(1491 + shift), new(1422 + shift)];
        private readonly Delay[] spreads = [new(225 + shift), new(556 + shift)];
        private readonly float feedback = (float)(0.7 + size * 0.22);

        public float Next(float input)
        {
            var sum = 0f;
            foreach (var comb in combs)
            {
                var heard = comb.Read();
                comb.Dull += (heard - comb.Dull) * 0.6f;
                comb.Write(input + comb.Dull * feedback);
                sum += heard;
            }

            foreach (var spread in spreads)
            {
                var heard = spread.Read();
                spread.Write(sum + heard * 0.5f);
                sum = heard - sum * 0.5f;
            }

            return sum * 0.2f;
        }
    }

    private sealed class Delay(int length)
    {
        private readonly float[] samples = new float[length];
        private int at;

        public float Dull;

        public float Read() => samples[at];

        public void Write(float value)
        {
            samples[at] = value;
            at = (at + 1) % samples.Length;
        }
    }
}
