/*
 * Taps on a button inside a window, presses F3 and runs a few frames, then expects the overlay's
 * label to contain the path of the button.
 */
using Engine;
using Engine.UI;
using Karvex.Desktop.Overlay;

namespace Karvex.Desktop.Tests;

public class DebugOverlayTests
{
    [Fact]
    public void The_debug_overlay_shows_the_path_of_the_widget_under_the_pointer()
    {
        var world = new World(new WorldOptions { FixedStep = 1, ThrowFaults = true });
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var window = new SceneObject("window");
        window.AddComponent<Canvas>(it => it.Camera = camera);
        new SceneObject("button", window).AddComponent<Image>().Rect.Size = new(100, 100);
        // The test never adds the overlay itself; it relies on Listen to react to the key during
        // the steps below.
        DebugOverlay.Listen(world);
        world.Service<Input>().Tap(new(960, 540));
        world.Service<Input>().Press(Key.F3);
        for (var frame = 0; frame < 5; frame++) world.Step(0);
        Assert.Contains("window/button", world.Scenes.FindComponent<DebugOverlay>()!.Object.GetComponentInChildren<Label>()!.Text);
    }
}
