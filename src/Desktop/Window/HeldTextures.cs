using System.Runtime.InteropServices;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// What the device holds. When that becomes too much, those make room that nobody has asked for in the longest time: who travels through all
/// battles would otherwise carry all their backgrounds along. They are read again when they are drawn.
/// </summary>
/// <param name="most">Bytes.</param>
/// <param name="release">Takes a texture off the device.</param>
internal sealed class HeldTextures(long most, Action<Texture> release)
{
    /// <summary>Frames. What is on the screen stays, however much it is.</summary>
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

    /// <summary>To be called for what is drawn, or will be soon.</summary>
    public void Use(Texture texture)
    {
        ref var last = ref CollectionsMarshal.GetValueRefOrAddDefault(lastFrames, texture, out var isHeld);
        last = frame;
        if (!isHeld) bytes += SizeOf(texture);
    }

    /// <summary>Its smaller pictures add a third.</summary>
    private static long SizeOf(Texture texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
