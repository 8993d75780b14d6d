namespace Karvex.UI.Window;

/// <summary>
/// Shows the windows of one scene. They are made once, when the scene starts; controllers find them by class, tell them what they
/// are about and open them. Other files: the stack of open windows, the popups, how windows are made and which.
/// </summary>
public sealed partial class UIWindowController
{
    private readonly List<UIWindowBase> battleWindows = [], lobbyWindows = [], commonWindows = [], loginWindows = [];

    /// <summary>Lookups take the first that fits.</summary>
    private IEnumerable<UIWindowBase> AllWindows => [.. lobbyWindows, .. battleWindows, .. commonWindows, .. loginWindows];

    public UIBattleWaitingWindow? BattleWaitingWindow { get; private set; }

    public UIBattleHUD? BattleHUD { get; private set; }

    /// <summary>None where the scene has no such window.</summary>
    public T? GetWindowType<T>() where T : UIWindowBase => (T?)AllWindows.FirstOrDefault(Is<T>);

    /// <param name="className">Without namespace, as the saved stack has it.</param>
    public UIWindowBase? GetWindowType(string className) => AllWindows.FirstOrDefault(window => window.GetType().Name == className);

    public void RefreshWindow<T>() where T : UIWindowBase => GetWindowType<T>()?.Refresh();

    private static bool Is<T>(UIWindowBase window) => window.GetType() == typeof(T);
}
