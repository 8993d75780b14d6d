using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The base class of the attendance calendars, which have a reward for each day on which the player signs in.</summary>
public abstract class UIAttendanceWindowBase : UILobbyWindowBase
{
    public SceneObject grid = null!;

    /// <summary>The attendance calendar to show. Set this before the window opens.</summary>
    public AttendanceType selectedAttendanceType = AttendanceType.Daily;

    protected readonly List<AttendanceRewardPlayInfo> attendanceInfos = [];

    private readonly List<UIDailyAttendanceSlot> slots = [];

    public void SetAttendanceInfos(List<ServerAttendanceReward> rewards)
    {
        foreach (var reward in rewards)
        {
            var info = FindOrAdd(reward.attendanceType);
            (info.isShowReward, info.rewardDay) = (true, reward.rewardDay);
        }
    }

    /// <summary>Whether there is an attendance reward that the player hasn't seen yet.</summary>
    public bool HasNewReward(AttendanceType attendanceType) =>
        attendanceInfos.Exists(info => info.attendanceType == attendanceType && info.isShowReward);

    protected abstract int GetAttendedDays();

    protected void ShowDays(List<ClientAttendance> rows)
    {
        while (slots.Count < rows.Count && UIHelper.CreateSlot(nameof(UIDailyAttendanceSlot), slots, grid) is { } slot) slot.day = slots.Count;
        var attendedDays = GetAttendedDays();
        UIHelper.ShowSlots(slots, rows, (slot, row) => ShowDay(slot, row, slot.day <= attendedDays));
        StartRoutine(PlayCheck());
    }

    private void ShowDay(UIDailyAttendanceSlot slot, ClientAttendance row, bool isAttended)
    {
        var reward = UIHelper.GetIconInfoReward(row.ERewardType, row.RewardId, dataStore);
        slot.icon.Sprite = CodeHelper.GetSprite(reward.atlasName, reward.iconName);
        slot.countText.Text = CodeHelper.GetCommaDigit(row.RewardCount);
        slot.onClickFrame = place => eventHandler.OnClick_SceneDropSlot(place, new() { rewardType = row.ERewardType, rewardId = row.RewardId });
        slot.onFinishedTween = ShowReward;
        slot.ShowDay(isAttended);
    }

    private void ShowReward()
    {
        if (selectedAttendanceType == AttendanceType.Daily) eventHandler.OnShow_RewardInfoWindow(ChangeHavingReasonType.DailyAttendance, 0);
        else eventHandler.OnShow_RewardInfoWindow(ChangeHavingReasonType.EventAttendance, (int)selectedAttendanceType);
    }

    /// <summary>Plays the animation of a new day's check mark, after the layout has placed the days.</summary>
    private IEnumerator<Wait> PlayCheck()
    {
        yield return Wait.EndOfFrame;
        if (attendanceInfos.Find(info => info.attendanceType == selectedAttendanceType) is not { isShowReward: true } info) yield break;
        info.isShowReward = false;
        slots.Find(slot => slot.day == info.rewardDay)?.PlayCheck();
    }

    private AttendanceRewardPlayInfo FindOrAdd(AttendanceType type)
    {
        if (attendanceInfos.Find(info => info.attendanceType == type) is { } known) return known;
        attendanceInfos.Add(new() { attendanceType = type });
        return attendanceInfos[^1];
    }
}
