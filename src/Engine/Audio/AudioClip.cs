namespace Engine;

/// <summary>A sound as content. Its length is known at once; its samples are read when it is first heard.</summary>
public sealed class AudioClip : IAsset<AudioClip>
{
    /// <summary>In seconds. A file that says more is damaged.</summary>
    private const int MostLength = 3600;

    private readonly string path;
    private readonly int length;
    private ClipSamples? samples;

    /// <param name="length">At the mix's rate.</param>
    private AudioClip(ContentFile file, int length) => (path, Name, this.length) = (file.Path, file.Name, length);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => length / (float)SoundMix.Rate;

    internal ClipSamples Samples => samples ??= new ClipSamples(path, length);

    public static bool CanRead(string fileEnding) => fileEnding is ".wav" or ".ogg";

    public static AudioClip Read(ContentFile file, ContentSystem content)
    {
        using var sound = SoundFile.Open(file.Path);
        if (sound.Rate <= 0 || sound.Length < 0 || sound.Length / sound.Rate > MostLength)
            throw new InvalidDataException($"{file.Path}: {sound.Length} samples, {sound.Rate} a second, are no sound.");
        return new(file, (int)(sound.Length * SoundMix.Rate / sound.Rate));
    }
}
