using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content;

/// <summary>Creates the icon file of the Windows program. It shows the same drawing as the icon of the game's window.</summary>
internal static class ProgramIcon
{
    private const string Source = "src/Desktop/Window/Icon.svg", Output = "artifacts/Icon.ico", Stamp = "artifacts/Icon.stamp";
    private const int HeaderBytes = 6, EntryBytes = 16;

    /// <summary>The icon sizes that Windows uses in lists, on the desktop and for large icons, in pixels.</summary>
    private static readonly int[] Sizes = [16, 24, 32, 48, 256];

    public static void Build()
    {
        if (File.Exists(Output) && InputSet.IsCurrent(Stamp)) return;
        // Delete the stamp first. Otherwise, an incomplete icon could be mistaken for a complete one if the build is interrupted.
        File.Delete(Stamp);
        using var drawing = SvgPicture.Read(File.ReadAllText(Source));
        Write([.. Sizes.Select(size => Draw(drawing, size))]);
        var inputs = new InputSet();
        inputs.Add(Source);
        inputs.Add("tools/Content/ProgramIcon.cs");
        inputs.WriteStamp(Stamp);
    }

    private static byte[] Draw(SKPicture drawing, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / drawing.CullRect.Width);
        surface.Canvas.DrawPicture(drawing);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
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
}
