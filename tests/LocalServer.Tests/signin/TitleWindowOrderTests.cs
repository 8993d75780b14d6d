using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Opens every window over the title, and looks where its controls lead.</summary>
public sealed class TitleWindowOrderTests : DataFolderTests
{
    [Fact]
    public void What_a_control_opens_lies_over_its_window_and_goes_first()
    {
        using var run = new ProgramRun(folder);
        var ways = new WindowWays(run.World, Rest);
        run.WaitFor<UIAgreeTermOfUseWindow>();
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
