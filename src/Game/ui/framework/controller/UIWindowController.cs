namespace Karvex.UI.Window;

/// <summary>
/// Manages the windows of one scene, which are created when the scene starts. Scene controllers look up a window by its class, set its properties and
/// open it.
/// </summary>
/// <remarks>The other files of this class contain the stack of open windows, the popups, and the creation and restoration of windows.</remarks>
public sealed partial class UIWindowController
{
    private readonly List<UIWindowBase> battleWindows = [], lobbyWindows = [], commonWindows = [], loginWindows = [];

    /// <summary>All windows of the scene. Lookups return the first match, so the order matters.</summary>
    private IEnumerable<UIWindowBase> AllWindows => [.. lobbyWindows, .. battleWindows, .. commonWindows, .. loginWindows];

    public UIBattleWaitingWindow? BattleWaitingWindow { get; private set; }

    public UIBattleHUD? BattleHUD { get; private set; }

    /// <summary>Returns the window of this class, or null if the scene has none.</summary>
    public T? GetWindowType<T>() where T : UIWindowBase => (T?)AllWindows.FirstOrDefault(Is<T>);

    /// <param name="className">The class name without namespace, as in the saved window stack.</param>
    public UIWindowBase? GetWindowType(string className) => AllWindows.FirstOrDefault(window => window.GetType().Name == className);

    public void RefreshWindow<T>() where T : UIWindowBase => GetWindowType<T>()?.Refresh();

    private static bool Is<T>(UIWindowBase window) => window.GetType() == typeof(T);
}
