/*
 * Checks which addresses the Browser service accepts and what it reports when a page doesn't open
 * or opens slowly. The tests replace its Launch function to play the outside program, and step the
 * world so that the callbacks can arrive.
 */
namespace Engine.Tests.Devices;

public class BrowserTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("http://127.0.0.1:8080/terms", true)]
    [InlineData("http://example.com/", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("-version", false)]
    [InlineData("mailto:help@example.com", false)]
    public void Only_safe_web_addresses_are_opened_in_the_browser(string address, bool opens)
    {
        var browser = new World().Service<Browser>();
        Assert.Equal(opens, browser.Open(address));
        Assert.Equal(opens ? [address] : [], browser.Opened);
        Assert.Equal(address.StartsWith("mailto:"), browser.OpenMail(address));
    }

    [Theory]
    [InlineData("opens", false)]
    [InlineData("refuses", true)]
    [InlineData("is missing", true)]
    public void The_game_is_notified_when_no_program_can_open_a_web_address(string program, bool isTold)
    {
        var world = new World();
        var browser = world.Service<Browser>();
        List<string> told = [];
        browser.NotOpened = told.Add;
        // The missing program throws inside Launch itself, before there is a task, while a refusal
        // is a task with the result false. Both must end in NotOpened.
        browser.Launch = _ => program == "is missing" ? throw new FileNotFoundException() : Task.FromResult(program == "opens");
        browser.Open("https://example.com/");
        world.Step(0);
        Assert.Equal(isTold ? ["https://example.com/"] : [], told);
    }

    [Fact]
    public void The_player_is_told_if_a_web_page_is_slow_to_open()
    {
        var world = new World();
        var (told, opening) = (0, new TaskCompletionSource<bool>());
        world.Service<Browser>().StillOpening = () => told++;
        world.Service<Browser>().Launch = _ => opening.Task;
        world.Service<Browser>().Open("https://example.com/");
        // The delay runs in real time, so the world is stepped until the callback has come, for at
        // most 20 seconds.
        Assert.True(SpinWait.SpinUntil(() => { world.Step(0); return told == 1; }, TimeSpan.FromSeconds(20)));
        opening.SetResult(true);
    }
}
