using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>The base class for tests of lobby windows. Opens them without a lobby, and records the events that they send.</summary>
public abstract class ModeScreenTests : ScreenTests
{
    protected List<string> Calls { get; private set; } = [];

    protected T Open<T>(Action<T>? prepare = null) where T : UILobbyWindowBase => Open(typeof(T).Name, prepare);

    protected T Open<T>(string template, Action<T>? prepare = null) where T : UILobbyWindowBase
    {
        var window = Make<T>($"Window/{template}");
        (var events, Calls) = CallRecorder.Of<IUILobbyEventHandler>();
        window.SetDataStore(DataStore, events);
        window.Init();
        prepare?.Invoke(window);
        window.OpenWindow();
        return window;
    }

    protected static List<T> CellsOf<T>(UILobbyWindowBase window) where T : Widget => window.Object.GetComponentsInChildren<T>();
}
