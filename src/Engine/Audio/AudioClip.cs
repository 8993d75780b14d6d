namespace Engine;

/// <summary>A sound as content. Its length is known at once; its samples are read when it is first heard.</summary>
public sealed class AudioClip : IAsset<AudioClip>
{
    private readonly string path;
    private ClipSamples? samples;

    private AudioClip(ContentFile file, float length) => (path, Name, Length) = (file.Path, file.Name, length);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal ClipSamples Samples => samples ??= new ClipSamples(path);

    public static bool CanRead(string fileEnding) => fileEnding is ".wav" or ".ogg";

    public static AudioClip Read(ContentFile file, ContentSystem content)
    {
        using var sound = SoundFile.Open(file.Path);
        return new(file, sound.Length / (float)sound.Rate);
    }
}
