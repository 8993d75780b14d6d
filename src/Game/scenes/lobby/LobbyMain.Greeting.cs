using Engine;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Runs the greeting: the windows that open when the player enters the lobby or when a new day begins.</summary>
public sealed partial class LobbyMain
{
    /// <summary>The minimum delay between the end of the loading screen and the first window that opens automatically, in seconds.</summary>
    private const float SecondsToArrive = 0.7f;

    private Routine? greeting;
    private Routine arrival = null!;
    private Queue<AttendanceType> wantedCalendars = [];

    /// <summary>The window that was restored after a battle. The greeting opens its windows in front of the restored window.</summary>
    private UIWindowBase? restoredWindow;

    /// <summary>Starts or restarts the greeting. After a restart, windows that the player has already seen that day don't open again.</summary>
    private void Greet()
    {
        greeting?.Stop();
        greeting = StartRoutine(RunGreeting());
    }

    /// <summary>Runs the steps of the greeting in order. Each step waits until the windows of the previous one are closed.</summary>
    private IEnumerator<Wait> RunGreeting()
    {
        yield return Wait.For(arrival);
        var hasShownWindow = false;
        void RefreshAlarms()
        {
            if (hasShownWindow) Server.GetContentsAlarm();
        }

        // The response to `RefreshAlarms` restarts these steps, because there may be new attendance rewards to show.
        foreach (var runStep in (Action[])
            [OpenContentsOpenWindow, ShowUnseenSummon, .. Calendars(), .. LobbyTutorials(), RefreshAlarms, ShowNews, windowController.ShowOutbreakWindow,
                OfferSavedRun, RefreshAlarms, Server.GetReceivedFriendRequestList])
        {
            for (; Server.IsBusy || !IsAtHome(); hasShownWindow |= !IsAtHome()) yield return Wait.Frame;
            runStep();
        }
    }

    private IEnumerator<Wait> Arrive()
    {
        // Don't wait if the game runs without a window, for example in tests.
        if (World.Service<Renderer>().Painter == null) yield break;
        var loading = commonObject.loadingWindow;
        yield return Wait.Until(() => !loading.Object.IsActive);
        yield return Wait.RealSeconds(loading.fade.Length + SecondsToArrive);
    }

    private bool IsAtHome() => windowController.IsOnlyOpenBaseWindow() || windowController.Top == restoredWindow;

    private IEnumerable<Action> Calendars()
    {
        yield return () => ShowCalendar<UIDailyAttendanceWindow>(AttendanceType.Daily);
        foreach (var type in Enum.GetValues<AttendanceType>())
            if (type > AttendanceType.Daily) yield return () => ShowCalendar<UIEventAttendanceWindow>(type);
    }

    private void ShowCalendar<T>(AttendanceType type) where T : UIAttendanceWindowBase
    {
        if (windowController.GetWindowType<T>()?.HasNewReward(type) == true) OpenCalendar<T>(type);
    }

    /// <summary>Opens the daily attendance calendar. When it is closed, the calendars of events with remaining rewards follow one by one.</summary>
    public void OnClick_OpenAttendanceWindow()
    {
        wantedCalendars = new(Data.GetOpenedEventAttendances().Select(first => first.AttendanceType)
            .Where(type => State.GetEventAttendanceDay(type) < Data.GetDailyAttendanceData(type).Max(row => row.Day)));
        OpenCalendar<UIDailyAttendanceWindow>(AttendanceType.Daily);
    }

    private void ShowNextCalendar()
    {
        if (wantedCalendars.TryDequeue(out var type)) OpenCalendar<UIEventAttendanceWindow>(type);
    }

    private void OpenCalendar<T>(AttendanceType type) where T : UIAttendanceWindowBase =>
        windowController.OpenWindowType<T>(window => window.selectedAttendanceType = type);

    /// <summary>
    /// Returns a separate step for each part of the lobby's tutorial, because every step waits until the player is on the home screen.
    /// </summary>
    private IEnumerable<Action> LobbyTutorials() =>
        Data.GetTutorials(TutorialStartEventType.EnterLobby).Where(step => step.Order == 1).Select(_ => (Action)StartLobbyTutorial);

    private void StartLobbyTutorial() => SetTutorialEvent(TutorialStartEventType.EnterLobby);

    private void ShowNews() => ShowServerAnnouncement(forceShow: false);

    private void TakeAttendance(GetContentsAlarmResponse response)
    {
        State.unseenAttendance.AddRange(response.attendanceRewards);
        State.KeepPresents(response.changeHavingResults);
        State.ChangeEventAttendance(response.attendanceRewards);
        MarkNewDays();
    }

    private void MarkNewDays()
    {
        windowController.GetWindowType<UIDailyAttendanceWindow>()?.SetAttendanceInfos(State.unseenAttendance);
        windowController.GetWindowType<UIEventAttendanceWindow>()?.SetAttendanceInfos(State.unseenAttendance);
    }
}
