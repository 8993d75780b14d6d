using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed class UIDailyAttendanceWindow : UILobbyWindowBase
{
    public AttendanceType selectedAttendanceType;

    public void SetAttendanceInfos(List<ServerAttendanceReward> rewards) => throw new NotImplementedException();

    public static bool IsCanAutoShowAttendanceType(AttendanceType attendanceType) => throw new NotImplementedException();
}
