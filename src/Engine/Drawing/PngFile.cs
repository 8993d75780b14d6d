using System.Buffers.Binary;
using StbImageSharp;

namespace Engine;

/// <summary>Textures from PNG files: the size is read at once, the pixels when they are first needed.</summary>
public static class PngFile
{
    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <param name="isPremultiplied">The file's colours are already multiplied by alpha, as those of atlas pages are.</param>
    public static Texture Open(ContentFile file, bool isPremultiplied)
    {
        // The header is the signature, a length and "IHDR", then width and height.
        Span<byte> header = stackalloc byte[24];
        using (var stream = File.OpenRead(file.Path))
            if (stream.ReadAtLeast(header, header.Length, throwOnEndOfStream: false) < header.Length || !header.StartsWith(Signature))
                throw new InvalidDataException($"{file.Path}: this is no PNG picture.");
        var width = BinaryPrimitives.ReadInt32BigEndian(header[16..]);
        var height = BinaryPrimitives.ReadInt32BigEndian(header[20..]);
        return new Texture(file.Name, width, height, () => ReadPixels(file, isPremultiplied) ?? new byte[width * height * 4]);
    }

    /// <returns>None from a damaged file: whoever draws it goes on without it.</returns>
    private static byte[]? ReadPixels(ContentFile file, bool isPremultiplied)
    {
        try
        {
            var pixels = ImageResult.FromMemory(file.ReadBytes(), ColorComponents.RedGreenBlueAlpha).Data;
            if (!isPremultiplied) Premultiply(pixels);
            return pixels;
        }
        catch (Exception fault) when (fault is InvalidOperationException or IOException)
        {
            Log.Error($"{file.Path}: this picture cannot be read.");
            return null;
        }
    }

    private static void Premultiply(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            if (alpha == 255) continue;
            for (var c = i; c < i + 3; c++) pixels[c] = (byte)((pixels[c] * alpha + 127) / 255);
        }
    }
}
