using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content;

/// <summary>Creates the icon of the Windows program and the icon of the game's window from the same drawing.</summary>
internal static class ProgramIcon
{
    private const string Source = "src/Desktop/Window/Icon.svg", Stamp = "artifacts/Icon.stamp";
    private const string Output = "artifacts/Icon.ico", WindowOutput = "artifacts/Icon.bmp";
    private const int HeaderBytes = 6, EntryBytes = 16;

    /// <summary>The size of the window's icon, in pixels.</summary>
    private const int WindowSize = 128;

    /// <summary>The icon sizes that Windows uses in lists, on the desktop and for large icons, in pixels.</summary>
    private static readonly int[] Sizes = [16, 24, 32, 48, 256];

    public static void Build()
    {
        if (File.Exists(Output) && File.Exists(WindowOutput) && InputSet.IsCurrent(Stamp)) return;
        // Delete the stamp first. Otherwise, an incomplete icon could be mistaken for a complete one if the build is interrupted.
        File.Delete(Stamp);
        using var drawing = SvgPicture.Read(File.ReadAllText(Source));
        Write([.. Sizes.Select(size => Encode(drawing, size))]);
        WriteForWindow(drawing);
        var inputs = new InputSet();
        inputs.Add(Source);
        inputs.Add("tools/Content/ProgramIcon.cs");
        inputs.WriteStamp(Stamp);
    }

    private static byte[] Encode(SKPicture drawing, int size)
    {
        using var image = Draw(drawing, size);
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static SKImage Draw(SKPicture drawing, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / drawing.CullRect.Width);
        surface.Canvas.DrawPicture(drawing);
        return surface.Snapshot();
    }

    private static void Write(byte[][] pictures)
    {
        using var file = new BinaryWriter(File.Create(Output));
        foreach (var word in (short[])[0, 1, (short)pictures.Length]) file.Write(word);
        var start = HeaderBytes + EntryBytes * pictures.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            file.Write([(byte)size, (byte)size, 0, 0]); // 256 is written as 0.
            foreach (var word in (short[])[1, 32]) file.Write(word); // Colour planes, bits per pixel.
            foreach (var number in (int[])[picture.Length, start]) file.Write(number);
            start += picture.Length;
        }

        foreach (var picture in pictures) file.Write(picture);
    }

    /// <summary>Writes the icon as a BMP file, because SDL, which opens the window, reads no other format.</summary>
    private static void WriteForWindow(SKPicture drawing)
    {
        const int FileHeader = 14, PictureHeader = 40, Start = FileHeader + PictureHeader;
        using var image = Draw(drawing, WindowSize);
        using var pixels = new SKBitmap(WindowSize, WindowSize, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        image.ReadPixels(pixels.Info, pixels.GetPixels());
        using var file = new BinaryWriter(File.Create(WindowOutput));
        file.Write("BM"u8);
        foreach (var number in (int[])[Start + pixels.ByteCount, 0, Start]) file.Write(number);
        // The negative height says that the top row comes first.
        foreach (var number in (int[])[PictureHeader, WindowSize, -WindowSize]) file.Write(number);
        foreach (var word in (short[])[1, 32]) file.Write(word); // Colour planes, bits per pixel.
        foreach (var number in (int[])[0, pixels.ByteCount, 0, 0, 0, 0]) file.Write(number);
        file.Write(pixels.Bytes);
    }
}
