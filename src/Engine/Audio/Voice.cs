namespace Engine;

/// <summary>A sound that is being mixed.</summary>
/// <param name="pitch">The playback speed, as the number of clip samples per sample of the mix.</param>
internal sealed class Voice(ClipSamples clip, float start, bool loop, float gain, float pitch)
{
    private double at = Math.Clamp((int)(start * SoundMix.Rate), 0, clip.Length);

    /// <summary>
    /// The gain at the end of the last <see cref="SoundMix.Render"/> call. Loops, and sounds that start in the middle, fade in during their first
    /// call, because a loud first sample would click.
    /// </summary>
    private float heardGain = loop || start > 0 ? 0 : gain;

    /// <summary>
    /// The amount by which the gain decreases with each sample after <see cref="Stop"/> was called, or 0 before. The value 1 means that the
    /// sound ends within one <see cref="SoundMix.Render"/> call.
    /// </summary>
    private volatile float fall;

    public float Gain { get; set; } = gain;

    public bool Loop { get; set; } = loop;

    public bool IsOver { get; private set; }

    /// <summary>
    /// Whether the mix doesn't play this voice, because there is no sound device. An audio source that is still playing replaces the voice
    /// as soon as a device is available.
    /// </summary>
    public bool IsLost { get; set; }

    /// <summary>
    /// Ends the sound. Even without a fade time, the sound fades out during the next <see cref="SoundMix.Render"/> call, to avoid a click.
    /// </summary>
    public void Stop(float fadeSeconds = 0) => fall = fadeSeconds > 0 ? Math.Max(1e-6f, Gain / (fadeSeconds * SoundMix.Rate)) : 1;

    public void AddTo(Span<float> mix)
    {
        if (fall == 0 && at < clip.Length && at >= clip.Ready) return; // Don't fade in before the first sample has been read.
        var count = mix.Length / 2;
        var target = fall > 0 ? Math.Max(0, heardGain - fall * count) : Gain;
        var (gain, rise) = (heardGain, (target - heardGain) / count);
        for (var i = 0; i < mix.Length; i += 2, at += pitch, gain += rise)
        {
            if (at >= clip.Length && Loop) at -= clip.Length;
            var left = (int)at;
            if (left >= clip.Ready) break;
            var (next, share) = (Math.Min(left + 1, clip.Length - 1), (float)(at - left));
            mix[i] += float.Lerp(clip.Data[left * 2], clip.Data[next * 2], share) * gain;
            mix[i + 1] += float.Lerp(clip.Data[left * 2 + 1], clip.Data[next * 2 + 1], share) * gain;
        }

        heardGain = target;
        IsOver = fall > 0 && target == 0 || at >= clip.Length && !Loop;
    }
}
