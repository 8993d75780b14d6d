namespace Karvex.Data.Client;

/// <summary>A shield of a unit. Each skill can give a unit at most one shield.</summary>
public sealed class ShieldInfo
{
    public int skillId;

    /// <summary>The damage that the shield can still absorb. At 0 or less, the next calculation of the total removes the shield.</summary>
    public float shieldHp;
}
