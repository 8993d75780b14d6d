using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Starts the lobby. Players have usually signed in before, in the login scene.</summary>
public sealed partial class LobbyMain
{
    /// <summary>The error code of the last response. Reset to 0 when the player closes the error message.</summary>
    private ServerErrorCode lastError;

    /// <summary>
    /// Whether the notification dots have been requested again after an error. This happens at most once, and only if they have never been received.
    /// </summary>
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

    /// <summary>Signs in with the shared guest account, which only development builds have. All other builds load the login scene.</summary>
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

    /// <summary>Creates the lobby's windows. The account must already be loaded, because the windows show its data.</summary>
    private void InitWindows()
    {
        Server.SetAccessToken(State.AccessToken);
        State.ClearHavingResult(); // The battle has already shown these rewards.
        if (InterruptedRun.LostEntry != null) Server.MissAnswer();
        windowController.InitLobby(dataStore, lobbyEventHandler, uiCanvas);
        windowController.InitCommon(lobbyEventHandler, dataStore, uiCanvas.Camera, uiCanvas);
        windowController.LateInit();
        // Select the squad preset of the lobby again, because a battle leaves its own preset selected.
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
        // Send the report of the last battle if the server hasn't received it yet. If there is no report, or if the player has postponed it, request
        // the notification dots instead. Their response starts the greeting (the first windows in the lobby), which asks the player about a postponed
        // report.
        if (InterruptedRun.State == InterruptedRunState.PutOff || !TrySendReport()) Server.GetContentsAlarm();
    }

    private void OnServerRespond(int error)
    {
        lastError = (ServerErrorCode)error;
        // Reload the account if an earlier response was lost, because the store may be outdated. After an error, wait for the next successful
        // response, because another request would probably fail as well.
        if (lastError == 0 && Server.HasLostAnswers) Server.GetAccount();
        if (error == (int)ServerErrorCode.NOT_EXIST_RECEIVE_MAIL) ForgetExpiredMails();
        if (((ServerErrorCode)error).EndsSession()) TellSessionEnd((ServerErrorCode)error);
        else windowController.OpenErrorMessagePopup(error);
    }

    private void OnBackOnlyBaseWindow()
    {
        LoadCampCharacters();
        // Don't request the notification dots while the greeting (the first windows in the lobby) is running, because the greeting requests them
        // itself.
        if (greeting is { IsDone: false }) return;
        // If the server has been asked to continue the interrupted battle, the lobby is about to close and doesn't need the notification dots.
        if (InterruptedRun.IsWanted && Server.IsRequested) return;
        // Don't request the notification dots after an error, because the request would probably fail as well. Make one exception if they have never
        // been received, because their first response also starts the greeting.
        var isSecondTry = greeting == null && !hasAskedAgain && lastError.IsWorthRetry();
        hasAskedAgain |= isSecondTry;
        if (lastError == 0 || isSecondTry) Server.GetContentsAlarm();
        lastError = 0;
    }

    private void OnCloseWindow(UIWindowBase window)
    {
        // Reset the error when the player closes its message, so that the next return to the home screen requests the notification dots again.
        if (window is UICommonMessageWindow) lastError = 0;
        if (window is UIDrawResultWindow)
        {
            UnseenSummon.Forget();
            // Protect the summon window from accidental taps. Its buttons for another summon are in the place where the player has been tapping to
            // dismiss the results.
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
        // Join the guild's chat room. The response also shows whether the player was removed from the guild during a battle.
        chat.JoinGuildRoom();
        ShowNotices();
    }
}
