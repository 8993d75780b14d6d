using System.Buffers.Binary;
using StbImageSharp;

namespace Engine;

/// <summary>Textures from PNG files: the size is known at once, the pixels are read when they are first needed.</summary>
public static class PngFile
{
    /// <summary>In pixels. No graphics device takes more.</summary>
    private const int LongestSide = 16384;

    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    public static Texture Open(ContentFile file)
    {
        // The header is the signature, a length and "IHDR", then width and height.
        Span<byte> header = stackalloc byte[24];
        using (var stream = File.OpenRead(file.Path))
            if (stream.ReadAtLeast(header, header.Length, throwOnEndOfStream: false) < header.Length || !header.StartsWith(Signature))
                throw new InvalidDataException($"{file.Path}: this is no PNG picture.");
        return Open(file, BinaryPrimitives.ReadInt32BigEndian(header[16..]), BinaryPrimitives.ReadInt32BigEndian(header[20..]), isPremultiplied: false);
    }

    /// <param name="isPremultiplied">The file's colours are already multiplied by alpha, as those of atlas pages are.</param>
    public static Texture Open(ContentFile file, int width, int height, bool isPremultiplied)
    {
        if (width is < 1 or > LongestSide || height is < 1 or > LongestSide)
            throw new InvalidDataException($"{file.Path}: {width} x {height} pixels cannot be shown.");
        return new Texture(file.Name, width, height, new Reader(file, width, height, isPremultiplied).Read);
    }

    /// <summary>The device may ask for the pixels more than once.</summary>
    private sealed class Reader(ContentFile file, int width, int height, bool isPremultiplied)
    {
        /// <summary>The state of the file that could not be read.</summary>
        private DateTime damaged;

        /// <returns>Nothing to be seen from a damaged file: whoever draws it goes on without it.</returns>
        public byte[] Read()
        {
            var written = file.Written;
            if (written != damaged)
                try
                {
                    return ReadFile();
                }
                catch (Exception fault)
                {
                    // What is damaged makes a library that reads it fail in any way.
                    damaged = written;
                    Log.Error($"{file.Path}: this picture cannot be read: {fault.Message}");
                }

            return new byte[width * height * 4];
        }

        private byte[] ReadFile()
        {
            var picture = ImageResult.FromMemory(file.ReadBytes(), ColorComponents.RedGreenBlueAlpha);
            if ((picture.Width, picture.Height) != (width, height))
                throw new InvalidDataException($"it has {picture.Width} x {picture.Height} pixels, expected {width} x {height}.");
            if (!isPremultiplied) Premultiply(picture.Data);
            return picture.Data;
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
