namespace Engine;

/// <summary>The file behind a key.</summary>
public sealed record ContentFile(string Key, string Path)
{
    /// <summary>The file's own ending, such as ".ogg" behind a key that ends in ".wav".</summary>
    public string Ending => System.IO.Path.GetExtension(Path);

    /// <summary>Without folder and ending.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>When it was last written; in UTC.</summary>
    public DateTime Written => File.GetLastWriteTimeUtc(Path);

    /// <summary>UTF-8; a byte-order mark is dropped.</summary>
    public string ReadText() => File.ReadAllText(Path);

    public byte[] ReadBytes() => File.ReadAllBytes(Path);
}
