using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>From the creation of the scene to the first view. Players arrive signed in.</summary>
public sealed partial class LobbyMain
{
    /// <summary>Why the last request has come to nothing, while the notice of it is still to be closed.</summary>
    private ServerErrorCode refusal;

    /// <summary>For the first greeting.</summary>
    private bool hasAskedAgain;

    protected override void OnCreate()
    {
        LoadDesignData();
        lobbyEventHandler.AddObserver(this);
        FindCommonObject();
        Server.onServerRespond = OnServerRespond;
        Device.RefreshFrameTarget();
        if (uiCanvas.GetComponent<CanvasScaler>() is { } scaler) UIHelper.SetCanvasScaler(scaler);
        commonObject.chatConnector.onReceiveNoticeMessage = AddNotice;
        var fonts = PrefabFontHelper.Instance;
        if (!fonts.preloaded) StartRoutine(fonts.PreloadLanguage());
    }

    protected override void OnStart()
    {
        arrival = StartRoutine(Arrive());
        Server.SetIpAddress(CodeHelper.GetCurrentServerIpAddress());
        Server.SetObserver(this);
        (Server.trySendReport, Server.tryAskForRun) = (TrySendReport, TryAskForRun);
        if (State.IsAlreadySignIn()) InitWindows();
        else SignInAsSharedGuest();
        soundPlayer.PlaySoundLobbyBGM(uiAudioBGMSource);
        GetGoogleSheetNotice(forceShow: false, null, null);
    }

    /// <summary>Only builds for development have such a guest; everybody else signs in where that belongs.</summary>
    private void SignInAsSharedGuest()
    {
        if (Data.GetGuestId() is not { Length: > 0 } guest)
        {
            commonObject.LoadSceneNormal(CommonObject.LoginScene);
            return;
        }

        windowController.PreInitLobby(dataStore, lobbyEventHandler, uiCanvas.Camera, uiCanvas);
        Server.SignIn(PlatformType.GUEST, guest, "");
    }

    /// <summary>Makes the windows for the account that the store now holds.</summary>
    private void InitWindows()
    {
        Server.SetAccessToken(State.AccessToken);
        State.ClearHavingResult(); // What a battle has brought was shown there.
        if (InterruptedRun.LostEntry != null) Server.MissAnswer();
        windowController.InitLobby(dataStore, lobbyEventHandler, uiCanvas);
        windowController.InitCommon(lobbyEventHandler, dataStore, uiCanvas.Camera, uiCanvas);
        windowController.LateInit();
        // A battle leaves its own; the windows on the way to the next one choose again.
        Device.LastSelectedPresetId = Device.LobbyPresetId;
        LeaveClosedMode();
        windowController.RestoreWindowStack();
        restoredWindow = windowController.Top;
        MarkNewDays();
        windowController.onBackOnlyBaseWindow = OnBackOnlyBaseWindow;
        windowController.onCloseWindow = OnCloseWindow;
        LoadCampCharacters();
        windowController.RefreshWindow<UILobbyMainWindow>();
        ConnectChat();
        // Who has put it off is asked first.
        if (InterruptedRun.State == InterruptedRunState.PutOff || !TrySendReport()) Server.GetContentsAlarm();
    }

    private void OnServerRespond(int error)
    {
        refusal = (ServerErrorCode)error;
        // What was missed meanwhile would leave wrong numbers. After a refusal the next one would follow at once.
        if (refusal == 0 && Server.HasLostAnswers) Server.GetAccount();
        if (error == (int)ServerErrorCode.NOT_EXIST_RECEIVE_MAIL) ForgetExpiredMails();
        if (((ServerErrorCode)error).EndsSession()) TellSessionEnd((ServerErrorCode)error);
        else windowController.OpenErrorMessagePopup(error);
    }

    private void OnBackOnlyBaseWindow()
    {
        LoadCampCharacters();
        // It asks when it is over.
        if (greeting is { IsDone: false }) return;
        // The battle is about to begin, unless the server has refused it.
        if (InterruptedRun.IsWanted && Server.IsRequested) return;
        // A player who has closed the notice of it would only get the next one. But nobody is left without a greeting after a single failure.
        var isSecondTry = greeting == null && !hasAskedAgain && refusal.IsWorthRetry();
        hasAskedAgain |= isSecondTry;
        if (refusal == 0 || isSecondTry) Server.GetContentsAlarm();
        refusal = 0;
    }

    private void OnCloseWindow(UIWindowBase window)
    {
        // Over another window its notice has not led home: the way there asks again.
        if (window is UICommonMessageWindow) refusal = 0;
        if (window is UIDrawResultWindow)
        {
            UnseenSummon.Forget();
            // It has lain over the buttons that summon again.
            windowController.GetWindowType<UISummonWindow>()?.AwaitPause();
        }

        if (window is UIAccountLevelUpWindow) ForgetLevelUp();
        if (window is UIAttendanceWindowBase) ShowNextCalendar();
    }

    private void ConnectChat()
    {
        var chat = commonObject.chatConnector;
        if (Device.GetCurrentServerInfo() is { } server) chat.SetIpAddress(server.chatserver);
        chat.Connect();
        chat.onReceiveMessage = OnReceiveMessage;
        chat.onReceiveGuildMessage = OnReceiveGuildMessage;
        chat.onLoseGuild = OnLoseGuild;
        // The answer tells who was sent home during a battle.
        chat.JoinGuildRoom();
        ShowNotices();
    }
}
