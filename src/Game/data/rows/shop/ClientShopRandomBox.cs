namespace Karvex.Data.Client;

/// <summary>An entry of a random box; all rows of an <see cref="Id"/> make the box.</summary>
public sealed class ClientShopRandomBox : RewardRow
{
    public int Id { get; set; }

    /// <summary>Chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
