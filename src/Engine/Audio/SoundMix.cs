namespace Engine;

/// <summary>Adds up all voices. The world starts and steers them; the thread of the sound output takes the result.</summary>
public sealed class SoundMix
{
    /// <summary>Pairs of samples a second.</summary>
    public const int Rate = 44100;

    private readonly List<Voice> voices = [];
    private float[] sum = [];

    /// <summary>Set by the sound output. While nobody listens no sound file is decoded; what still plays afterwards is heard from there on.</summary>
    public bool IsHeard
    {
        get;
        set
        {
            lock (voices)
            {
                field = value;
                if (value) return;
                foreach (var voice in voices) voice.IsLost = true;
                voices.Clear();
            }
        }
    }

    /// <summary>The next samples, left and right in turn.</summary>
    public void Render(Span<short> samples)
    {
        if (sum.Length < samples.Length) sum = new float[samples.Length];
        var mixed = sum.AsSpan(0, samples.Length);
        mixed.Clear();
        lock (voices)
        {
            foreach (var voice in voices) voice.AddTo(mixed);
            voices.RemoveAll(static voice => voice.IsOver);
        }

        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(Soften(mixed[i]) * 32767);
    }

    internal void Add(Voice voice)
    {
        lock (voices)
        {
            if (IsHeard) voices.Add(voice);
            else voice.IsLost = true;
        }
    }

    /// <summary>Leaves quiet sounds alone and bends loud sums, so that many sounds at once never crackle.</summary>
    private static float Soften(float x)
    {
        const float Straight = 0.8f;
        var over = Math.Abs(x) - Straight;
        return over <= 0 ? x : MathF.CopySign(Straight + (1 - Straight) * MathF.Tanh(over / (1 - Straight)), x);
    }
}
