namespace Karvex.Data.Client;

/// <summary>Price and sockets of an enhancement level.</summary>
public sealed class ClientExclusiveWeaponLevel
{
    public int Level { get; set; }
    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }

    /// <summary>Not read.</summary>
    public string IconName { get; set; } = "";

    /// <summary>Chance of success in hundredths of a percent.</summary>
    public int EnhanceRate { get; set; }

    public int Gold { get; set; }

    /// <summary>Sockets.</summary>
    public int RuneCount { get; set; }
}
