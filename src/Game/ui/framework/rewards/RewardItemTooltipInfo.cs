namespace Karvex.Misc;

/// <summary>The reward that a tooltip describes.</summary>
public sealed class RewardItemTooltipInfo
{
    public RewardType rewardType;

    /// <summary>The table id of the reward, or 0 if it has none. For example, a random rune has only a <see cref="runeGrade"/>.</summary>
    public int rewardId;
    public RuneGrade runeGrade;

    /// <summary>The unique id of the player's own rune or accessory.</summary>
    public ulong uid;

    /// <summary>Whether the reward is given for the first victory only.</summary>
    public bool isFirstReward;
}
