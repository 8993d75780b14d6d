/*
 * Sets up in the constructor what a screen needs, in a fixed order: the world, the tables, the
 * templates, then a camera and the canvas that uses it. Derived tests create prefabs below this
 * canvas with Make, or a complete lobby window with Open.
 */
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>The base class for tests of screens, with the game's own tables and templates, a new player and a canvas.</summary>
public abstract class ScreenTests
{
    protected ScreenTests(float step = 0.1f)
    {
        // The fixed seed and start time make runs repeatable.
        World = new World(new WorldOptions
        {
            FixedStep = step, ThrowFaults = true, Seed = 1, FixedStart = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc), Library = SharedContent.Library,
        });
        ClientDataStore.Instance.Load();
        GameTemplates.Connect(World);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        Canvas = new SceneObject("canvas");
        Canvas.AddComponent<CanvasScaler>();
        Canvas.AddComponent<Canvas>(it => it.Camera = camera);
        DataStore = new UICommonDataStore();
    }

    protected World World { get; }

    protected SceneObject Canvas { get; }

    protected IUICommonDataStore DataStore { get; }

    protected static ServerDataStore Store => ServerDataStore.Instance;

    protected T Make<T>(string template) where T : Component =>
        World.Service<Templates>().Create($"Assets/Prefabs/UI/{template}.prefab", Canvas)!.GetComponent<T>()!;

    /// <summary>
    /// The prefab must have the name of the window's type. The data store, the handler and the
    /// changes made by prepare have to be in place before OpenWindow, which may already read them.
    /// </summary>
    protected T Open<T>(IUILobbyEventHandler handler, Action<T>? prepare = null) where T : UILobbyWindowBase
    {
        var window = Make<T>($"Window/{typeof(T).Name}");
        window.SetDataStore(DataStore, handler);
        prepare?.Invoke(window);
        window.OpenWindow();
        return window;
    }

    protected static IEnumerable<T> Shown<T>(IEnumerable<T> slots) where T : Component => slots.Where(slot => slot.Object.IsActive);
}
