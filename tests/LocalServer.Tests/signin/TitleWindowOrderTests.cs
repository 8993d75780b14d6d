/*
 * Tries the controls of the login and common windows one after another from the title screen, and
 * collects faults in the order in which windows open and close.
 */
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Opens every window above the title screen, and checks where its controls lead.</summary>
public sealed class TitleWindowOrderTests : DataFolderTests
{
    [Fact]
    public void A_window_opened_from_another_title_screen_window_appears_on_top_and_closes_first()
    {
        using var run = new ProgramRun(folder);
        var ways = new WindowWays(run.World, Rest);
        run.WaitFor<UIAgreeTermOfUseWindow>();
        // The index counts up until TryUse finds nothing more to use; a control that leaves the
        // title screen makes it load again, because the next try needs LoginMain.
        foreach (var name in SceneWindows.Login.Concat(SceneWindows.Common))
            for (var i = 0; ways.TryUse(run.Find<LoginMain>()!, name, i); i++)
                if (run.Find<LoginMain>() == null) run.World.Scenes.Load(BuiltInScenes.Title);
        ways.Faults.MustBeNone();
        Assert.NotEmpty(ways.Found);

        void Rest()
        {
            for (var i = 0; i < 20; i++) run.World.Step(0);
        }
    }
}
