/*
 * Drives the global `CommonObject` through scene changes, its loading and blocker windows, and the
 * touch effect. The constructor connects templates and registers scenes before it creates the
 * object, which the tests then share as `root`. `LoadScene` begins a change that needs several
 * world steps, so tests call `Steps` between a request and its check. With `FixedStep` set, each
 * step counts as 0.1 seconds although `Step` is passed 0.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Scenes;

namespace Karvex.Tests.Core;

public class CommonObjectTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly CommonObject root;

    public CommonObjectTests()
    {
        GameTemplates.Connect(world);
        BuiltInScenes.Register(world);
        foreach (var name in new[] { "Scene_Login", "One.scene", "Two.scene" }) world.Scenes.Register(name, _ => { });
        root = CommonObject.FindOrCreate();
    }

    private bool IsLoading => root.loadingWindow.Object.IsShown;

    [Fact]
    public void The_templates_of_the_global_CommonObject_and_the_touch_effect_contain_no_errors()
    {
        Assert.Empty(world.Service<Templates>().Check("Assets/Prefabs/Lobby/CommonObject.prefab"));
        Assert.Empty(world.Service<Templates>().Check("Assets/Prefabs/Battle/VisualEffect/Effect_UI_TouchEffect.prefab"));
        Assert.NotNull(root.TouchEffect);
        Assert.False(IsLoading);
    }

    [Fact]
    public void The_CommonObject_survives_scene_changes_and_shows_the_loading_window()
    {
        root.LoadScene("One", hideLoadingWindow: true);
        Assert.True(IsLoading);
        Assert.Equal(root.canvas.Rect.Size, root.loadingWindow.Rect.Size);
        // One step leads to the empty scene that lies between the old and the new one; the target
        // becomes active within the next five.
        world.Step(0);
        Assert.Equal(CodeHelper.EmptyScene, world.Scenes.Active.Name);
        Steps(5);
        Assert.Equal("One", world.Scenes.Active.Name);
        Assert.False(IsLoading);
        Assert.Same(root, CommonObject.FindOrCreate());

        // Three requests are made before the world steps. The result is "One", the second request
        // and the scene already active, so the last request does not simply win here. The window
        // stays because none of them asks to hide it.
        root.LoadScene("Two", hideLoadingWindow: false);
        root.LoadScene("One", hideLoadingWindow: false);
        root.LoadScene("Two", hideLoadingWindow: false);
        Steps(10);
        Assert.Equal("One", world.Scenes.Active.Name);
        Assert.True(IsLoading);
    }

    [Fact]
    public void The_progress_bar_of_the_loading_window_fits_into_a_narrow_game_window()
    {
        world.Service<Screen>().Resize(900, 1150);
        root.LoadScene("One", hideLoadingWindow: false);
        // The layout needs a step to adopt the new screen size before widths are compared.
        world.Step(0);
        Assert.True(root.loadingWindow.progressImage.Rect.Width < root.canvas.Rect.Width);
    }

    [Fact]
    public void Escape_is_ignored_while_the_loading_window_is_shown()
    {
        var heard = 0;
        world.Scenes.Register("Three.scene", _ => new SceneObject("controller").AddComponent<Listener>(it => it.Heard = () => heard++));
        root.LoadScene("Three", hideLoadingWindow: false);
        Steps(5);
        PressEscape();
        Assert.Equal(0, heard);
        root.ShowLoadingWindow(false);
        PressEscape();
        Assert.Equal(1, heard);
    }

    [Fact]
    public void The_login_scene_opens_if_the_requested_scene_is_missing()
    {
        // The fallback also hides the loading window, although the request asked to keep it;
        // otherwise the login screen would stay covered.
        root.LoadScene("Nowhere", hideLoadingWindow: false);
        Steps(10);
        Assert.Equal("Scene_Login", world.Scenes.Active.Name);
        Assert.False(IsLoading);
    }

    /// <summary>
    /// With 0 steps the change has been requested but not begun; with 1 it is halfway, in the empty
    /// scene.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Returning_to_the_login_scene_cancels_a_running_scene_change(int stepsBefore)
    {
        root.LoadScene("One", hideLoadingWindow: false);
        Steps(stepsBefore);
        root.LoadSceneNormal("Scene_Login");
        Steps(10);
        Assert.Equal("Scene_Login", world.Scenes.Active.Name);
        Assert.False(IsLoading);

        // The reverse order: a scene change requested after the return to login takes precedence.
        root.LoadSceneNormal("Scene_Login");
        root.LoadScene("Two", hideLoadingWindow: true);
        Steps(10);
        Assert.Equal("Two", world.Scenes.Active.Name);
        Assert.False(IsLoading);
    }

    [Fact]
    public void The_loading_indicator_appears_only_if_the_server_responds_slowly()
    {
        root.ShowBlockerWindow(true);
        Assert.True(root.serverBlockerWindow.Object.IsShown);
        Steps(5);
        // Hiding restarts the delay. Twelve steps after the first show, but only seven after the
        // second, the indicator is still hidden; five more steps bring it up. The window itself is
        // shown at once, without that delay.
        root.ShowBlockerWindow(false);
        root.ShowBlockerWindow(true);
        Steps(7);
        Assert.False(root.serverBlockerWindow.serverLoading.IsShown);
        Steps(5);
        Assert.True(root.serverBlockerWindow.serverLoading.IsShown);
    }

    [Fact]
    public void A_spark_effect_follows_a_finger_that_is_held_on_the_screen()
    {
        var (input, effect) = (world.Service<Input>(), root.TouchEffect!);
        Steps(2);
        input.TouchDown(new(100, 200));
        Steps(1);
        Assert.True(effect.uiParticle!.IsAlive);
        // The effect lives in world space, so its position is converted back to pixels and
        // compared with a tolerance of 0.1.
        Assert.Equal(100, root.camera.WorldToScreen(effect.Object.Position).X, 0.1f);
        input.TouchMove(new(110, 200));
        Steps(1);
        Assert.True(effect.dragEffect!.IsEmitting);
        input.TouchUp(new(110, 200));
        Steps(1);
        Assert.False(effect.dragEffect.IsEmitting);
    }

    /// <summary>
    /// The key is held for one step so that `WentDown` can be seen, then released and stepped again
    /// so that the next call registers as a new press.
    /// </summary>
    private void PressEscape()
    {
        world.Service<Input>().KeyDown(Key.Escape);
        Steps(1);
        world.Service<Input>().KeyUp(Key.Escape);
        Steps(2);
    }

    private sealed class Listener : Component, IStep
    {
        /// <summary>
        /// Must be set in the `AddComponent` callback, as `Step` calls it without a null check.
        /// </summary>
        public Action Heard { get; set; } = null!;

        public void Step()
        {
            if (World.Service<Input>().WentDown(Key.Escape)) Heard();
        }
    }

    private void Steps(int count)
    {
        for (var i = 0; i < count; i++) world.Step(0);
    }
}
