using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The calendar that begins anew when it is full.</summary>
public sealed class UIDailyAttendanceWindow : UIAttendanceWindowBase
{
    public override void Refresh()
    {
        base.Refresh();
        ShowDays(dataStore.GetDailyAttendanceData(selectedAttendanceType));
    }

    protected override int GetAttendedDays() => selectedAttendanceType == AttendanceType.Daily
        ? dataStore.GetAccount().dailyAttendanceDay
        : dataStore.GetEventAttendance(selectedAttendanceType)?.attendanceDay ?? 0;

    protected override string GetCountText(int count) => CodeHelper.GetCommaDigit(count);
}
