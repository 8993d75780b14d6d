namespace Karvex.Data.Client;

/// <summary>One stat modifier, as hero rows, gear, pets, synergies and items give it.</summary>
public sealed class ChangeStatusInfo
{
    public CharacterStatusType statType;

    /// <summary>A fraction for <see cref="ChangeStatusType.Percent"/> (0.1 = +10 %), else an absolute amount.</summary>
    public float statValue;

    public ChangeStatusType changeStatusType = ChangeStatusType.Value;
}
