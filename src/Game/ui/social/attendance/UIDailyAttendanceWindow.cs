using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The daily attendance calendar, which restarts when it is full.</summary>
public sealed class UIDailyAttendanceWindow : UIAttendanceWindowBase
{
    /// <summary>The text that tells new players why they haven't received a reward yet.</summary>
    public SceneObject notYetDesc = null!;

    public override void Refresh()
    {
        base.Refresh();
        // The day is still 0 until a new player enters the lobby after the first part of the tutorial battle.
        notYetDesc.IsActive = dataStore.GetAccount().dailyAttendanceDay == 0;
        ShowDays(dataStore.GetDailyAttendanceData(selectedAttendanceType));
    }

    protected override int GetAttendedDays() => selectedAttendanceType == AttendanceType.Daily
        ? dataStore.GetAccount().dailyAttendanceDay
        : dataStore.GetEventAttendance(selectedAttendanceType)?.attendanceDay ?? 0;
}
