namespace Engine;

/// <summary>A sound. Loading only determines its length. The samples are decoded when the clip is first heard.</summary>
public sealed class AudioClip : IAsset<AudioClip>
{
    /// <summary>The maximum length of a sound, in seconds. A file that claims to be longer is corrupt.</summary>
    private const int MostLength = 3600;

    /// <summary>The longest sound that stays in memory after it has been played, in seconds. Music takes up to 60 MB.</summary>
    private const int LongestKept = 10;

    private readonly string path;
    private readonly int length;
    private readonly WeakReference<ClipSamples?> music = new(null);
    private ClipSamples? samples;

    /// <param name="length">The number of samples in each channel at <see cref="SoundMix.Rate"/>.</param>
    private AudioClip(ContentFile file, int length) => (path, Name, this.length) = (file.Path, file.Name, length);

    public string Name { get; }

    /// <summary>The length in seconds.</summary>
    public float Length => length / (float)SoundMix.Rate;

    /// <summary>The decoded samples. Those of music are only kept while it plays.</summary>
    internal ClipSamples Samples
    {
        get
        {
            if (samples != null) return samples;
            if (music.TryGetTarget(out var playing)) return playing;
            var decoded = new ClipSamples(path, length);
            if (Length > LongestKept) music.SetTarget(decoded);
            else samples = decoded;
            return decoded;
        }
    }

    public static bool CanRead(string fileEnding) => fileEnding is ".wav" or ".ogg";

    public static AudioClip Read(ContentFile file, ContentSystem content)
    {
        using var sound = SoundFile.Open(file.Path);
        if (sound.Rate <= 0 || sound.Length < 0 || sound.Length / sound.Rate > MostLength)
            throw new InvalidDataException($"{file.Path}: {sound.Length} samples, {sound.Rate} a second, are no sound.");
        return new(file, (int)(sound.Length * SoundMix.Rate / sound.Rate));
    }
}
