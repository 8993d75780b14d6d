using System.Diagnostics;
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// Brings textures to the device when they are first drawn. Large ones take long: unless the frame is to wait for them, they are read in the
/// background, copied piece by piece before a frame is drawn, and fade in.
/// </summary>
internal sealed class Uploads(GraphicsDevice device, Clock clock)
{
    /// <summary>Milliseconds of each frame for copying.</summary>
    private const double MostPerFrame = 4, MostUnderCover = 16;

    /// <summary>A frame that has worked for longer than it may copy makes no room for a large texture too, unless so many in a row were like
    /// that.</summary>
    private const int MostBusyFrames = 5;

    /// <summary>Pixels. Reading fewer is not worth a picture that comes late.</summary>
    private const int FewPixels = 128 * 128;

    /// <summary>Bytes on the device. All pictures of the lobby and some battles fit in.</summary>
    private const long MostHeld = 600_000_000;

    private readonly HeldTextures everything = new(MostHeld, Release);
    private readonly Texture2D nothing = new(device, 1, 1);
    private readonly List<Arrival> coming = [];
    private int busyFrames;

    public FirstSight FirstSight { get; set; }

    /// <summary>Since the frame began something was missing, or not yet seen fully.</summary>
    public bool IsIncomplete { get; private set; }

    /// <summary>Before anything is drawn: copying would wait for that.</summary>
    public void BeginFrame()
    {
        IsIncomplete = false;
        everything.BeginFrame();
        var (start, most) = (Stopwatch.GetTimestamp(), FirstSight == FirstSight.Covered ? MostUnderCover : MostPerFrame);
        busyFrames = clock.Worked > most ? busyFrames + 1 : 0;
        var hasRoom = busyFrames is 0 or > MostBusyFrames;
        // One piece at least, so that it ends on a slow machine too.
        for (; Next() is { } next && (hasRoom || !next.NeedsRoom); hasRoom = false)
        {
            if (next.CopyPiece()) End(next);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds >= most) break;
        }
    }

    /// <summary>What somebody waits for comes before what is only prepared.</summary>
    private Arrival? Next() => coming.Find(static one => one is { IsRead: true, IsMissed: true }) ?? coming.Find(static one => one.IsRead);

    /// <param name="share">How far it has faded in.</param>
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

    /// <returns>Whether it can be drawn at once.</returns>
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

    /// <summary>Somebody has written into it: only the rows of that are copied.</summary>
    private static void Update(Upload held, Texture texture)
    {
        var (from, to) = texture.ChangedRows;
        held.Picture.SetData(0, new(0, from, texture.Width, to - from), texture.Pixels, from * texture.Width * 4, (to - from) * texture.Width * 4);
        held.Version = texture.Version;
        texture.ForgetPixels();
    }
}
