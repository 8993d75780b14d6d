/*
 * Runs the real program for a gallery page at a given window size on a virtual screen and lets it
 * save a picture. A case passes if the program exits with 0, prints no "error:" and leaves a
 * picture of more than 100,000 bytes. xUnit creates a new instance for each case, so no two cases
 * share a screen, and Dispose ends it.
 */
namespace Karvex.Desktop.Tests;

/// <summary>Saves pictures of the gallery in artifacts/check/gallery, so that people can judge the look of the user interface.</summary>
public sealed class GalleryPicturesTests : IDisposable
{
    private readonly VirtualScreen screen = new();

    [Theory]
    [InlineData("Specimen", "1280x720")]
    [InlineData("Specimen", "1920x1080")]
    [InlineData("Specimen", "2400x1080")]
    [InlineData("Specimen", "1024x768")]
    [InlineData("Looks", "1920x1080")]
    [InlineData("Hero", "1280x720")]
    [InlineData("Lobby", "1024x768")]
    [InlineData("Battle", "2400x1080", "4")]
    public void The_pages_of_the_interface_gallery_are_drawn_at_common_screen_sizes(string page, string size, string seconds = "0.3")
    {
        var folder = Path.Combine(ProjectFolder, "artifacts", "check", "gallery");
        Directory.CreateDirectory(folder);
        var picture = Path.Combine(folder, $"{page}-{size}.png");
        // A picture left by an earlier run would satisfy the length check even if this run saved
        // none.
        File.Delete(picture);
        var (exitCode, output, errors) = GameProcess.Run(screen.Name, "--gallery", page, "--size", size, "--after", seconds, "--shot", picture);
        Assert.True(exitCode == 0, output + errors);
        Assert.DoesNotContain("error:", output);
        Assert.True(new FileInfo(picture).Length > 100_000, "The picture is nearly empty.");
    }

    public void Dispose() => screen.Dispose();

    private static string ProjectFolder
    {
        get
        {
            // Climbs from the output folder until a folder contains the solution file.
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Karvex.slnx"))) folder = Path.GetDirectoryName(folder)!;
            return folder;
        }
    }
}
