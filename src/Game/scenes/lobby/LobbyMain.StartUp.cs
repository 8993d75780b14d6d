using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Starts the lobby. Players have normally signed in before, in the login scene.</summary>
public sealed partial class LobbyMain
{
    /// <summary>The error code of the last response. Reset to 0 when the player closes the error message.</summary>
    private ServerErrorCode lastError;

    /// <summary>Whether the red dots (alarms) have been requested a second time after an error. Their response starts the first greeting.</summary>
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

    /// <summary>Creates the windows for the account in the store.</summary>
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
        // Send the report of the last battle if it hasn't reached the server yet. If the player has postponed the report, don't send it here, because
        // the greeting asks the player first.
        if (InterruptedRun.State == InterruptedRunState.PutOff || !TrySendReport()) Server.GetContentsAlarm();
    }

    private void OnServerRespond(int error)
    {
        lastError = (ServerErrorCode)error;
        // Load the account if a response was lost, because the store may be outdated. Don't do this after an error, because the next error would
        // follow at once.
        if (lastError == 0 && Server.HasLostAnswers) Server.GetAccount();
        if (error == (int)ServerErrorCode.NOT_EXIST_RECEIVE_MAIL) ForgetExpiredMails();
        if (((ServerErrorCode)error).EndsSession()) TellSessionEnd((ServerErrorCode)error);
        else windowController.OpenErrorMessagePopup(error);
    }

    private void OnBackOnlyBaseWindow()
    {
        LoadCampCharacters();
        // The greeting requests the red dots (alarms) itself when it ends.
        if (greeting is { IsDone: false }) return;
        // If the interrupted battle is about to continue, the lobby closes, and the red dots aren't needed.
        if (InterruptedRun.IsWanted && Server.IsRequested) return;
        // Don't request the red dots (alarms) after an error, because this would only lead to the next error message. There is one exception: a
        // second attempt if the first greeting hasn't started yet.
        var isSecondTry = greeting == null && !hasAskedAgain && lastError.IsWorthRetry();
        hasAskedAgain |= isSecondTry;
        if (lastError == 0 || isSecondTry) Server.GetContentsAlarm();
        lastError = 0;
    }

    private void OnCloseWindow(UIWindowBase window)
    {
        // Forget the error when the player closes its message. If the message was above another window, the red dots are requested when the player
        // returns to the home screen.
        if (window is UICommonMessageWindow) lastError = 0;
        if (window is UIDrawResultWindow)
        {
            UnseenSummon.Forget();
            // Ignore taps in the summon window until the player stops tapping. Its buttons for another summon are in the place where the player has
            // just been tapping to dismiss the results.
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
        // The chat server's response also tells whether the player was removed from the guild during a battle.
        chat.JoinGuildRoom();
        ShowNotices();
    }
}
