using System.Diagnostics;
using Engine;
using Karvex.Battle;
using Karvex.Desktop.Window;
using Karvex.Global;
using Karvex.Scenes;
using Karvex.Tests.Play;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>From the lobby into a battle and back, in a real window: how long it takes, and whether the loading picture moves evenly.</summary>
internal sealed class SceneChanges : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        using var game = new Journey(report, isTrial ? 1 : 5);
        game.Run();
    }

    private sealed class Journey : Game
    {
        private readonly Action<string> report;
        private readonly int times;

        public Journey(Action<string> report, int times)
        {
            (this.report, this.times) = (report, times);
            _ = new GraphicsDeviceManager(this)
            {
                PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720,
                SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
            };
        }

        protected override void Draw(GameTime gameTime)
        {
            var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
            using (var run = new ProgramRun(folder, step: null))
            {
                run.World.Service<Engine.Screen>().Resize(GraphicsDevice.Viewport.Width, GraphicsDevice.Viewport.Height);
                run.World.Service<Renderer>().Painter = new Painter(new DeviceGraphics(GraphicsDevice));
                run.BeginAsGuest("Robin");
                run.EnterLobby();
                for (var i = 0; i < times; i++) GoThereAndBack(run);
            }

            Directory.Delete(folder, recursive: true);
            Exit();
        }

        private void GoThereAndBack(ProgramRun run)
        {
            var common = run.Find<CommonObject>()!;
            common.serverConnector.StartStageBattle(1, false, false);
            Measure("into a battle", run, () => run.Find<BattleMain>() != null && !common.loadingWindow.Object.IsActive);
            common.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
            Measure("into the lobby", run, () => run.Find<LobbyMain>() != null && !common.loadingWindow.Object.IsActive);
        }

        private void Measure(string where, ProgramRun run, Func<bool> hasArrived)
        {
            var (start, last, frames) = (Stopwatch.GetTimestamp(), Stopwatch.GetTimestamp(), new List<double>());
            while (!hasArrived() && frames.Count < 100_000)
            {
                run.World.Step(frames.Count == 0 ? 0 : frames[^1] / 1000);
                GraphicsDevice.Present();
                frames.Add(Stopwatch.GetElapsedTime(last).TotalMilliseconds);
                last = Stopwatch.GetTimestamp();
            }

            report($"{where}: {Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s (under 1), the longest frame {frames.Max():0} ms (under 100)");
        }
    }
}
