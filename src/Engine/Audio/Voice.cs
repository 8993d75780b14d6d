namespace Engine;

/// <summary>One sound that is being played.</summary>
internal sealed class Voice(ClipSamples clip, float start, bool loop, float gain)
{
    private int at = Math.Clamp((int)(start * SoundMix.Rate), 0, clip.Length);
    private float heardGain = gain;
    private volatile bool isStopped;

    public float Gain { get; set; } = gain;

    public bool Loop { get; set; } = loop;

    /// <summary>Fades out within one stretch of the mix instead of breaking off with a click.</summary>
    public void Stop() => isStopped = true;

    public bool IsOver { get; private set; }

    public void AddTo(Span<float> mix)
    {
        var target = isStopped ? 0 : Gain;
        var (gain, rise) = (heardGain, (target - heardGain) / (mix.Length / 2));
        for (var i = 0; i < mix.Length; i += 2, at++, gain += rise)
        {
            if (at >= clip.Length && Loop) at = 0;
            if (at >= clip.Ready) break;
            mix[i] += clip.Data[at * 2] * gain;
            mix[i + 1] += clip.Data[at * 2 + 1] * gain;
        }

        heardGain = target;
        IsOver = isStopped || at >= clip.Length && !Loop;
    }
}
