namespace Karvex.Data.Client;

/// <summary>A raid boss.</summary>
public sealed class ClientGuildRaid : RewardRow
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";

    /// <summary>Not read.</summary>
    public string DescKey { get; set; } = "";

    public int CharacterId { get; set; }

    /// <summary>Not read.</summary>
    public string BuffSynergies { get; set { field = value; BuffSynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> BuffSynergyList { get; private set; } = [];

    /// <summary>Not read; the scene's rate works.</summary>
    public float BuffSynergyPowerRate { get; set; }
}
