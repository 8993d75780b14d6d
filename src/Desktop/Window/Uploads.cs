using System.Diagnostics;
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// Copies textures to the device when they are first drawn. This takes long for large textures. Unless the frame has to wait for them, they are
/// read in the background, copied in pieces before a frame is drawn, and then fade in.
/// </summary>
internal sealed class Uploads(GraphicsDevice device, Clock clock)
{
    /// <summary>Milliseconds of each frame for copying textures, usually and while the screen is covered.</summary>
    private const double MostPerFrame = 4, MostUnderCover = 16;

    /// <summary>
    /// Busy frames don't allocate memory for large textures, unless more than this many come in a row. A frame is busy if its work takes longer
    /// than it may spend on copying.
    /// </summary>
    private const int MostBusyFrames = 5;

    /// <summary>In pixels. Smaller textures are read immediately, because that is better than showing them late.</summary>
    private const int FewPixels = 128 * 128;

    /// <summary>In bytes on the device. All pictures of the lobby and some battles fit in.</summary>
    private const long MostHeld = 600_000_000;

    private readonly HeldTextures everything = new(MostHeld, Release);
    private readonly Texture2D nothing = new(device, 1, 1);
    private readonly List<Arrival> coming = [];
    private int busyFrames;

    public FirstSight FirstSight { get; set; }

    /// <summary>Whether a texture was missing or not fully visible since the frame began.</summary>
    public bool IsIncomplete { get; private set; }

    /// <summary>Copies textures. Must be called before anything is drawn, because copying would wait for the drawing to finish.</summary>
    public void BeginFrame()
    {
        IsIncomplete = false;
        everything.BeginFrame();
        var (start, most) = (Stopwatch.GetTimestamp(), FirstSight == FirstSight.Covered ? MostUnderCover : MostPerFrame);
        busyFrames = clock.Worked > most ? busyFrames + 1 : 0;
        var hasRoom = busyFrames is 0 or > MostBusyFrames;
        // Copy at least one piece, so that slow machines finish, too.
        for (; Next() is { } next && (hasRoom || !next.NeedsRoom); hasRoom = false)
        {
            if (next.CopyPiece()) End(next);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds >= most) break;
        }
    }

    /// <summary>Returns the next texture to copy. Those that are missing on the screen come before those that are only prepared.</summary>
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

    /// <summary>Begins to read a texture if it isn't on the device.</summary>
    /// <returns>Whether it can be drawn immediately.</returns>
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

    /// <summary>Copies the rows of a texture that have changed.</summary>
    private static void Update(Upload held, Texture texture)
    {
        var (from, to) = texture.ChangedRows;
        held.Picture.SetData(0, new(0, from, texture.Width, to - from), texture.Pixels, from * texture.Width * 4, (to - from) * texture.Width * 4);
        held.Version = texture.Version;
        texture.ForgetPixels();
    }
}
