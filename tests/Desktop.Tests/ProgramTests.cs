/*
 * Starts the real program with different options and faults, and checks its exit code, its output
 * and the pictures it saves. Most runs go through GameProcess; the tests that need a shell
 * redirection or an extra environment variable start the process themselves. The virtual screen is
 * a class fixture shared by the tests, while each test case has its own data folder, which Dispose
 * deletes. Scripts are written into that folder by Write, which also decides where their
 * screenshots go.
 */
using System.Diagnostics;
using StbImageSharp;

namespace Karvex.Desktop.Tests;

public sealed class ProgramTests(VirtualScreen screen) : IClassFixture<VirtualScreen>, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("karvex-program").FullName;

    [Fact]
    public void A_start_script_can_control_the_game_and_save_screenshots()
    {
        // The End key puts the cursor behind the existing text, so that the typed words are
        // appended to it.
        var script = Write("""
            wait TextField
            click TextField
            key End
            type  and more
            expect TextField and more
            click DropDown
            shot SHOT
            quit
            """);
        var (exitCode, output, errors) =
            GameProcess.Run(screen.Name, "--gallery", "Specimen", "--size", "960x540", "--script", script, "--data", folder);
        Assert.True(exitCode == 0, output + errors);
        Assert.Equal("", errors);
        AssertPicture(Path.Combine(folder, "shot.png"), 960, 540);
    }

    [Fact]
    public void A_failed_step_of_a_start_script_is_reported_with_its_line_number()
    {
        var (exitCode, _, errors) = GameProcess.Run(null, "--headless", "--gallery", "Specimen", "--script", Write("\nclick Nowhere"));
        Assert.Equal(1, exitCode);
        Assert.EndsWith(":2: 'click Nowhere' did not come true within 10 s: 'Nowhere' is not shown\n", errors);
    }

    [Theory]
    [InlineData("TERM")]
    [InlineData("HUP")]
    public void The_program_ends_cleanly_on_logout_and_when_its_terminal_closes(string signal)
    {
        // The screenshot shows that the game is running, and the long sleep keeps it running until
        // the signal arrives.
        var script = Write("shot SHOT\nsleep 1000");
        // End returns null if the game has to be killed, so a game that ignores the signal fails
        // here too.
        Assert.Equal(0, GameProcess.End(signal, screen.Name, () => File.Exists(Path.Combine(folder, "shot.png")),
            "--size", "640x360", "--script", script, "--data", folder));
    }

    [Theory]
    [InlineData(">&- 2>&-")]
    [InlineData(">/dev/full 2>/dev/full")]
    public void The_program_runs_even_if_its_console_output_cannot_be_written(string output)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "karvex");
        // The first case closes both outputs; in the second, each write fails as on a full disk.
        // With exec the program replaces the shell, so the process waited for is the program
        // itself.
        using var game = Process.Start("sh", ["-c", $"exec '{program}' --headless --data '{folder}' --after 1 {output}"]);
        // The order matters: ExitCode throws an exception while the process is still running.
        Assert.Equal((true, 0), (game.WaitForExit(GameProcess.LongestRun), game.ExitCode));
    }

    [Fact]
    public void The_same_random_seed_gives_the_same_log_output()
    {
        var runs = Enumerable.Range(0, 2).Select(_ => GameProcess.Run(null, "--headless", "--seed", "5", "--after", "20")).ToList();
        Assert.Equal(0, runs[0].ExitCode);
        // Two empty outputs would be equal too, so this line makes sure that there is something to
        // compare.
        Assert.Contains("next chance", runs[0].Output);
        Assert.Equal(runs[0].Output, runs[1].Output);
    }

    [Fact]
    public void The_game_prints_a_one_line_error_if_a_template_is_missing_or_the_data_folder_is_unusable()
    {
        // The path of an existing file can't serve as a data folder, so saving there must fail.
        var file = Write("");
        Assert.Equal((1, "", "--gallery: there is no template 'Nowhere'\n"), GameProcess.Run(null, "--headless", "--gallery", "Nowhere"));
        Assert.StartsWith($"Nothing can be saved in the folder '{file}': ", GameProcess.Run(null, "--headless", "--demo", "--data", file).Errors);
    }

    [Fact]
    public void The_game_prints_a_one_line_error_if_there_is_no_screen()
    {
        // Without a screen name, GameProcess leaves DISPLAY empty and removes WAYLAND_DISPLAY, so
        // no window can be opened.
        var (exitCode, _, errors) = GameProcess.Run(null, "--gallery", "--data", folder);
        Assert.Equal((1, "There is no screen to open a window on; --headless runs without one.\n"), (exitCode, errors));
    }

    [Theory]
    [InlineData("LIBGL_DRIVERS_PATH=/")]
    [InlineData("SDL_OPENGL_LIBRARY=/")]
    public void The_game_says_what_to_do_if_the_graphics_driver_does_not_work(string fault)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "karvex");
        // The env command sets these variables for the program alone. Each fault makes the search
        // for the graphics driver or library end at "/", where it can't be loaded.
        string[] command = [$"DISPLAY={screen.Name}", fault, program, "--demo", "--data", folder];
        using var game = Process.Start(new ProcessStartInfo("env", command) { RedirectStandardError = true })!;
        Assert.EndsWith("Install or update the graphics driver.\n", game.StandardError.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private string Write(string script)
    {
        var path = Path.Combine(folder, "script.txt");
        // SHOT stands for the full path of the screenshot. The script has a fixed name, so a
        // second call in the same test replaces the first script.
        File.WriteAllText(path, script.Replace("SHOT", Path.Combine(folder, "shot.png")));
        return path;
    }

    /// <summary>
    /// Checks the size of a picture. Also checks that each quarter has many colours, because a blank picture would have only a few.
    /// </summary>
    private static void AssertPicture(string path, int width, int height)
    {
        var picture = ImageResult.FromMemory(File.ReadAllBytes(path), ColorComponents.RedGreenBlueAlpha);
        Assert.Equal((width, height), (picture.Width, picture.Height));
        var colors = new HashSet<int>[4];
        for (var i = 0; i < width * height; i++)
        {
            // Integer division gives 0 or 1 for the left or right half, plus 0 or 2 for the upper
            // or lower half. In a picture of 960x540, the pixel at (500, 300) gives 1000 / 960 +
            // 600 / 540 * 2 = 3, the lower right quarter.
            var quarter = i % width * 2 / width + i / width * 2 / height * 2;
            (colors[quarter] ??= []).Add(BitConverter.ToInt32(picture.Data, i * 4));
        }

        Assert.All(colors, part => Assert.True(part.Count > 100, $"{path}: only {part.Count} colours in a quarter of the picture."));
    }
}
