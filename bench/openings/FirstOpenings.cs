using Engine;
using Karvex.Data;
using Karvex.Desktop.Window;
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Measures the slowest frames while each window and tab opens for the first time, in CPU time of the main thread.</summary>
internal sealed class FirstOpenings : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        // Use a small window, because copying a large picture to the screen in software would distort the measurement.
        using var window = new BenchWindow(device =>
        {
            var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
            using (var run = new ProgramRun(folder, step: 1 / 60f, seed: 1))
            {
                run.World.Service<Screen>().Resize(Size.Usual.Width, Size.Usual.Height);
                run.World.Service<Renderer>().Painter = new Painter(new DeviceGraphics(device, run.World.Clock));
                run.BeginAsGuest("Robin");
                // Give the player all heroes and items, so that the windows are full.
                run.Server.MakeRich(1);
                run.Server.Change(1, static player => player.Progress.tutorials =
                    [.. ClientDataStore.Instance.GetTutorials().Select(static row => new ServerTutorialProgress { tutorialId = row.Id })]);
                run.EnterLobby();
                run.Find<CommonObject>()!.serverConnector.GetAccount();
                var frames = new WatchedFrames(run.World, device, isTrial);
                new LobbyTour(run, frames).Visit(isTrial);
                report($"memory after all windows of the lobby: {Environment.WorkingSet / 1e6:0} MB (about 1000)");
                if (!isTrial) new BattleTour(run, frames).Visit();
                frames.Report(report);
            }

            Directory.Delete(folder, recursive: true);
        }, width: 320, height: 180);
        window.Run();
    }
}
