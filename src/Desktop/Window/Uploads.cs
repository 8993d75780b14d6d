using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// Brings textures to the device when they are first drawn. That takes long for large ones; while a loading picture covers them they
/// are read in the background and copied piece by piece, so that it moves evenly.
/// </summary>
internal sealed class Uploads(GraphicsDevice device)
{
    /// <summary>Milliseconds since a frame began after which the rest comes in the next.</summary>
    private const double MostPerFrame = 20;

    private readonly Texture2D nothing = new(device, 1, 1);
    private long frameStart;
    private bool hasMoved;

    public bool MayLeaveOut { get; set; }

    public bool HasLeftOut { get; private set; }

    public void BeginFrame() => (frameStart, HasLeftOut, hasMoved) = (Stopwatch.GetTimestamp(), false, false);

    public Texture2D PictureOf(Texture texture)
    {
        if (texture.DeviceTexture is Upload held && held.Version == texture.Version) return held.Picture;
        // A texture that is written into, such as one of letters, is made for the size in which it is seen.
        var isFixed = texture.Version == 1;
        var arrival = texture.DeviceTexture as Arrival ?? new Arrival(device, texture, isFixed);
        if (MayLeaveOut && isFixed && !arrival.Advance(this))
        {
            texture.DeviceTexture = arrival;
            HasLeftOut = true;
            return nothing;
        }

        var picture = arrival.Finish();
        texture.DeviceTexture = new Upload(picture, texture.Version);
        texture.ForgetPixels();
        return picture;
    }

    /// <summary>One piece at least, so that it ends on a slow machine too.</summary>
    private bool HasTime()
    {
        if (hasMoved) return Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds < MostPerFrame;
        return hasMoved = true;
    }

    /// <summary>A texture on its way: its levels are read on another thread, then copied in bands.</summary>
    private sealed class Arrival
    {
        private const int BandHeight = 128;

        private readonly Func<Texture2D> create;
        private readonly Task<byte[][]> reading;
        private Texture2D? picture;
        private int level, row;

        public Arrival(GraphicsDevice device, Texture texture, bool isFixed)
        {
            picture = (texture.DeviceTexture as Upload)?.Picture;
            create = () => new(device, texture.Width, texture.Height, isFixed, SurfaceFormat.Color);
            reading = Task.Run(() => Read(texture, isFixed));
        }

        /// <returns>Whether all of it is there.</returns>
        public bool Advance(Uploads uploads)
        {
            if (!reading.IsCompleted) return false;
            while (level < reading.Result.Length && uploads.HasTime())
            {
                // The memory for a large one takes as long as some bands.
                if (picture == null) picture = create();
                else CopyBand(picture, reading.Result[level]);
            }

            return level == reading.Result.Length;
        }

        public Texture2D Finish()
        {
            picture ??= create();
            for (var levels = reading.GetAwaiter().GetResult(); level < levels.Length;) CopyBand(picture, levels[level]);
            return picture;
        }

        private void CopyBand(Texture2D picture, byte[] pixels)
        {
            var (width, height) = (Math.Max(1, picture.Width >> level), Math.Max(1, picture.Height >> level));
            var rows = Math.Min(BandHeight, height - row);
            picture.SetData(level, new Rectangle(0, row, width, rows), pixels, row * width * 4, rows * width * 4);
            row += rows;
            if (row == height) (level, row) = (level + 1, 0);
        }

        /// <summary>The pixels, and those of the smaller pictures of one that stays as it is.</summary>
        private static byte[][] Read(Texture texture, bool isFixed)
        {
            var levels = new List<byte[]> { texture.Pixels };
            var (width, height) = (texture.Width, texture.Height);
            for (var level = 1; isFixed && level <= SmallerPictures.Levels && Math.Max(width, height) > 1; level++)
            {
                levels.Add(SmallerPictures.Halve(levels[^1], width, height));
                (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            }

            return [.. levels];
        }
    }
}

internal sealed record Upload(Texture2D Picture, int Version);
