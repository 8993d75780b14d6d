namespace Karvex.UI.Window;

/// <summary>Shows the rewards of the guild ranking.</summary>
public sealed class UIGuildRaidRankingRewardInfoWindow : UIRankingRewardInfoWindow
{
    public override void Refresh() => UpdateSlots(dataStore.GetGuildRaidRankingRewardData());
}
