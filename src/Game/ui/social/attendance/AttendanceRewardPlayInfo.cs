namespace Karvex.Misc;

/// <summary>The reward that an attendance calendar still has to show, if any.</summary>
public sealed class AttendanceRewardPlayInfo
{
    public AttendanceType attendanceType;

    /// <summary>Whether the check mark of <see cref="rewardDay"/> still has to appear.</summary>
    public bool isShowReward;

    public int rewardDay;
}
