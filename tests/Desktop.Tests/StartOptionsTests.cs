/*
 * Checks how command line words become start options, without starting the program. Valid words
 * are compared with the properties of the parsed options, and invalid ones with the beginning of
 * the StartFailure message, which names the option at fault. Two further checks cover the window
 * size chosen for a screen and whether startup errors are shown in a window.
 */
using Karvex.Desktop.Start;
using Karvex.Desktop.Window;
using Karvex.LocalServer.Host;

namespace Karvex.Desktop.Tests;

public class StartOptionsTests
{
    [Fact]
    public void Start_options_can_be_given_in_any_order()
    {
        var options = StartOptions.Parse(["--gallery", "--seed", "7", "--size", "1920x1080", "--after", "0.5"]);
        // The template is null because the word after --gallery is another option and so is not
        // taken as its value.
        Assert.Equal((true, null, 7, new(1920, 1080), 0.5), (options.Gallery, options.Template, options.Seed, options.Size, options.After));
        Assert.Equal("UIShopWindow", StartOptions.Parse(["--gallery", "UIShopWindow"]).Template);
    }

    [Fact]
    public void The_default_window_size_depends_on_the_screen_unless_a_screenshot_is_requested()
    {
        Assert.Null(StartOptions.Parse([]).Size);
        Assert.Equal(new(1280, 720), StartOptions.Parse(["--shot", "a.png"]).Size);
        // Both sizes are 16:9 and four fifths as wide as the screen: 3840 gives 3072x1728, and
        // 1280 gives 1024x576 although the screen is 1024 high.
        Assert.Equal(new(3072, 1728), Size.Within(3840, 2160));
        Assert.Equal(new(1024, 576), Size.Within(1280, 1024));
    }

    [Fact]
    public void Start_options_can_make_the_server_simulate_errors()
    {
        var failures = new SimulatedFailures();
        // Trouble is a function that applies the requested failures to the object it receives;
        // without such options it is null.
        StartOptions.Parse(["--serve", "--delay", "1.5", "--drop-answers", "--old-client"]).Trouble!(failures);
        Assert.Equal((TimeSpan.FromSeconds(1.5), true, true, false),
            (failures.Delay, failures.IsResponseDropped, failures.IsClientTooOld, failures.IsConnectionDropped));
        Assert.Null(StartOptions.Parse(["--serve"]).Trouble);
    }

    /// <summary>
    /// These words contain mistakes on purpose: the choice is needed when parsing has failed, so
    /// HavePlayer must work on the raw words.
    /// </summary>
    [Theory]
    [InlineData(true, "--size 1280")]
    [InlineData(false, "--serve --port 70000")]
    [InlineData(false, "--script missing.txt")]
    public void Startup_errors_are_shown_in_a_window_unless_the_game_runs_as_a_server_or_is_controlled_by_a_script(bool expected, string words) =>
        Assert.Equal(expected, StartOptions.HavePlayer(words.Split(' ')));

    /// <summary>
    /// Splitting "--data " gives an empty second word, which counts as missing. In "--shot --demo"
    /// the next option must not be taken for a file name.
    /// </summary>
    [Theory]
    [InlineData("--drop-answers", "Trouble can be made with --serve only")]
    [InlineData("--serve --refuse 9999", "--refuse: '9999'")]
    [InlineData("--fast", "--fast: unknown option")]
    [InlineData("--size 1280", "--size: '1280'")]
    [InlineData("--seed x", "--seed: 'x'")]
    [InlineData("--shot", "--shot: a file is missing")]
    [InlineData("--data ", "--data: a folder is missing")]
    [InlineData("--shot --demo", "--shot: a file is missing")]
    [InlineData("--serve --port 70000", "--port: '70000'")]
    [InlineData("--port 80", "--port: only works with --serve")]
    [InlineData("--offer-content", "--offer-content: only works with --serve")]
    [InlineData("--serve --certificate a.pem", "--certificate and --key")]
    [InlineData("--serve --key a.pem", "--certificate and --key")]
    [InlineData("--server http://example.org", "--server: 'http://example.org' is refused")]
    public void Invalid_start_options_are_reported_by_name(string words, string start) =>
        Assert.StartsWith(start, Assert.Throws<StartFailure>(() => StartOptions.Parse(words.Split(' '))).Message);
}
