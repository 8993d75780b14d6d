using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Starts the lobby. The player has usually signed in already, in the login scene.</summary>
public sealed partial class LobbyMain
{
    /// <summary>The error code of the last finished request. 0 after a success, or once the error has been dealt with.</summary>
    private ServerErrorCode lastError;

    /// <summary>Whether the notification dots have been requested again after an error, which happens at most once.</summary>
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
        if (InterruptedRun.LostEntry != null) Server.MarkResponseLost();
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
        // Request the notification dots, unless the last battle's report must be sent first. The response also starts the greeting.
        if (InterruptedRun.State == InterruptedRunState.ReportPostponed || !TrySendReport()) Server.GetContentsAlarm();
    }

    private void OnServerRespond(int error)
    {
        lastError = (ServerErrorCode)error;
        // If a response was lost, reload the account as soon as another request succeeds, because the local data may be outdated.
        if (lastError == 0 && Server.HasLostResponses) Server.GetAccount();
        // Don't reload again because of a refusal during a reload, because the server would probably refuse the same request again.
        if ((lastError.IsCausedByOtherPlayers() || (lastError.IsRefusal() && HasSeasonEnded)) && !isRenewing) State.MarkWindowsOutdated();
        if (error == (int)ServerErrorCode.NOT_EXIST_RECEIVE_MAIL) ForgetExpiredMails();
        if (((ServerErrorCode)error).EndsSession()) TellSessionEnd((ServerErrorCode)error);
        else windowController.OpenErrorMessagePopup(error);
    }

    private void OnBackOnlyBaseWindow()
    {
        LoadCampCharacters();
        // Don't request the notification dots while the player is greeted, because the greeting requests them when necessary.
        if (greeting is { IsDone: false }) return;
        // Don't request anything while the server starts the interrupted battle, because the lobby is about to close.
        if (InterruptedRun.IsWanted && Server.IsRequested) return;
        // After an error, the next request would probably fail too, so try only once more, and only if the greeting is waiting for the response.
        var isSecondTry = greeting == null && !hasAskedAgain && lastError.IsWorthRetry();
        hasAskedAgain |= isSecondTry;
        if (lastError == 0 || isSecondTry) Server.GetContentsAlarm();
        lastError = 0;
    }

    private void OnCloseWindow(UIWindowBase window)
    {
        // Reset the error when the player closes its message, so that the next return to the home screen requests the notification dots.
        if (window is UICommonMessageWindow) lastError = 0;
        if (window is UIDrawResultWindow)
        {
            UnseenSummon.Forget();
            // Ignore accidental taps on the summon window, because its buttons are where the player tapped to dismiss the results.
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
        chat.onGainGuild = OnGainGuild;
        chat.onLoseGuild = OnLoseGuild;
        // Join the guild's chat room. The response also shows whether the player was removed from the guild during a battle.
        chat.JoinGuildRoom();
        ShowNotices();
    }
}
