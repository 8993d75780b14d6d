namespace Engine;

/// <summary>
/// Mixes all sounds that are being played. The main thread starts and changes them, and the audio thread calls <see cref="Render"/>.
/// </summary>
public sealed class SoundMix
{
    /// <summary>The sample rate, in pairs of left and right samples per second.</summary>
    public const int Rate = 44100;

    private readonly List<Voice> voices = [];
    private float[] sum = [];

    /// <summary>Whether a sound device plays the mix. If not, sounds advance silently and their files aren't decoded.</summary>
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

    /// <summary>Fills the span with the next samples, left and right interleaved.</summary>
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

    /// <summary>Softly limits loud samples, so that many simultaneous sounds don't distort. Quiet samples stay unchanged.</summary>
    private static float Soften(float x)
    {
        const float Straight = 0.8f;
        var over = Math.Abs(x) - Straight;
        return over <= 0 ? x : MathF.CopySign(Straight + (1 - Straight) * MathF.Tanh(over / (1 - Straight)), x);
    }
}
