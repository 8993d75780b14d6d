using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A weekly reward tier of a type of duel (PvP), with its name, icon and rewards.</summary>
public abstract class ClientPvpWeekendRewardBase : RewardPairRow
{
    private PvPType pvpType;

    public string Type { get; set { field = value; pvpType = Cell.Enum<PvPType>(value); } } = "";

    public string TierIconName { get; set; } = "";
    public string TierNameKey { get; set; } = "";

    public PvPType GetPvpType() => pvpType;
}
