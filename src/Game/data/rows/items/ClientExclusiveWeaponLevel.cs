namespace Karvex.Data.Client;

/// <summary>An enhancement level of exclusive weapons, with its cost and the number of rune sockets.</summary>
public sealed class ClientExclusiveWeaponLevel
{
    public int Level { get; set; }
    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }

    /// <summary>Unused column.</summary>
    public string IconName { get; set; } = "";

    /// <summary>The chance of success in hundredths of a percent.</summary>
    public int EnhanceRate { get; set; }

    public int Gold { get; set; }

    /// <summary>The number of rune sockets.</summary>
    public int RuneCount { get; set; }
}
