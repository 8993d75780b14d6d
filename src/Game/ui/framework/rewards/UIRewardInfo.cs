namespace Karvex.Misc;

/// <summary>A reward, prepared for display.</summary>
public sealed class UIRewardInfo
{
    public RewardType rewardType;

    /// <summary>The table id of the reward, or 0 for rewards without a table, such as gold. The reward type determines the table.</summary>
    public int rewardId;
    public int count;

    /// <summary>The table id of the item, rune or accessory that the player received.</summary>
    public int itemDid;

    /// <summary>The unique id of the rune or accessory that the player received.</summary>
    public ulong uid;
    public string iconName = "";
    public string iconAtlas = "";

    /// <summary>The portrait that hero cards show on top of the icon.</summary>
    public string characterThumbnail = "";

    /// <summary>The background that shows an accessory's grade.</summary>
    public string bgName = "";
}
