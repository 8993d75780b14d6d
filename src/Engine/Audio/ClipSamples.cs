namespace Engine;

/// <summary>
/// The decoded samples of a clip: left and right interleaved, at <see cref="SoundMix.Rate"/>. Decoding runs in the background, so even long
/// music starts immediately.
/// </summary>
internal sealed class ClipSamples
{
    private readonly string path;
    private volatile int ready;
    private volatile string? fault;

    public ClipSamples(string path, int length)
    {
        this.path = path;
        Length = length;
        Data = new float[length * 2];
        Task.Run(ReadAll);
    }

    /// <summary>The number of sample pairs, each with a left and a right sample.</summary>
    public int Length { get; }

    public float[] Data { get; }

    /// <summary>The number of sample pairs that have been decoded so far.</summary>
    public int Ready => ready;

    /// <summary>Returns the error that ended the decoding, or null. The error is returned only once, so that it is logged once.</summary>
    public string? TakeFault() => fault == null ? null : Interlocked.Exchange(ref fault, null);

    private void ReadAll()
    {
        try
        {
            using var sound = SoundFile.Open(path);
            Resample(sound);
        }
        catch (Exception broken)
        {
            fault = $"{path}: the sound breaks off after {ready / (float)SoundMix.Rate:0.0} s: {broken.Message}";
        }

        ready = Length; // Samples that couldn't be read stay silent.
    }

    /// <summary>Converts the file's samples to the sample rate of the mix by linear interpolation.</summary>
    private void Resample(SoundFile sound)
    {
        var chunk = new float[4096 * sound.Channels];
        var step = sound.Rate / (double)SoundMix.Rate;
        var (at, written) = (1.0, 0);
        var (oldLeft, oldRight) = (0f, 0f);
        for (int count; (count = sound.Read(chunk)) > 0; ready = written)
        {
            for (var i = 0; i + sound.Channels <= count; i += sound.Channels)
            {
                var (left, right) = (chunk[i], chunk[i + Math.Min(1, sound.Channels - 1)]);
                for (; at <= 1 && written < Length; at += step, written++)
                {
                    Data[written * 2] = oldLeft + (left - oldLeft) * (float)at;
                    Data[written * 2 + 1] = oldRight + (right - oldRight) * (float)at;
                }

                at -= 1;
                (oldLeft, oldRight) = (left, right);
            }
        }

        // The last few positions lie after the file's last sample, so repeat that sample.
        for (; written < Length; written++) (Data[written * 2], Data[written * 2 + 1]) = (oldLeft, oldRight);
    }
}
