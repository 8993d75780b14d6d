namespace Karvex.Data.Client;

/// <summary>A stat modifier. It can come from a hero's table row, gear, a pet, a synergy or an item.</summary>
public sealed class ChangeStatusInfo
{
    public CharacterStatusType statType;

    /// <summary>A fraction (0.1 = +10%) for speeds and <see cref="ChangeStatusType.Percent"/>, otherwise an amount in the stat's own unit.</summary>
    public float statValue;

    public ChangeStatusType changeStatusType = ChangeStatusType.Value;
}
