using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A raid boss.</summary>
public sealed class ClientGuildRaid
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int CharacterId { get; set; }

    public string BuffSynergies { get; set { field = value; BuffSynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> BuffSynergyList { get; private set; } = [];

    /// <summary>Shown only; the scene's rate works.</summary>
    public float BuffSynergyPowerRate { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
