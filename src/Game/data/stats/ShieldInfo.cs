namespace Karvex.Data.Client;

/// <summary>A shield of a unit. Each skill can give a unit at most one shield.</summary>
public sealed class ShieldInfo
{
    public int skillId;

    /// <summary>The damage that the shield can still absorb. A shield with 0 or less is removed when the unit's shields are next added up.</summary>
    public float shieldHp;
}
