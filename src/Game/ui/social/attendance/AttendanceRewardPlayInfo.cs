namespace Karvex.Misc;

/// <summary>What a calendar still has to show, and whether it has been shown.</summary>
public sealed class AttendanceRewardPlayInfo
{
    public AttendanceType attendanceType;

    /// <summary>The check of <see cref="rewardDay"/> has not been played yet.</summary>
    public bool isShowReward;

    public int rewardDay;
}
