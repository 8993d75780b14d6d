using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>
/// A texture that is being copied to the graphics device. Its pixels are usually read by another thread, and then copied in pieces.
/// </summary>
internal sealed class Arrival
{
    private const int PieceBytes = 512 * 1024;

    private readonly GraphicsDevice device;
    private readonly bool isFixed;
    private readonly Task<byte[][]> reading;
    private Texture2D? picture;
    private int level, row;

    /// <param name="isAwaited">Whether the pixels must be read immediately, because the current frame waits for the texture.</param>
    public Arrival(GraphicsDevice device, Texture texture, bool isAwaited)
    {
        (this.device, Texture) = (device, texture);
        // Textures that change, such as those with glyphs, are drawn at their original size and need no mipmaps.
        isFixed = texture.Version == 1;
        reading = isAwaited ? Task.FromResult(Read()) : Task.Run(Read);
    }

    public Texture Texture { get; }

    public Texture2D Picture => picture!;

    /// <summary>Whether the texture was visibly missing when it was last needed.</summary>
    public bool IsMissed { get; set; }

    public bool IsRead => reading.IsCompleted;

    /// <summary>
    /// Whether the next <see cref="CopyPiece"/> allocates memory for a large texture. This is slow and should only happen once per frame.
    /// </summary>
    public bool NeedsRoom => picture == null && Texture.Width * Texture.Height * 4 > PieceBytes;

    /// <summary>
    /// Creates the texture on the graphics device at the first call, and copies a part of the pixels at each further call. Waits if the
    /// pixels are still being read.
    /// </summary>
    /// <returns>True if the texture is complete.</returns>
    public bool CopyPiece()
    {
        var levels = reading.GetAwaiter().GetResult();
        if (picture == null) picture = new(device, Texture.Width, Texture.Height, isFixed, SurfaceFormat.Color);
        else CopyRows(picture, levels[level]);
        return level == levels.Length;
    }

    private void CopyRows(Texture2D picture, byte[] pixels)
    {
        var (width, height) = (Math.Max(1, picture.Width >> level), Math.Max(1, picture.Height >> level));
        var rows = Math.Clamp(PieceBytes / (width * 4), 1, height - row);
        picture.SetData(level, new Rectangle(0, row, width, rows), pixels, row * width * 4, rows * width * 4);
        row += rows;
        if (row == height) (level, row) = (level + 1, 0);
    }

    /// <summary>Returns the pixels of the texture, followed by those of its mipmaps if the texture never changes.</summary>
    private byte[][] Read()
    {
        var levels = new List<byte[]> { Texture.Pixels };
        var (width, height) = (Texture.Width, Texture.Height);
        for (var level = 1; isFixed && level <= Mipmaps.Levels && Math.Max(width, height) > 1; level++)
        {
            levels.Add(Mipmaps.Halve(levels[^1], width, height));
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }

        return [.. levels];
    }
}
