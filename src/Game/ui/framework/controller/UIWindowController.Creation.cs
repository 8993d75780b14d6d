using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Creates the windows of a scene. All windows of a group are created before any of them opens, because they can open each other.</summary>
public sealed partial class UIWindowController
{
    private const string TemplateFolder = "Assets/Prefabs/UI/Window/";

    private readonly List<UIWindowBase> preInitCommonWindows = [];
    private readonly List<UITutorialFocus> tutorialFocusList = [];

    public static string KeyOf(string name) => TemplateFolder + name + ContentKeys.Template;

    public void InitLobby(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, Canvas canvas)
    {
        foreach (var name in SceneWindows.Lobby) AddLobbyWindow(name, canvas);
        foreach (var window in lobbyWindows) InitLobbyWindow(window, dataStore, eventHandler);
    }

    public void InitBattle(IUIBattleDataStore battleDataStore, IUICommonDataStore commonDataStore, IUIBattleEventHandler eventHandler,
        Canvas canvas, Camera? uiCamera, Canvas overUICanvas)
    {
        foreach (var name in SceneWindows.BattleBoard) AddBattleWindow(name, canvas);
        foreach (var name in SceneWindows.Battle) AddBattleWindow(name, overUICanvas);
        BattleWaitingWindow = GetWindowType<UIBattleWaitingWindow>();
        BattleHUD = GetWindowType<UIBattleHUD>();
        foreach (var window in battleWindows)
        {
            (window as UIBattleWindowBase)?.SetDataStore(battleDataStore, commonDataStore, eventHandler, uiCamera, canvas.Rect.Size);
            Start(window);
        }
    }

    public void InitLogin(IUICommonDataStore dataStore, IUILoginEventHandler eventHandler, Canvas canvas)
    {
        foreach (var name in SceneWindows.Login) AddLoginWindow(name, canvas);
        foreach (var window in loginWindows) InitLoginWindow(dataStore, window, eventHandler);
    }

    /// <summary>Creates the windows that all scenes with windows share. Call this after the scene's own windows have been created.</summary>
    public void InitCommon(IUICommonEventHandler eventHandler, IUICommonDataStore dataStore, Camera? uiCamera, Canvas overUICanvas)
    {
        foreach (var window in preInitCommonWindows)
        {
            commonWindows.Remove(window);
            windowStack.RemoveAll(open => open == window);
            window.Object.Destroy();
        }

        preInitCommonWindows.Clear();
        foreach (var name in SceneWindows.Common) AddCommonWindow(name, overUICanvas);
        foreach (var window in commonWindows) InitCommonWindow(window, eventHandler, dataStore, uiCamera, overUICanvas);
        FindPopups();
        var browser = World.Current.Service<Browser>();
        browser.StillOpening = ShowOpening;
        browser.NotOpened = OpenAddressPopup;
    }

    /// <summary>Creates the windows that the lobby needs first if it must sign the player in itself.</summary>
    public void PreInitLobby(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, Camera? camera, Canvas canvas)
    {
        foreach (var name in SceneWindows.BeforeSignIn)
        {
            if (AddCommonWindow(name, canvas) is not { } window) continue;
            InitCommonWindow(window, eventHandler, dataStore, camera, canvas);
            preInitCommonWindows.Add(window);
        }

        FindPopups();
    }

    /// <summary>Tells the tutorial which controls it can point at. Call this after all windows have been created.</summary>
    public void LateInit()
    {
        if (GetWindowType<UITutorialWindow>() is { } tutorial) tutorial.tutorialFocusList = tutorialFocusList;
    }

    /// <summary>Forgets all windows when their scene ends, so that late responses don't refresh them.</summary>
    public void ForgetWindows()
    {
        foreach (var windows in new[] { battleWindows, lobbyWindows, commonWindows, loginWindows }) windows.Clear();
        windowStack = [];
        (BattleWaitingWindow, BattleHUD) = (null, null);
        FindPopups();
    }

    public UIWindowBase? AddLobbyWindow(string name, Canvas parent) => AddWithFocus(name, parent, lobbyWindows);

    public UIWindowBase? AddBattleWindow(string name, Canvas parent) => AddWithFocus(name, parent, battleWindows);

    public UIWindowBase? AddLoginWindow(string name, Canvas parent) => Add(name, parent, loginWindows);

    /// <summary>Adds a window that is part of the login scene itself. <see cref="GetWindowType{T}"/> finds it before all others.</summary>
    public void AddLoginWindow(UIWindowBase window)
    {
        lobbyWindows.Add(window);
        ApplyFont(window);
    }

    public UIWindowBase? AddCommonWindow(string name, Canvas parent)
    {
        var window = Add(name, parent, commonWindows);
        window?.Init();
        window?.Preload();
        return window;
    }

    public void InitLobbyWindow(UIWindowBase window, IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler)
    {
        (window as UILobbyWindowBase)?.SetDataStore(dataStore, eventHandler);
        Start(window);
    }

    public void InitLoginWindow(IUICommonDataStore dataStore, UIWindowBase window, IUILoginEventHandler eventHandler)
    {
        (window as UILoginWindowBase)?.SetDataStore(dataStore, eventHandler);
        Start(window);
    }

    public void InitCommonWindow(UIWindowBase window, IUICommonEventHandler eventHandler, IUICommonDataStore dataStore,
        Camera? uiCamera, Canvas overUICanvas)
    {
        (window as UICommonWindowBase)?.SetDataStore(eventHandler, dataStore, uiCamera, overUICanvas.Rect.Size);
        Start(window);
    }

    private void Start(UIWindowBase window)
    {
        window.Init();
        if (window.isFirstOpen) OpenWindow(window);
    }

    private UIWindowBase? AddWithFocus(string name, Canvas parent, List<UIWindowBase> windows)
    {
        var window = Add(name, parent, windows);
        if (window != null) tutorialFocusList.AddRange(window.Object.GetComponentsInChildren<UITutorialFocus>(includeHidden: true));
        return window;
    }

    /// <summary>Creates a window from its template.</summary>
    /// <returns>Null if the template is missing or has no window class.</returns>
    private static UIWindowBase? Add(string name, Canvas parent, List<UIWindowBase> windows)
    {
        var made = PrefabFontHelper.Instance.CreateSlotInstance(KeyOf(name), parent.Object);
        if (made?.GetComponent<UIWindowBase>() is not { } window) return null;
        windows.Add(window);
        ApplyFont(window);
        return window;
    }

    private static void ApplyFont(UIWindowBase window)
    {
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.ApplyLocalizedFontToInstance(window.Object, _ => { }));
    }
}
