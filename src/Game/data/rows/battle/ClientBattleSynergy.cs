namespace Karvex.Data.Client;

/// <summary>A synergy tier, which needs <see cref="NeedCount"/> different heroes with the synergy. Only a team's highest tier is active.</summary>
/// <remarks>
/// If the tier has a second set of effects and affects a whole team, units with the synergy get the second set instead of the first.
/// </remarks>
public sealed class ClientBattleSynergy : MoreStatusChangeRow
{
    private SynergyType synergyType;

    public string Type { get; set { field = value; synergyType = Cell.Enum<SynergyType>(value); } } = "";
    public string NameKey { get; set; } = "";
    public int NeedCount { get; set; }

    /// <summary>Unused column.</summary>
    public string EffectType { get; set; } = "";

    /// <summary>Unused column.</summary>
    public string EffectValue { get; set; } = "";

    public string DescTextKey { get; set; } = "";
    public string ResourceIcon { get; set; } = "";

    public string TargetType { get; set { field = value; ETargetType = Cell.Enum<SynergyTargetType>(value); } } = "";
    public SynergyTargetType ETargetType { get; private set; }

    /// <summary>The number of units that get the effect, starting with the highest priority; 0 for all units.</summary>
    public int PriorityCount { get; set; }

    public string ActiveEffectName { get; set; } = "";

    /// <summary>Unused column.</summary>
    public string PriorityEffectName { get; set; } = "";

    public SynergyType GetSynergyType() => synergyType;
}
