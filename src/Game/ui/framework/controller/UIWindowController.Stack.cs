using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Manages the stack of open windows. The front window is last. The stack can contain the same window more than once.</summary>
public sealed partial class UIWindowController
{
    private List<UIWindowBase> windowStack = [];

    /// <summary>Raised when only base windows (screens on which other windows open) are left.</summary>
    public Action? onBackOnlyBaseWindow;

    public Action<UIWindowBase>? onCloseWindow;

    /// <summary>The front window, or null if none is open. Notices such as toasts are ignored.</summary>
    public UIWindowBase? Top => windowStack.FindLast(Covers);

    public bool IsOpenedWindow<T>() where T : UIWindowBase => windowStack.Exists(Is<T>);

    public bool IsOpenedTopWindow<T>() where T : UIWindowBase => Top is { } top && Is<T>(top);

    /// <summary>Whether any window is open. Notices and the windows that open with the scene are ignored.</summary>
    public bool IsOpenedWindow() => windowStack.Exists(static window => !window.isFirstOpen && Covers(window));

    public bool IsOnlyOpenBaseWindow() => windowStack.TrueForAll(static window => window.isBaseWindow || !Covers(window));

    /// <param name="prepare">Sets the window's properties before it opens.</param>
    public T? OpenWindowType<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        var window = GetWindowType<T>();
        if (window != null) prepare?.Invoke(window);
        OpenWindow(window);
        return window;
    }

    /// <summary>Opens the window in front of all others of its layer. If the window is already in front, it isn't refreshed.</summary>
    public void OpenWindow(UIWindowBase? window)
    {
        if (window == null) return;
        var below = windowStack.FindLastIndex(other => other.Layer <= window.Layer);
        if (below >= 0 && windowStack[below] == window)
        {
            window.IgnoreEarlyPresses();
            return;
        }

        // Insert the window before it opens, so that windows opened by it are placed above it.
        windowStack.Insert(below + 1, window);
        foreach (var above in windowStack.Skip(below + 1)) above.Object.SiblingIndex = int.MaxValue;
        DarkenBehindFront();
        window.OpenWindow();
        if (!window.isFirstOpen && Covers(window) && !World.Current.Service<Input>().IsCausedByPlayer) window.PlaySound(window.openSound);
    }

    /// <summary>Closes the window unless it is a base window, and refreshes the window behind it.</summary>
    public void CloseWindow(UIWindowBase window)
    {
        using var next = OpenedByGame();
        if (!window.isBaseWindow) Remove(open => open == window);
        if (Covers(window)) ShowUncovered();
        onCloseWindow?.Invoke(window);
        if (window is UICharacterUpgradeResultWindow or UIShopOutbreakProductWindow) ShowOutbreakWindow();
    }

    /// <summary>Closes all windows of type <typeparamref name="T"/>, including base windows. Doesn't refresh the window behind them.</summary>
    public void CloseWindow<T>(bool isCheckOnlyBaseWindow) where T : UIWindowBase
    {
        using var next = OpenedByGame();
        Remove(Is<T>);
        if (isCheckOnlyBaseWindow) CheckBackOnlyBaseWindow();
    }

    public void CloseAllWindow()
    {
        foreach (var window in OpenFromTheFront()) CloseWindow(window);
    }

    /// <summary>Handles the back key in the front window, or calls <paramref name="onOnlyBaseWindow"/> if only base windows are open.</summary>
    public void BackWindow(Action? onOnlyBaseWindow)
    {
        using var cause = World.Current.Service<Input>().SetCausedByPlayer();
        var front = Top;
        if (IsOnlyOpenBaseWindow()) onOnlyBaseWindow?.Invoke();
        else front!.OnBackKey();
        // If the key has opened or closed a window, it sounds like a button.
        if (Top != front) (front is { IsOpened: true } ? Top : front)?.PlaySound(UISoundEffectType.Button_Normal);
    }

    public void CheckBackOnlyBaseWindow()
    {
        if (IsOnlyOpenBaseWindow()) onBackOnlyBaseWindow?.Invoke();
    }

    public void RefreshWindow()
    {
        foreach (var window in OpenFromTheFront()) window.Refresh();
    }

    /// <summary>Refreshes the windows that show entrance points, because these recover over time.</summary>
    public void RefreshEntrancePoints()
    {
        foreach (var window in OpenFromTheFront().OfType<UILobbyWindowBase>().Where(static window => window.ShowsEntrancePoints)) window.Refresh();
    }

    public void ReloadData()
    {
        foreach (var window in OpenFromTheFront().OfType<UILobbyWindowBase>()) window.ReloadData();
    }

    /// <summary>
    /// Ignores accidental taps on the window behind a reward popup. Otherwise, a tap meant for the popup could buy the same product again.
    /// </summary>
    public void AwaitPauseBehindReward() =>
        windowStack.FindLast(static window => Covers(window) && window is not (UIRewardInfoWindow or UICharacterSkinPurchaseResultWindow))?.AwaitPause();

    /// <summary>Refreshes all open windows of type <typeparamref name="T"/>.</summary>
    public void RefreshWindowType<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.Refresh();
    }

    public void RefreshContentsAlarm<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.RefreshContentsAlarm();
    }

    /// <summary>Windows that open within the returned scope count as opened by the game, not by the player, and ignore clicks at first.</summary>
    private static Input.CauseScope OpenedByGame() => World.Current.Service<Input>().SetCausedByPlayer(isCausedByPlayer: false);

    /// <summary>Returns the open windows, front window first. This is a copy, so that loops over it can open and close windows.</summary>
    private UIWindowBase[] OpenFromTheFront() => [.. Enumerable.Reverse(windowStack)];

    private void Remove(Predicate<UIWindowBase> isMeant)
    {
        var closing = windowStack.FindAll(isMeant);
        windowStack = windowStack.FindAll(window => !isMeant(window));
        closing.ForEach(window => window.CloseWindow());
        DarkenBehindFront();
    }

    private void ShowUncovered()
    {
        // Refresh the topmost screen and the front window. They differ if a tutorial or a message is open in front of the screen.
        var screen = windowStack.FindLast(static window => window.Layer == WindowLayer.Screen);
        if (screen is { isNoRefreshTopBack: false }) screen.Refresh();
        if (Top != screen) Top?.Refresh();
        CheckBackOnlyBaseWindow();
    }

    /// <summary>Shows only the backdrop of the front window, because several backdrops would be too dark.</summary>
    /// <param name="outside">A window in front of the stack that isn't part of it.</param>
    public void DarkenBehindFront(UIWindowBase? outside = null)
    {
        var front = outside ?? windowStack.FindLast(static window => window.HasBlocker());
        foreach (var window in windowStack) window.EnableBlocker(window == front);
        outside?.EnableBlocker(true);
    }

    private static bool Covers(UIWindowBase window) => window.Layer != WindowLayer.Notice;
}
