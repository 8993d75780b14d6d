namespace Engine;

/// <summary>Pixels in the order R, G, B, A, with the colour multiplied by alpha, top row first. They are read when
/// somebody first draws the texture; its size is known before, also without a graphics device.</summary>
public sealed class Texture(string name, int width, int height, Func<byte[]> readPixels) : IAsset<Texture>
{
    private byte[]? pixels;

    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Rises with every change of the pixels; the graphics device compares it with what it holds.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>What the graphics device keeps for this texture.</summary>
    public object? DeviceTexture { get; set; }

    public byte[] Pixels => pixels ??= readPixels();

    /// <summary>Those that the device does not have yet, from the first to before the last.</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>To be called after writing into these rows of <see cref="Pixels"/>.</summary>
    public void MarkChanged(int from, int to)
    {
        Version++;
        ChangedRows = ChangedRows.To == 0 ? (from, to) : (Math.Min(from, ChangedRows.From), Math.Max(to, ChangedRows.To));
    }

    /// <summary>For the device, once it has them: they can be read again, unless somebody has written into them.</summary>
    public void ForgetPixels()
    {
        ChangedRows = default;
        if (Version == 1) pixels = null;
    }

    public static bool CanRead(string fileEnding) => fileEnding == ".png";

    public static Texture Read(ContentFile file, ContentSystem content) => PngFile.Open(file);
}
