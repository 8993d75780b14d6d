using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed class UIEventAttendanceWindow : UILobbyWindowBase
{
    public AttendanceType selectedAttendanceType;

    public void SetAttendanceInfos(List<ServerAttendanceReward> rewards) => throw new NotImplementedException();
}
