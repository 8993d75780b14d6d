using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A tier of the weekly rewards for one type of duel, with its name and icon.</summary>
public abstract class ClientPvpWeekendRewardBase : RewardPairRow
{
    private PvPType pvpType;

    public string Type { get; set { field = value; pvpType = Cell.Enum<PvPType>(value); } } = "";

    public string TierIconName { get; set; } = "";
    public string TierNameKey { get; set; } = "";

    public PvPType GetPvpType() => pvpType;
}
