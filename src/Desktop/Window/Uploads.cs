using System.Diagnostics;
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// Copies textures to the graphics device, large ones usually over several frames. Textures that were visibly missing then fade in.
/// </summary>
internal sealed class Uploads(GraphicsDevice device, Clock clock)
{
    /// <summary>
    /// The time that each frame may spend on copying textures, in milliseconds. More time is available while the screen is covered.
    /// </summary>
    private const double MostPerFrame = 4, MostUnderCover = 16;

    /// <summary>The number of busy frames in a row after which memory for a large texture is allocated even in a busy frame.</summary>
    private const int MostBusyFrames = 5;

    /// <summary>
    /// Textures with at most this many pixels are read immediately, because a short delay is better than showing them later.
    /// </summary>
    private const int FewPixels = 128 * 128;

    /// <summary>
    /// The total size of the textures on the graphics device above which old textures are released, in bytes. Enough for the pictures of
    /// the lobby and some battles.
    /// </summary>
    private const long MostHeld = 600_000_000;

    private readonly HeldTextures everything = new(MostHeld, Release);
    private readonly Texture2D nothing = new(device, 1, 1);
    private readonly List<Arrival> coming = [];
    private int busyFrames;

    public FirstSight FirstSight { get; set; }

    /// <summary>Whether any texture in this frame was missing or still fading in.</summary>
    public bool IsIncomplete { get; private set; }

    /// <summary>
    /// Copies textures to the graphics device. Must be called before drawing starts, because a later copy would have to wait until all
    /// drawing has finished.
    /// </summary>
    public void BeginFrame()
    {
        IsIncomplete = false;
        everything.BeginFrame();
        var (start, most) = (Stopwatch.GetTimestamp(), FirstSight == FirstSight.Covered ? MostUnderCover : MostPerFrame);
        // Count the frame as busy if its work before drawing took longer than copying textures may take.
        busyFrames = clock.Worked > most ? busyFrames + 1 : 0;
        var hasRoom = busyFrames is 0 or > MostBusyFrames;
        // Check the time only after copying a piece, so that slow machines also finish loading.
        for (; Next() is { } next && (hasRoom || !next.NeedsRoom); hasRoom = false)
        {
            if (next.CopyPiece()) End(next);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds >= most) break;
        }
    }

    /// <summary>
    /// Returns the next texture to copy. Textures that are already needed on the screen come first, then those that are loaded in advance.
    /// </summary>
    private Arrival? Next() => coming.Find(static one => one is { IsRead: true, IsMissed: true }) ?? coming.Find(static one => one.IsRead);

    /// <param name="share">How far the texture has faded in, from 0 to 1.</param>
    public Texture2D PictureOf(Texture texture, out float share)
    {
        if (texture.DeviceTexture is Upload held)
        {
            everything.Use(texture);
            if (held.Version != texture.Version) Update(held, texture);
            share = FirstSight == FirstSight.FadesIn ? held.Share : 1;
            IsIncomplete |= share < 1;
            return held.Picture;
        }

        share = 1;
        if (FirstSight == FirstSight.Waited || texture.Version > 1 || texture.Width * texture.Height <= FewPixels) return Bring(texture).Picture;
        Await(texture).IsMissed = FirstSight == FirstSight.FadesIn;
        IsIncomplete = true;
        return nothing;
    }

    /// <summary>
    /// Starts reading a texture, unless it is already on the graphics device. Returns whether the texture can be drawn immediately.
    /// </summary>
    public bool Prepare(Texture texture)
    {
        var isThere = texture.DeviceTexture is Upload;
        if (isThere) everything.Use(texture);
        else Await(texture);
        return isThere;
    }

    private Arrival Await(Texture texture)
    {
        if (texture.DeviceTexture is Arrival known) return known;
        var arrival = new Arrival(device, texture, isAwaited: false);
        texture.DeviceTexture = arrival;
        coming.Add(arrival);
        return arrival;
    }

    private Upload Bring(Texture texture)
    {
        var arrival = texture.DeviceTexture as Arrival ?? new Arrival(device, texture, isAwaited: true);
        arrival.IsMissed = false;
        while (!arrival.CopyPiece()) { }
        return End(arrival);
    }

    private Upload End(Arrival arrival)
    {
        coming.Remove(arrival);
        var texture = arrival.Texture;
        var upload = new Upload(arrival.Picture, texture.Version, fadesIn: arrival.IsMissed);
        texture.DeviceTexture = upload;
        texture.ForgetPixels();
        everything.Use(texture);
        return upload;
    }

    private static void Release(Texture texture)
    {
        ((Upload)texture.DeviceTexture!).Picture.Dispose();
        texture.DeviceTexture = null;
    }

    /// <summary>Copies the changed rows of a texture to the graphics device.</summary>
    private static void Update(Upload held, Texture texture)
    {
        var (from, to) = texture.ChangedRows;
        held.Picture.SetData(0, new(0, from, texture.Width, to - from), texture.Pixels, from * texture.Width * 4, (to - from) * texture.Width * 4);
        held.Version = texture.Version;
        texture.ForgetPixels();
    }
}
