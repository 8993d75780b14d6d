/*
 * Builds a world with a canvas in which tests can open windows without running a scene. The
 * constructor connects the templates, creates the canvas and the event recorder, and hands them to
 * the window controller. Tests then register windows with Add, let the world advance with Steps,
 * and check the controller, the windows or the recorded calls.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>A canvas with the windows that every scene has, and a controller that closes windows on request, as scenes do.</summary>
internal sealed class WindowStage
{
    public WindowStage()
    {
        GameTemplates.Connect(World);
        Canvas = new SceneObject("canvas", world: World).AddComponent<Canvas>();
        Canvas.Object.AddComponent<CanvasScaler>();
        (var events, Recorder) = EventRecorder.Create<IUILobbyEventHandler>();
        Events = events;
        // A BackWindow event carries the window as its first argument. Without this handler the
        // request would only be recorded, and a window that asks to be closed would stay open.
        Recorder.On = (name, arguments) =>
        {
            if (name == nameof(IUICommonEventHandler.BackWindow)) Windows.CloseWindow((UIWindowBase)arguments[0]!);
        };
        Windows.InitCommon(Events, Data, null, Canvas);
    }

    public World World { get; } = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    public Canvas Canvas { get; }

    public UIWindowController Windows { get; } = new();

    public IUICommonDataStore Data { get; } = new UICommonDataStore();

    public IUILobbyEventHandler Events { get; }

    public EventRecorder Recorder { get; }

    /// <summary>Creates a window without a template, and registers it as a window of the lobby.</summary>
    public T Add<T>(Action<T>? setUp = null) where T : UIWindowBase, new()
    {
        var made = new SceneObject(typeof(T).Name, Canvas.Object, World);
        made.AddComponent<RectNode>();
        var window = made.AddComponent(setUp);
        Windows.AddLoginWindow(window);
        Windows.InitLobbyWindow(window, Data, Events);
        return window;
    }

    public void Steps(int count)
    {
        for (var i = 0; i < count; i++) World.Step(0);
    }

    /// <summary>
    /// Searches hidden buttons and labels too, and compares the whole text. First throws if no
    /// button matches, so a wrong text fails the test.
    /// </summary>
    public void Press(UIWindowBase window, string text) =>
        window.Object.GetComponentsInChildren<Button>(includeHidden: true)
            .First(button => button.Object.GetComponentsInChildren<Label>(includeHidden: true).Any(label => label.Text == text)).Submit();
}
