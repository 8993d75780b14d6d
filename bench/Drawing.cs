using Engine;
using Karvex.Desktop.Window;

namespace Karvex.Bench;

/// <summary>Compares the engine with a bare sprite batch that draws the same picture, and measures what a frame allocates.</summary>
internal sealed class Drawing : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        using var game = new BenchWindow(device =>
        {
            var world = new World(new WorldOptions { Seed = 1 });
            world.Service<Engine.Screen>().Resize(device.Viewport.Width, device.Viewport.Height);
            BusyScene.Build(world);
            world.Service<Renderer>().Painter = new Painter(new DeviceGraphics(device, world.Clock));
            new SideBySide(world, device).Compare("a busy scene", report, isTrial ? 1 : 10);
        });
        game.Run();
    }
}
