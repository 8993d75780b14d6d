using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// The controller of the login scene. This file opens the first window. The next steps are in the files Download, StartUp and SignIn.
/// </summary>
public sealed partial class LoginMain : GameMain, IUILoginEventHandlerObserver, IStep
{
    /// <summary>The time between the start of the scene and its first request to a server, in seconds.</summary>
    private const float FirstView = 0.2f;

    public Canvas uiCanvas = null!;

    /// <summary>The scene's own window for questions and errors, because the common windows may have to be downloaded first.</summary>
    public UICommonConfirmWindow confirmWindow = null!;
    public UILoginMainWindow loginWindow = null!;
    public AssetDownloader assetDownloader = null!;
    public string bgmName = "";
    public UILoadingWindow loadingWindow = null!;

    private readonly UILoginEventHandler loginEventHandler = new();
    private readonly IUICommonDataStore dataStore = new UICommonDataStore();

    protected override void OnCreate()
    {
        // Log only warnings and errors from now on.
        Log.Least = LogLevel.Warning;
        Data.PreloadText();
        InitWindows();
        var fonts = PrefabFontHelper.Instance;
        if (!fonts.preloaded) fonts.StartRoutine(fonts.PreloadLanguage());
        loginWindow.onChangeLanguage = ShowLanguage;
        windowController.OpenWindow(loginWindow);
        ShowOverAll(loadingWindow);
    }

    protected override void OnStart()
    {
        ListenToDownloader();
        CallLater(nameof(DelayGetDownloadSize), FirstView);
        AndroidNotifications.Instance.RequestAuthorization();
        AndroidNotifications.Instance.RegisterNotificationChannel();
    }

    /// <summary>Handles the back key, except while <see cref="confirmWindow"/> is open, because the player must choose one of its buttons.</summary>
    public void Step()
    {
        if (!confirmWindow.IsOpened && World.Service<Input>().WentDown(Key.Escape)) windowController.BackWindow(null);
    }

    private void InitWindows()
    {
        if (uiCanvas.GetComponent<CanvasScaler>() is { } scaler) UIHelper.SetCanvasScaler(scaler);
        loginEventHandler.AddObserver(this);
        foreach (var window in new UIWindowBase[] { loginWindow, confirmWindow, loadingWindow })
        {
            windowController.AddLoginWindow(window);
            windowController.InitLoginWindow(dataStore, window, loginEventHandler);
        }
    }

    private void ShowLanguage()
    {
        ReloadTexts();
        World.Service<Templates>().Translate(uiCanvas.Object);
        windowController.RefreshWindow();
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.ApplyLocalizedFontToInstance(uiCanvas.Object, _ => { }));
    }

    /// <summary>Shows a question above all other windows. Its callbacks run after the window has closed, so they can ask the next question.</summary>
    private void Ask(string message, Action onConfirm, Action? onCancel = null)
    {
        confirmWindow.SetMessage(message, () => CloseAnd(onConfirm), () => CloseAnd(onCancel));
        ShowQuestion();
    }

    /// <summary>Opens a window above all others, without adding it to the window stack.</summary>
    private static void ShowOverAll(UIWindowBase window)
    {
        window.Object.SiblingIndex = int.MaxValue;
        window.OpenWindow();
    }

    private void ShowQuestion()
    {
        ShowOverAll(confirmWindow);
        windowController.DarkenBehindFront(confirmWindow);
    }

    private void CloseQuestion()
    {
        confirmWindow.CloseWindow();
        windowController.DarkenBehindFront();
    }

    private void CloseAnd(Action? next)
    {
        CloseQuestion();
        next?.Invoke();
    }
}
