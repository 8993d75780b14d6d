using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Brings the client from nothing to the lobby. Here: the first view; then which servers there are and what content is missing
/// (Download), the tables and windows (StartUp), and who the player is (SignIn).
/// </summary>
public sealed partial class LoginMain : GameMain, IUILoginEventHandlerObserver, IStep
{
    /// <summary>Seconds for the first picture, before anything is asked of the network.</summary>
    private const float FirstView = 0.2f;

    public Canvas uiCanvas = null!;

    /// <summary>The scene's own, as the common windows come with the downloaded content. It stays outside the window stack.</summary>
    public UICommonConfirmWindow confirmWindow = null!;
    public UILoginMainWindow loginWindow = null!;
    public AssetDownloader assetDownloader = null!;
    public string bgmName = "";
    public UILoadingWindow loadingWindow = null!;

    private readonly UILoginEventHandler loginEventHandler = new();
    private readonly IUICommonDataStore dataStore = new UICommonDataStore();

    protected override void OnCreate()
    {
        // For players the log tells about faults only.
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

    /// <summary>The scene's own questions want an answer.</summary>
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
        ReadTextsAnew();
        World.Service<Templates>().Translate(uiCanvas.Object);
        windowController.RefreshWindow();
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.ApplyLocalizedFontToInstance(uiCanvas.Object, _ => { }));
    }

    /// <summary>Over everything else. The answers run after it has closed, since they may ask the next thing.</summary>
    private void Ask(string message, Action onConfirm, Action? onCancel = null)
    {
        confirmWindow.SetMessage(message, () => CloseAnd(onConfirm), () => CloseAnd(onCancel));
        ShowQuestion();
    }

    /// <summary>For the scene's own windows, which stay outside the stack.</summary>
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
