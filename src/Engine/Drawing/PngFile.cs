using System.Buffers.Binary;
using StbImageSharp;

namespace Engine;

/// <summary>Opens textures from PNG files. The size is read immediately, but the pixels are only read when they are first needed.</summary>
public static class PngFile
{
    /// <summary>The maximum width and height of a picture in pixels. Many graphics devices don't support larger textures.</summary>
    private const int LongestSide = 16384;

    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    public static Texture Open(ContentFile file)
    {
        // The file must begin with the PNG signature, a length, "IHDR", the width and the height.
        Span<byte> header = stackalloc byte[24];
        using (var stream = File.OpenRead(file.Path))
            if (stream.ReadAtLeast(header, header.Length, throwOnEndOfStream: false) < header.Length || !header.StartsWith(Signature))
                throw new InvalidDataException($"{file.Path}: this is no PNG picture.");
        return Open(file, BinaryPrimitives.ReadInt32BigEndian(header[16..]), BinaryPrimitives.ReadInt32BigEndian(header[20..]), isPremultiplied: false);
    }

    /// <param name="isPremultiplied">Whether the colours in the file are already multiplied by alpha, as in atlas pages.</param>
    public static Texture Open(ContentFile file, int width, int height, bool isPremultiplied)
    {
        if (width is < 1 or > LongestSide || height is < 1 or > LongestSide)
            throw new InvalidDataException($"{file.Path}: {width} x {height} pixels cannot be shown.");
        return new Texture(file.Name, width, height, new Reader(file, width, height, isPremultiplied).Read);
    }

    /// <summary>Reads the pixels of a file whenever the graphics device needs them.</summary>
    private sealed class Reader(ContentFile file, int width, int height, bool isPremultiplied)
    {
        /// <summary>The file's modification time at the last failed read. The file is only read again after it has changed.</summary>
        private DateTime damaged;

        /// <summary>
        /// Reads the pixels. If the file is corrupt, all pixels are transparent, so that the game can continue without the picture.
        /// </summary>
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
                    // Catch all exceptions, because libraries can throw any kind of exception when they read a corrupt file.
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
