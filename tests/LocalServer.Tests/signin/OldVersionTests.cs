/*
 * Runs the game as version 0.9.0 behind a host that passes requests on to the local server and can
 * rewrite the answers. Start sets up this chain, and the tests then steer it through isListed and
 * watch it through fetches. Both fields belong to one test, as xUnit creates a new instance for
 * each.
 */
using Engine;
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class OldVersionTests : DataFolderTests
{
    private readonly HttpClient web = new();
    /// <summary>
    /// Stays null until Start's callback has the server's address, hence the null check in Dispose.
    /// </summary>
    private TestHost? host;
    private bool isListed;
    private int fetches;

    public override void Dispose()
    {
        // The host goes first because its handler uses the web client.
        host?.Dispose();
        web.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Players_with_an_unsupported_version_see_a_message_with_a_link_to_the_store()
    {
        using var run = Start();
        var message = run.WaitFor<UICommonConfirmWindow>();
        for (var i = 0; i < 200; i++) run.World.Step(0); // 10 s
        // At least two requests show that the game asks again while the message is open, and at
        // most five in 200 steps show that it doesn't ask in every frame.
        Assert.InRange(fetches, 2, 5);
        Assert.Equal(TextManagerExtension.GetText("INVALID_CLIENT_VERSION"), message.messageText.Text);
        Assert.False(message.cancelBtn.Object.IsShown);
        Assert.True(message.Object.SiblingIndex > run.Find<UILoadingWindow>()!.Object.SiblingIndex);

        run.Press<UICommonConfirmWindow>("GoToStore");
        Assert.Equal([ServerAddresses.Store], run.World.Service<Browser>().Opened);
        Assert.True(run.World.Service<Application>().IsQuitRequested);
    }

    [Fact]
    public void The_game_continues_by_itself_once_its_version_is_supported_again()
    {
        using var run = Start();
        run.WaitFor<UICommonConfirmWindow>();
        // This changes just the answers from here on, so the game has to ask again without any
        // input to notice it.
        isListed = true;
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    /// <summary>
    /// Starts an old version of the game behind a host that lists this version as supported once <c>isListed</c> is set. The local server lists only
    /// its own version.
    /// </summary>
    private ProgramRun Start() => new(folder, "0.9.0", server =>
    {
        host = new TestHost(request =>
        {
            fetches++;
            var answer = web.GetStringAsync(server.Address + request.Path).Result;
            // Swapping the version text makes the server's answer list 0.9.0 in place of its own
            // version. The text must match the version given to ProgramRun above.
            return isListed ? answer.Replace(Content.ContentHost.ClientVersion, "0.9.0") : answer;
        });
        return host.Address;
    });
}
