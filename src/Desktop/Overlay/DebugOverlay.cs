/*
 * Draws a frame graph and a block of figures over whatever scene is running. Listen is called once
 * for a world and then watches for the key, creating the overlay with Make or destroying it. Make
 * builds a separate camera and canvas on a layer of their own. While the overlay exists, LateStep
 * feeds the graph in each frame and rewrites the text twice a second.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.Desktop.Overlay;

/// <summary>Shows developers information about the running game. F3 turns it on and off.</summary>
public sealed class DebugOverlay : Component, ILateStep
{
    private const double SecondsBetweenTexts = 0.5;
    private const int Layer = 31;

    /// <summary>The x and y position of the overlay in the world, far from all objects that other cameras show.</summary>
    private const float Place = 4000;

    private FrameGraph graph = null!;
    private Label label = null!;
    private double nextText;

    public static void Listen(World world)
    {
        // Shared by all calls of the handler below. Exists covers both the start, when it is null,
        // and the time after the overlay was destroyed.
        SceneObject? shown = null;
        world.On(FramePhase.CanvasEvents, () =>
        {
            if (!world.Service<Input>().WentDown(Key.F3)) return;
            if (shown.Exists()) shown.Destroy();
            else shown = Make(world);
        });
    }

    public void LateStep()
    {
        // Comes before the early return, because the graph needs every frame and not just those
        // that renew the text.
        graph.Add();
        if (World.Clock.UnscaledTime < nextText) return;
        nextText = World.Clock.UnscaledTime + SecondsBetweenTexts;
        // Counting the objects walks through the whole tree of both scenes, which is another
        // reason to do it rarely. Shifting by 20 bits turns bytes into whole megabytes.
        label.Text = $"""
            {graph.Newest * 1000:0.0} ms, longest {graph.Longest * 1000:0.0} ms
            {World.Service<Renderer>().Painter?.DrawCalls} draw calls
            {CountObjects(World.Scenes.Active.Roots) + CountObjects(World.Scenes.Kept.Roots)} objects
            {BattleObjectPool.Instance.LentCount} lent by the battle pool, {BattleObjectPool.Instance.FreeCount} free
            {GC.GetTotalMemory(false) >> 20} MB, scene {World.Scenes.Active.Name}
            {World.Service<CanvasInput>().ObjectAt(World.Service<Input>().Pointer)}
            """;
    }

    private static SceneObject Make(World world)
    {
        var top = new SceneObject("debug", world: world) { Position = new(Place, Place, 0) };
        top.KeepAcrossScenes();
        // The mask has only bit 31, so this camera shows nothing but the overlay.
        var camera = top.AddComponent<Camera>(it => (it.LayerMask, it.Order) = (1 << Layer, int.MaxValue));
        var canvas = new SceneObject("canvas", top);
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        // The graph and label are still null here. Both are set before Make returns, because
        // LateStep uses them without a check.
        var overlay = canvas.AddComponent<DebugOverlay>();
        overlay.graph = Add<FrameGraph>(canvas, new(480, 100), -10);
        overlay.label = Add<Label>(canvas, new(1800, 320), -120);
        (overlay.label.FontSize, overlay.label.Outline, overlay.label.Align, overlay.label.VerticalAlign) = (26, 3, Align.Left, VerticalAlign.Top);
        // Must follow the creation of the graph and label, or their nodes would keep another layer
        // and stay invisible to the camera.
        canvas.SetLayerOfAll(Layer);
        return top;
    }

    /// <summary>
    /// Anchors the graphic to the top left corner, with negative y leading down. The graph reaches
    /// from -10 to -110, so the label starts at -120. Neither takes touches, so the game beneath
    /// stays usable.
    /// </summary>
    private static T Add<T>(SceneObject canvas, System.Numerics.Vector2 size, float y) where T : Graphic, new()
    {
        var node = new SceneObject(typeof(T).Name, canvas);
        var rect = node.AddComponent<RectNode>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (rect.Size, rect.AnchoredPosition) = (size, new(10, y));
        return node.AddComponent<T>(graphic => graphic.IsTouchTarget = false);
    }

    /// <summary>
    /// Counts the given objects and everything beneath them: one root with two children gives 3.
    /// </summary>
    private static int CountObjects(IReadOnlyList<SceneObject> objects)
    {
        var count = objects.Count;
        foreach (var one in objects) count += CountObjects(one.Children);
        return count;
    }
}
