using System.Runtime.InteropServices;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// The textures in the memory of the graphics device. If they exceed a certain total size, the least recently used ones are released.
/// </summary>
/// <param name="most">The total size above which textures are released, in bytes.</param>
/// <param name="release">Removes a texture from the graphics device.</param>
internal sealed class HeldTextures(long most, Action<Texture> release)
{
    /// <summary>
    /// Textures that were used within this number of frames are kept even if memory is full, because they may still be visible.
    /// </summary>
    public const int Recent = 600;

    private readonly Dictionary<Texture, long> lastFrames = [];
    private long frame, bytes;

    public void BeginFrame()
    {
        frame++;
        // Release old textures, such as the backgrounds of past battles. They are loaded again when they are next drawn.
        while (bytes > most && lastFrames.MinBy(static one => one.Value) is var (oldest, last) && last < frame - Recent)
        {
            lastFrames.Remove(oldest);
            bytes -= SizeOf(oldest);
            release(oldest);
        }
    }

    /// <summary>Marks a texture as recently used. Must be called whenever a texture is drawn or prepared for drawing.</summary>
    public void Use(Texture texture)
    {
        ref var last = ref CollectionsMarshal.GetValueRefOrAddDefault(lastFrames, texture, out var isHeld);
        last = frame;
        if (!isHeld) bytes += SizeOf(texture);
    }

    /// <summary>Returns the size of a texture in bytes. Mipmaps increase the size by a third.</summary>
    private static long SizeOf(Texture texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
