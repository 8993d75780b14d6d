/*
 * Steps a world whose canvas holds template windows, while the graphics only count what they are
 * given. The constructor sets up camera, canvas and painter. Run then times making the windows,
 * their first frame, the layout alone, steady frames and frames in which one window moves, and
 * destroys them before RunList puts a recycling list on the same canvas. Measure and Time both
 * divide by the frames field, which Run sets first.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.Bench;

/// <summary>Measures windows with hundreds of widgets, and a list with 10,000 rows, without a graphics device.</summary>
internal sealed class CanvasWidgets : IBenchmark
{
    private int frames;
    private readonly World world = new(new WorldOptions { FixedStep = 1 / 60f, Seed = 1 });
    private readonly CountingGraphics graphics = new();
    private readonly SceneObject canvas;

    public CanvasWidgets()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        canvas = new SceneObject("canvas");
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        world.Service<Renderer>().Painter = new(graphics);
    }

    public void Run(Action<string> report, bool isTrial)
    {
        frames = isTrial ? 10 : 500;
        GameTemplates.Connect(world);
        var template = world.Service<Templates>().Load(Templates.KeyOf("Gallery/Specimen"))!;
        // Warm up, so that the timing below leaves out first-time work.
        for (var i = 0; i < 20; i++) template.Create(canvas, world).Destroy();
        Step(1);
        var making = Stopwatch.StartNew();
        // ToArray makes the windows here, within the measured time; the query alone would create
        // nothing.
        var windows = Enumerable.Range(0, 5).Select(_ => template.Create(canvas, world)).ToArray();
        var widgets = windows.Sum(window => window.GetComponentsInChildren<Graphic>().Count);
        report($"{widgets} widgets: made in {making.Elapsed.TotalMilliseconds:0.0} ms");
        var first = Stopwatch.StartNew();
        Step(1);
        report($"the first frame, with all letters drawn anew: {first.Elapsed.TotalMilliseconds:0} ms");
        Step(10);
        var layout = Time(() => canvas.Rebuild());
        report($"layout: {layout:0.000} ms (below 2)");
        var (frame, bytes) = Measure(() => { });
        report($"a steady frame: {frame:0.000} ms, {bytes} bytes (0), {graphics.Calls} draw calls, {graphics.Quads} quads");
        (frame, bytes) = Measure(() => windows[0].Rect!.AnchoredPosition += Vector2.UnitX);
        report($"a frame in which a fifth of it moves: {frame:0.000} ms, {bytes} bytes");
        foreach (var window in windows) window.Destroy();
        RunList(report);
    }

    private void RunList(Action<string> report)
    {
        var node = new SceneObject("list", canvas);
        node.AddComponent<RectNode>().Size = new(600, 900);
        node.AddComponent<Clip>();
        node.AddComponent<Scroll>();
        var list = node.AddComponent<RecyclingList>();
        var rows = new Rows(world.Service<Templates>().Load(Templates.KeyOf("Gallery/HeroValue"))!);
        list.Source = rows;
        Step(10);
        // A step of 37 is less than a row, so only some frames bring a new row into view; 500
        // frames cover 18,500 of the 600,000 units, far from the end.
        var (frame, bytes) = Measure(() => list.Scroll.Offset += new Vector2(0, 37));
        report($"a list of 10,000 rows, {900 / Rows.Size} in view, scrolling: {frame:0.000} ms, {bytes} bytes, {rows.Made} cells made");
    }

    /// <summary>
    /// Runs 100 frames without the change, then applies it before each measured frame. The bytes
    /// are a whole-number average: 499 bytes over 500 frames give 0.
    /// </summary>
    private (double Milliseconds, long Bytes) Measure(Action change)
    {
        Step(100);
        var (watch, before) = (Stopwatch.StartNew(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < frames; i++)
        {
            change();
            // Restart the counts for each frame, so that afterwards Calls and Quads describe the
            // last one alone.
            graphics.Begin();
            world.Step(0);
        }

        return (watch.Elapsed.TotalMilliseconds / frames, (GC.GetAllocatedBytesForCurrentThread() - before) / frames);
    }

    private double Time(Action work)
    {
        for (var i = 0; i < 50; i++) work();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < frames; i++) work();
        return watch.Elapsed.TotalMilliseconds / frames;
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++) world.Step(0);
    }

    private sealed class Rows(Template template) : IListSource
    {
        public const int Size = 60;
        /// <summary>
        /// Built in advance, so that scrolling makes no strings here; row 250 shows "Row 50".
        /// </summary>
        private static readonly string[] Texts = [.. Enumerable.Range(0, 100).Select(i => $"Row {i}")];
        /// <summary>
        /// A set, so that a view which the list hands out again is counted once.
        /// </summary>
        private readonly HashSet<SceneObject> made = [];

        public int Made => made.Count;

        public int RowCount => 10000;

        public float RowSize(int row) => Size;

        public SceneObject RowView(RecyclingList list, int row)
        {
            var view = list.TakeView(template);
            made.Add(view);
            view.GetComponentInChildren<Label>(includeHidden: true)!.Text = Texts[row % Texts.Length];
            return view;
        }
    }
}
