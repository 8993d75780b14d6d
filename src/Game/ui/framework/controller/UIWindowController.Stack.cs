namespace Karvex.UI.Window;

/// <summary>The open windows, the front one last. One may stand in the list more than once.</summary>
public sealed partial class UIWindowController
{
    private List<UIWindowBase> windowStack = [];

    /// <summary>Nothing is left but the screens that popups lie on.</summary>
    public Action? onBackOnlyBaseWindow;

    public Action? onCloseDailyAttendanceWindow;
    public Action<UIWindowBase>? onCloseWindow;

    private UIWindowBase? Top => windowStack.Count > 0 ? windowStack[^1] : null;

    private UIWindowBase? FrontWithBlocker => windowStack.FindLast(window => window.HasBlocker());

    public bool IsOpenedWindow<T>() where T : UIWindowBase => windowStack.Exists(Is<T>);

    public bool IsOpenedTopWindow<T>() where T : UIWindowBase => Top is { } top && Is<T>(top);

    /// <summary>Something lies over the screens that the scene begins with.</summary>
    public bool IsOpenedWindow() => windowStack.Exists(window => !window.isFirstOpen);

    public bool IsOnlyOpenBaseWindow() => windowStack.TrueForAll(window => window.isBaseWindow);

    /// <param name="prepare">Tells the window what it is about, before it is drawn.</param>
    public T? OpenWindowType<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        var window = GetWindowType<T>();
        if (window != null) prepare?.Invoke(window);
        OpenWindow(window);
        return window;
    }

    /// <summary>The front window stays as it is.</summary>
    public void OpenWindow(UIWindowBase? window)
    {
        if (window == null || window == Top) return;
        // One darkness is enough; a toast brings none.
        if (window.HasBlocker()) FrontWithBlocker?.EnableBlocker(false);
        window.EnableBlocker(true);
        window.OpenWindow();
        // One that has found nothing to show is closed again.
        if (window.IsOpened) windowStack.Add(window);
    }

    /// <summary>Closes it unless it is a base window, and draws the next one anew.</summary>
    public void CloseWindow(UIWindowBase window)
    {
        var wasOpen = !window.isBaseWindow && Remove(open => open == window);
        // It gives up while it opens: it does not stand in the list yet.
        if (!wasOpen && window is { isBaseWindow: false, IsOpened: true }) window.CloseWindow();
        if (Top is { isNoRefreshTopBack: false } top) top.Refresh();
        if (wasOpen && window is UIDailyAttendanceWindow) onCloseDailyAttendanceWindow?.Invoke();
        else CheckBackOnlyBaseWindow();
        onCloseWindow?.Invoke(window);
        if (window is UICharacterUpgradeResultWindow or UIShopOutbreakProductWindow) ShowOutbreakWindow();
    }

    /// <summary>Closes base windows too, and leaves the next one as it is.</summary>
    public void CloseWindow<T>(bool isCheckOnlyBaseWindow) where T : UIWindowBase
    {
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

    /// <summary>Only while it is open.</summary>
    public void RefreshWindowType<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.Refresh();
    }

    public void RefreshContentsAlarm<T>() where T : UIWindowBase
    {
        foreach (var window in OpenFromTheFront().Where(Is<T>)) window.RefreshContentsAlarm();
    }

    /// <summary>A copy: windows open and close others while they are told.</summary>
    private UIWindowBase[] OpenFromTheFront() => [.. Enumerable.Reverse(windowStack)];

    private bool Remove(Predicate<UIWindowBase> isMeant)
    {
        var closing = windowStack.FindAll(isMeant);
        windowStack = windowStack.FindAll(window => !isMeant(window));
        closing.ForEach(window => window.CloseWindow());
        FrontWithBlocker?.EnableBlocker(true);
        return closing.Count > 0;
    }
}
