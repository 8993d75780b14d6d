using Engine;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>What the lobby has to say to a player who comes, or who stays over midnight.</summary>
public sealed partial class LobbyMain
{
    /// <summary>The camp is seen for so long before anybody speaks.</summary>
    private const float SecondsToArrive = 0.7f;

    private Routine? greeting;
    private Routine arrival = null!;
    private Queue<AttendanceType> wantedCalendars = [];

    /// <summary>Back from a battle its window lies over the home screen, and the greeting over that.</summary>
    private UIWindowBase? restoredWindow;

    /// <summary>From the beginning: what has been said is not due any more.</summary>
    private void Greet()
    {
        greeting?.Stop();
        greeting = StartRoutine(SayAll());
    }

    /// <summary>The order stands here alone. Each waits until the one before is closed.</summary>
    private IEnumerator<Wait> SayAll()
    {
        yield return Wait.For(arrival);
        var hasSpoken = false;
        void RefreshAlarms()
        {
            if (hasSpoken) Server.GetContentsAlarm();
        }

        // Presents begin with the first lesson: after it the calendars are asked for again.
        foreach (var say in (Action[])
            [OpenContentsOpenWindow, ShowUnseenSummon, .. Calendars(), .. Lessons(), RefreshAlarms, ShowNews, windowController.ShowOutbreakWindow,
                OfferSavedRun, RefreshAlarms, Server.GetReceivedFriendRequestList])
        {
            for (; Server.IsBusy || !IsAtHome(); hasSpoken |= !IsAtHome()) yield return Wait.Frame;
            say();
        }
    }

    private IEnumerator<Wait> Arrive()
    {
        // Without a window nobody looks.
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

    /// <summary>The player wants to see them all: those of events that still have presents follow, each when the one before is closed.</summary>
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

    /// <summary>A part each time that the player is at home: what a lesson points at may lead away.</summary>
    private IEnumerable<Action> Lessons() =>
        Data.GetTutorials(TutorialStartEventType.EnterLobby).Where(step => step.Order == 1).Select(_ => (Action)TeachLobby);

    private void TeachLobby() => SetTutorialEvent(TutorialStartEventType.EnterLobby);

    private void ShowNews() => ShowServerAnnouncement(forceShow: false);

    private void TakeAttendance(GetContentsAlarmResponse answer)
    {
        State.unseenAttendance.AddRange(answer.attendanceRewards);
        State.KeepPresents(answer.changeHavingResults);
        State.ChangeEventAttendance(answer.attendanceRewards);
        MarkNewDays();
    }

    private void MarkNewDays()
    {
        windowController.GetWindowType<UIDailyAttendanceWindow>()?.SetAttendanceInfos(State.unseenAttendance);
        windowController.GetWindowType<UIEventAttendanceWindow>()?.SetAttendanceInfos(State.unseenAttendance);
    }
}
