namespace Karvex.Data.Client;

/// <summary>A shield of a stat block; a block holds at most one per skill.</summary>
public sealed class ShieldInfo
{
    public int skillId;

    /// <summary>Damage it still absorbs. At 0 or below it is spent and dropped at the next shield total.</summary>
    public float shieldHp;
}
