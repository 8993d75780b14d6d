namespace Karvex.Misc;

/// <summary>A reward as screens show it.</summary>
public sealed class UIRewardInfo
{
    public RewardType rewardType;

    /// <summary>Within its kind; 0 for plain goods.</summary>
    public int rewardId;
    public int count;

    /// <summary>The table row of an item, rune or accessory that the player got.</summary>
    public int itemDid;

    /// <summary>The very rune or accessory that the player got.</summary>
    public ulong uid;
    public string iconName = "";
    public string iconAtlas = "";

    /// <summary>Cards show the hero over the icon.</summary>
    public string characterThumbnail = "";

    /// <summary>The frame of an accessory's grade.</summary>
    public string bgName = "";
}
