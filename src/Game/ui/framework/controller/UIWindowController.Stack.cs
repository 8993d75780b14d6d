using Engine;

namespace Karvex.UI.Window;

/// <summary>
/// The open windows in the order in which they are drawn, the front one last: whatever opens lies over all others of its layer.
/// One may stand in the list more than once.
/// </summary>
public sealed partial class UIWindowController
{
    private List<UIWindowBase> windowStack = [];

    /// <summary>Nothing is left but the screens that popups lie on.</summary>
    public Action? onBackOnlyBaseWindow;

    public Action<UIWindowBase>? onCloseWindow;

    /// <summary>What the player has to do with now. Notices pass over it.</summary>
    public UIWindowBase? Top => windowStack.FindLast(Covers);

    public bool IsOpenedWindow<T>() where T : UIWindowBase => windowStack.Exists(Is<T>);

    public bool IsOpenedTopWindow<T>() where T : UIWindowBase => Top is { } top && Is<T>(top);

    /// <summary>Something lies over the screens that the scene begins with.</summary>
    public bool IsOpenedWindow() => windowStack.Exists(static window => !window.isFirstOpen && Covers(window));

    public bool IsOnlyOpenBaseWindow() => windowStack.TrueForAll(static window => window.isBaseWindow || !Covers(window));

    /// <param name="prepare">Tells the window what it is about, before it is drawn.</param>
    public T? OpenWindowType<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        var window = GetWindowType<T>();
        if (window != null) prepare?.Invoke(window);
        OpenWindow(window);
        return window;
    }

    /// <summary>The front window of a layer stays as it is.</summary>
    public void OpenWindow(UIWindowBase? window)
    {
        if (window == null) return;
        var below = windowStack.FindLastIndex(other => other.Layer <= window.Layer);
        if (below >= 0 && windowStack[below] == window)
        {
            window.MustBeSeen();
            return;
        }

        // First, so that what it opens while it opens lies above it.
        windowStack.Insert(below + 1, window);
        foreach (var above in windowStack.Skip(below + 1)) above.Object.SiblingIndex = int.MaxValue;
        DarkenBehindFront();
        window.OpenWindow();
    }

    /// <summary>Closes it unless it is a base window, and draws the next one anew.</summary>
    public void CloseWindow(UIWindowBase window)
    {
        using var next = ComesByItself();
        if (!window.isBaseWindow) Remove(open => open == window);
        if (Covers(window)) ShowUncovered();
        onCloseWindow?.Invoke(window);
        if (window is UICharacterUpgradeResultWindow or UIShopOutbreakProductWindow) ShowOutbreakWindow();
    }

    /// <summary>Closes base windows too, and leaves the next one as it is.</summary>
    public void CloseWindow<T>(bool isCheckOnlyBaseWindow) where T : UIWindowBase
    {
        using var next = ComesByItself();
        Remove(Is<T>);
        if (isCheckOnlyBaseWindow) CheckBackOnlyBaseWindow();
    }

    public void CloseAllWindow()
    {
        foreach (var window in OpenFromTheFront()) CloseWindow(window);
    }

    /// <summary>The back key. The window in front decides what it does.</summary>
    public void BackWindow(Action? onOnlyBaseWindow)
    {
        using var answer = World.Current.Service<Input>().Answer();
        if (IsOnlyOpenBaseWindow()) onOnlyBaseWindow?.Invoke();
        else Top!.OnBackKey();
    }

    public void CheckBackOnlyBaseWindow()
    {
        if (IsOnlyOpenBaseWindow()) onBackOnlyBaseWindow?.Invoke();
    }

    public void RefreshWindow()
    {
        foreach (var window in OpenFromTheFront()) window.Refresh();
    }

    /// <summary>They come back by themselves.</summary>
    public void RefreshEntrancePoints()
    {
        foreach (var window in OpenFromTheFront().OfType<UILobbyWindowBase>().Where(static window => window.ShowsEntrancePoints)) window.Refresh();
    }

    public void AskAnew()
    {
        foreach (var window in OpenFromTheFront().OfType<UILobbyWindowBase>()) window.AskAnew();
    }

    /// <summary>What was paid for is tapped away just over the button that pays for the same again.</summary>
    public void AwaitPauseBehindReward() =>
        windowStack.FindLast(static window => Covers(window) && window is not (UIRewardInfoWindow or UICharacterSkinPurchaseResultWindow))?.AwaitPause();

    /// <summary>Does nothing while the window is closed.</summary>
    public void RefreshWindowType<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.Refresh();
    }

    public void RefreshContentsAlarm<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.RefreshContentsAlarm();
    }

    /// <summary>Who closes a window asks for none that has waited behind it.</summary>
    private static Input.CauseScope ComesByItself() => World.Current.Service<Input>().Answer(isCause: false);

    /// <summary>A copy: windows open and close others while they are told.</summary>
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
        // Lessons and messages may lie over the screen that was uncovered.
        var screen = windowStack.FindLast(static window => window.Layer == WindowLayer.Screen);
        if (screen is { isNoRefreshTopBack: false }) screen.Refresh();
        if (Top != screen) Top?.Refresh();
        CheckBackOnlyBaseWindow();
    }

    /// <summary>One darkness is enough.</summary>
    /// <param name="outside">Lies over the whole stack without being in it.</param>
    public void DarkenBehindFront(UIWindowBase? outside = null)
    {
        var front = outside ?? windowStack.FindLast(static window => window.HasBlocker());
        foreach (var window in windowStack) window.EnableBlocker(window == front);
        outside?.EnableBlocker(true);
    }

    private static bool Covers(UIWindowBase window) => window.Layer != WindowLayer.Notice;
}
