namespace Karvex.Data.Client;

/// <summary>A raid boss.</summary>
public sealed class ClientGuildRaid : RewardRow
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int CharacterId { get; set; }

    public string BuffSynergies { get; set { field = value; BuffSynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> BuffSynergyList { get; private set; } = [];

    /// <summary>Shown only; the scene's rate works.</summary>
    public float BuffSynergyPowerRate { get; set; }
}
