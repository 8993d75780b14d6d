namespace Karvex.UI.Window;

/// <summary>What the places of the guilds are worth.</summary>
public sealed class UIGuildRaidRankingRewardInfoWindow : UIRankingRewardInfoWindow
{
    public override void Refresh() => UpdateSlots(dataStore.GetGuildRaidRankingRewardData());
}
