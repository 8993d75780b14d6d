/*
 * Checks that the daily and the event attendance windows announce the reward for a new day once,
 * and that a player without any attendance sees an explanation. Both window types run through the
 * same steps, and the shared recorder collects the events they send.
 */
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class AttendanceWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public AttendanceWindowTests() => (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();

    [Theory]
    [InlineData(AttendanceType.Daily, "OnShow_RewardInfoWindow(DailyAttendance, 0)")]
    [InlineData(AttendanceType.OpenEvent, "OnShow_RewardInfoWindow(EventAttendance, 2)")]
    public void The_reward_for_a_new_attendance_day_is_shown_only_once(AttendanceType type, string reward)
    {
        // Both attendance records are set to day 5 in either case, so only the window type and the
        // prepared infos differ.
        Store.account.dailyAttendanceDay = 5;
        Store.eventAttendances = [new() { attendanceType = type, attendanceDay = 5 }];
        UIAttendanceWindowBase window = type == AttendanceType.Daily
            ? Open<UIDailyAttendanceWindow>(handler, Prepare) : Open<UIEventAttendanceWindow>(handler, Prepare);
        Run();
        Assert.Equal([reward], calls);
        window.CloseWindow();
        window.OpenWindow();
        // Waits as long as the first time, so that a repeated announcement would have arrived
        // before the list is compared.
        Run();
        Assert.Equal([reward], calls);
        Assert.Equal([1, 2, 3, 4, 5],
            window.grid.GetComponentsInChildren<UIDailyAttendanceSlot>().Where(day => day.checkFrameImage.Enabled).Select(day => day.day));

        void Prepare(UIAttendanceWindowBase it)
        {
            it.selectedAttendanceType = type;
            it.SetAttendanceInfos([new() { attendanceType = type, rewardDay = 5 }]);
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_new_player_is_told_why_there_is_no_attendance_reward_yet(int day, bool isTold)
    {
        Store.account.dailyAttendanceDay = day;
        Assert.Equal(isTold, Open<UIDailyAttendanceWindow>(handler).notYetDesc.IsActive);
    }

    /// <summary>
    /// Lets 1.2 seconds pass in steps of a tenth, because the announcement does not come at once.
    /// </summary>
    private void Run()
    {
        for (var i = 0; i < 12; i++) World.Step(0);
    }
}
