namespace Karvex.Data.Client;

/// <summary>
/// A synergy tier: it is reached by <see cref="NeedCount"/> different heroes of the type. When it reaches a whole team, the second
/// set of changes goes to the units that carry the synergy.
/// </summary>
public sealed class ClientBattleSynergy : MoreStatusChangeRow
{
    private SynergyType synergyType;

    public string Type { get; set { field = value; synergyType = Cell.Enum<SynergyType>(value); } } = "";
    public string NameKey { get; set; } = "";
    public int NeedCount { get; set; }

    /// <summary>Not read.</summary>
    public string EffectType { get; set; } = "";

    /// <summary>Not read.</summary>
    public string EffectValue { get; set; } = "";

    public string DescTextKey { get; set; } = "";
    public string ResourceIcon { get; set; } = "";

    public string TargetType { get; set { field = value; ETargetType = Cell.Enum<SynergyTargetType>(value); } } = "";
    public SynergyTargetType ETargetType { get; private set; }

    /// <summary>Units that receive the effect, for synergies that work by priority; 0 for all.</summary>
    public int PriorityCount { get; set; }

    public string ActiveEffectName { get; set; } = "";

    /// <summary>Not read.</summary>
    public string PriorityEffectName { get; set; } = "";

    public SynergyType GetSynergyType() => synergyType;
}
