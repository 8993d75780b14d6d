namespace Engine;

/// <summary>A clip's samples as the mix needs them: left and right in turn, at the mix's rate. They are read in the
/// background, much faster than they are played, so that long music starts at once.</summary>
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

    /// <summary>Pairs of samples.</summary>
    public int Length { get; }

    public float[] Data { get; }

    /// <summary>How many pairs have been read.</summary>
    public int Ready => ready;

    /// <summary>What went wrong while reading; told once.</summary>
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

        ready = Length; // what is missing stays silent
    }

    /// <summary>Draws straight lines between the file's samples and reads the mix's samples off them.</summary>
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

        // The last few lie behind the file's last sample.
        for (; written < Length; written++) (Data[written * 2], Data[written * 2 + 1]) = (oldLeft, oldRight);
    }
}
