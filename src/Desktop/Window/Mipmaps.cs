namespace Karvex.Desktop.Window;

/// <summary>
/// Creates mipmaps, from which the graphics device draws textures at a smaller size. Without mipmaps, fine lines would have gaps.
/// </summary>
internal static class Mipmaps
{
    /// <summary>
    /// The number of mipmaps per texture. With more mipmaps, neighbouring sprites on an atlas page would blend into each other.
    /// </summary>
    public const int Levels = 2;

    /// <summary>Returns a picture at half its size. An odd last row or column is dropped, as the graphics device expects.</summary>
    /// <param name="pixels">Four bytes per pixel.</param>
    public static byte[] Halve(byte[] pixels, int width, int height)
    {
        var (newWidth, newHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var (right, down) = (width > 1 ? 4 : 0, height > 1 ? width * 4 : 0);
        var half = new byte[newWidth * newHeight * 4];
        for (var y = 0; y < newHeight; y++)
        {
            var from = y * 2 * width * 4;
            var to = y * newWidth * 4;
            for (var x = 0; x < newWidth; x++, from += 8, to += 4)
                for (var c = 0; c < 4; c++)
                    half[to + c] = (byte)((pixels[from + c] + pixels[from + c + right]
                        + pixels[from + c + down] + pixels[from + c + right + down] + 2) / 4);
        }

        return half;
    }
}
