namespace Karvex.Data.Client;

/// <summary>A boss of the guild raid.</summary>
public sealed class ClientGuildRaid : RewardRow
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";

    /// <summary>Unused column.</summary>
    public string DescKey { get; set; } = "";

    public int CharacterId { get; set; }

    /// <summary>Unused column.</summary>
    public string BuffSynergies { get; set { field = value; BuffSynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> BuffSynergyList { get; private set; } = [];

    /// <summary>Unused column. <see cref="ClientBattleScene.BuffSynergyPowerRate"/> applies instead.</summary>
    public float BuffSynergyPowerRate { get; set; }
}
