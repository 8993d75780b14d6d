namespace Engine;

/// <summary>A content file and the key by which it is loaded.</summary>
public sealed record ContentFile(string Key, string Path)
{
    /// <summary>The extension of the file, which can differ from that of the key, for example ".ogg" instead of ".wav".</summary>
    public string Ending => System.IO.Path.GetExtension(Path);

    /// <summary>The file name without folder and extension.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>The time at which the file was last changed, in UTC.</summary>
    public DateTime Written => File.GetLastWriteTimeUtc(Path);

    /// <summary>Reads the file as UTF-8 text, without a byte order mark.</summary>
    public string ReadText() => File.ReadAllText(Path);

    public byte[] ReadBytes() => File.ReadAllBytes(Path);
}
