using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Canvas;

/// <summary>A canvas of 1920 x 1080 units on a screen with as many pixels, and simulated input.</summary>
public abstract class CanvasFixture
{
    protected CanvasFixture(float frameTime = 0.02f)
    {
        World = new World(new WorldOptions { FixedStep = frameTime, ThrowFaults = true, Seed = 1 });
        var camera = new SceneObject("camera").AddComponent<Camera>();
        Canvas = new SceneObject("canvas");
        Canvas.AddComponent<CanvasScaler>();
        Canvas.AddComponent<UI.Canvas>(canvas => canvas.Camera = camera);
    }

    protected World World { get; }
    protected SceneObject Canvas { get; }
    protected Input Input => World.Service<Input>();

    /// <summary>
    /// Adds a widget whose centre is at (x, y), measured from the bottom left corner of its parent. On the canvas itself, these are screen
    /// coordinates.
    /// </summary>
    protected T Add<T>(string name, float x, float y, float width, float height, SceneObject? parent = null, Action<T>? setUp = null)
        where T : Component, new()
    {
        var node = new SceneObject(name, parent ?? Canvas);
        var rect = node.AddComponent<RectNode>();
        rect.SetAnchors(Vector2.Zero, Vector2.Zero);
        rect.Size = new(width, height);
        rect.AnchoredPosition = new(x, y);
        return node.AddComponent(setUp);
    }

    protected Button AddButton(string name, float x, float y, SceneObject? parent = null)
    {
        var image = Add<Image>(name, x, y, 100, 50, parent);
        return image.Object.AddComponent<Button>();
    }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step(0);
    }

    protected void Tap(float x, float y)
    {
        Input.Tap(new(x, y));
        while (!Input.IsIdle) Step();
        Step();
    }

    protected sealed class NoGraphics : IGraphics
    {
        public void Clear(Color color) { }

        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads) { }
    }
}
