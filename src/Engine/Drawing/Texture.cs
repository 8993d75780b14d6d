namespace Engine;

/// <summary>
/// A texture. Its pixels are in the order R, G, B, A, premultiplied by alpha, with the top row first. They are read when the texture
/// is first drawn, but the size is known from the start, even without a graphics device.
/// </summary>
public sealed class Texture(string name, int width, int height, Func<byte[]> readPixels) : IAsset<Texture>
{
    private byte[]? pixels;

    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>A version number that increases with every change of the pixels, so that the graphics device notices the change.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>The data that the graphics device keeps for this texture.</summary>
    public object? DeviceTexture { get; set; }

    public byte[] Pixels => pixels ??= readPixels();

    /// <summary>The range of changed rows that the graphics device doesn't have yet. The end is exclusive.</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>Must be called after these rows of <see cref="Pixels"/> have been changed. The end is exclusive.</summary>
    public void MarkChanged(int from, int to)
    {
        Version++;
        ChangedRows = ChangedRows.To == 0 ? (from, to) : (Math.Min(from, ChangedRows.From), Math.Max(to, ChangedRows.To));
    }

    /// <summary>
    /// Releases the pixels after the graphics device has copied them. Changed pixels are kept, because they can't be read again.
    /// </summary>
    public void ForgetPixels()
    {
        ChangedRows = default;
        if (Version == 1) pixels = null;
    }

    public static bool CanRead(string fileEnding) => fileEnding == ".png";

    public static Texture Read(ContentFile file, ContentSystem content) => PngFile.Open(file);
}
