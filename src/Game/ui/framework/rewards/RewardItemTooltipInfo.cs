namespace Karvex.Misc;

/// <summary>The reward that a tooltip describes.</summary>
public sealed class RewardItemTooltipInfo
{
    public RewardType rewardType;

    /// <summary>The id of the table row, or 0 if there is none, for example if only the <see cref="runeGrade"/> of a rune is known.</summary>
    public int rewardId;
    public RuneGrade runeGrade;

    /// <summary>The unique id of the player's own rune or accessory.</summary>
    public ulong uid;

    /// <summary>Whether the reward is given for the first victory only.</summary>
    public bool isFirstReward;
}
