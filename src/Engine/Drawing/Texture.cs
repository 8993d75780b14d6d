namespace Engine;

/// <summary>
/// A texture, whose pixels are only read when they are needed. Their format is R, G, B, A, premultiplied by alpha, top row first.
/// </summary>
public sealed class Texture(string name, int width, int height, Func<byte[]> readPixels) : IAsset<Texture>
{
    private byte[]? pixels;

    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>A version number that increases whenever the pixels change, so that the graphics device copies them again.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>The data that the graphics device stores for this texture.</summary>
    public object? DeviceTexture { get; set; }

    public byte[] Pixels => pixels ??= readPixels();

    /// <summary>The changed rows that the graphics device hasn't copied yet: the first row and the row after the last one.</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>
    /// Must be called after rows of <see cref="Pixels"/> have changed. <paramref name="to"/> is the row after the last changed one.
    /// </summary>
    public void MarkChanged(int from, int to)
    {
        Version++;
        ChangedRows = ChangedRows.To == 0 ? (from, to) : (Math.Min(from, ChangedRows.From), Math.Max(to, ChangedRows.To));
    }

    /// <summary>
    /// Releases the pixels after the graphics device has copied them. Keeps pixels that were changed by code, because no file contains
    /// them.
    /// </summary>
    public void ForgetPixels()
    {
        ChangedRows = default;
        if (Version == 1) pixels = null;
    }

    public static bool CanRead(string fileEnding) => fileEnding == ".png";

    public static Texture Read(ContentFile file, ContentSystem content) => PngFile.Open(file);
}
