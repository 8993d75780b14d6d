namespace Karvex.UI.Window;

/// <summary>Manages the windows of a scene. The scene's controller looks up a window by its class, sets its properties and opens it.</summary>
public sealed partial class UIWindowController
{
    private readonly List<UIWindowBase> battleWindows = [], lobbyWindows = [], commonWindows = [], loginWindows = [];

    /// <summary>All windows of the scene. Lookups return the first match, so the order matters.</summary>
    private IEnumerable<UIWindowBase> AllWindows => [.. lobbyWindows, .. battleWindows, .. commonWindows, .. loginWindows];

    public UIBattleWaitingWindow? BattleWaitingWindow { get; private set; }

    public UIBattleHUD? BattleHUD { get; private set; }

    /// <summary>Returns the window of type <typeparamref name="T"/>, or null if the scene has none.</summary>
    public T? GetWindowType<T>() where T : UIWindowBase => (T?)AllWindows.FirstOrDefault(Is<T>);

    /// <param name="className">The class name without namespace, as in the saved window stack.</param>
    public UIWindowBase? GetWindowType(string className) => AllWindows.FirstOrDefault(window => window.GetType().Name == className);

    public void RefreshWindow<T>() where T : UIWindowBase => GetWindowType<T>()?.Refresh();

    private static bool Is<T>(UIWindowBase window) => window.GetType() == typeof(T);
}
