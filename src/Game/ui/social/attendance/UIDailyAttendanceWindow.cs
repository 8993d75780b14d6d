using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The calendar that begins anew when it is full.</summary>
public sealed class UIDailyAttendanceWindow : UIAttendanceWindowBase
{
    /// <summary>Why a newcomer has got nothing yet.</summary>
    public SceneObject notYetDesc = null!;

    public override void Refresh()
    {
        base.Refresh();
        // The first lobby after the guided battle gives the first day.
        notYetDesc.IsActive = dataStore.GetAccount().dailyAttendanceDay == 0;
        ShowDays(dataStore.GetDailyAttendanceData(selectedAttendanceType));
    }

    protected override int GetAttendedDays() => selectedAttendanceType == AttendanceType.Daily
        ? dataStore.GetAccount().dailyAttendanceDay
        : dataStore.GetEventAttendance(selectedAttendanceType)?.attendanceDay ?? 0;
}
