using System.Runtime.InteropServices;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// The textures on the device. If they need too much memory, the least recently used ones are released. Otherwise, the backgrounds of all battles
/// that a player has visited would stay in memory. Released textures are read again when they are drawn.
/// </summary>
/// <param name="most">In bytes.</param>
/// <param name="release">Removes a texture from the device.</param>
internal sealed class HeldTextures(long most, Action<Texture> release)
{
    /// <summary>Textures used within this many frames are never released, however large, because they may be on the screen.</summary>
    public const int Recent = 600;

    private readonly Dictionary<Texture, long> lastFrames = [];
    private long frame, bytes;

    public void BeginFrame()
    {
        frame++;
        while (bytes > most && lastFrames.MinBy(static one => one.Value) is var (oldest, last) && last < frame - Recent)
        {
            lastFrames.Remove(oldest);
            bytes -= SizeOf(oldest);
            release(oldest);
        }
    }

    /// <summary>Must be called for every texture that is drawn now or soon.</summary>
    public void Use(Texture texture)
    {
        ref var last = ref CollectionsMarshal.GetValueRefOrAddDefault(lastFrames, texture, out var isHeld);
        last = frame;
        if (!isHeld) bytes += SizeOf(texture);
    }

    /// <summary>Returns the size in bytes. Mipmaps add a third.</summary>
    private static long SizeOf(Texture texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
