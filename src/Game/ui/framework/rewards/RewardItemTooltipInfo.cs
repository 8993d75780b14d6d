namespace Karvex.Misc;

/// <summary>What the tooltip of a reward is about.</summary>
public sealed class RewardItemTooltipInfo
{
    public RewardType rewardType;

    /// <summary>A table row; 0 for a rune that is not known yet, which has a <see cref="runeGrade"/>.</summary>
    public int rewardId;
    public RuneGrade runeGrade;

    /// <summary>The player's own rune or accessory.</summary>
    public ulong uid;

    /// <summary>Given for the first victory only.</summary>
    public bool isFirstReward;
}
