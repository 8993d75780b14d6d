/*
 * Fills a world with a grid of skeleton figures whose quads go to a graphics object that does
 * nothing, so the frame time covers only the program's own work. Run loads the skeleton data and
 * its atlas, adds the figures and steps the world, first unmeasured, then against the clock and
 * this thread's allocation counter. Both totals are divided by the number of frames.
 */
using System.Diagnostics;
using Engine;

namespace Karvex.Bench;

/// <summary>Measures the time to animate 60 units, without a graphics device.</summary>
internal sealed class AnimatedUnits : IBenchmark
{
    private const int Units = 60;

    public void Run(Action<string> report, bool isTrial)
    {
        var frames = isTrial ? 1 : 600;
        var world = new World(new WorldOptions { Seed = 1, FixedStep = 1 / 60f });
        world.Service<Renderer>().Painter = new Painter(new NoGraphics());
        new SceneObject("camera").AddComponent<Camera>();
        var content = world.Service<ContentSystem>();
        var data = content.Load<SkeletonData>("Assets/SpineAsset/Character/boss_01_side_SkeletonData.asset")
            ?? throw new InvalidOperationException("The content has not been built: run ./check or ./play first.");
        data.Sprites = content.Load<Atlas>("Assets/SpineAsset/Atlas/CharacterSpineAtlas_Side");
        for (var i = 0; i < Units; i++) AddFigure(data, i);

        // A full run warms up for 200 frames before its 600; a trial has one frame, and 1 / 3
        // gives no warm-up.
        for (var i = 0; i < frames / 3; i++) world.Step(0);
        var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < frames; i++) world.Step(0);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;
        report($"{Units} units: {Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames:0.000} ms per frame, {bytes} bytes allocated (0)");
    }

    private static void AddFigure(SkeletonData data, int number)
    {
        // Ten figures to a row: number 37 stands at x = 7 - 5 = 2 and y = 3 - 3 = 0.
        var figure = new SceneObject("figure") { Position = new(number % 10 - 5, number / 10 - 3, 0) };
        var player = figure.AddComponent<SkeletonPlayer>(it => it.Data = data);
        figure.AddComponent<SkeletonRenderer>();
        player.Initialize();
        player.AnimationName = data.Animations[number % data.Animations.Length].Name;
    }

    private sealed class NoGraphics : IGraphics
    {
        public void Clear(Color color) { }

        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads) { }
    }
}
