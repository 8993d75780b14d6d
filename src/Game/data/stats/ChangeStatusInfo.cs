namespace Karvex.Data.Client;

/// <summary>A stat modifier. It can come from a hero's table row, gear, a pet, a synergy or an item.</summary>
public sealed class ChangeStatusInfo
{
    public CharacterStatusType statType;

    /// <summary>The amount: a fraction for <see cref="ChangeStatusType.Percent"/> (0.1 = +10%), otherwise an absolute value.</summary>
    public float statValue;

    public ChangeStatusType changeStatusType = ChangeStatusType.Value;
}
