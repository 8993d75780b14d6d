namespace Karvex.Data.Client;

/// <summary>An entry of a random box, which consists of all rows with the same <see cref="Id"/>.</summary>
public sealed class ClientShopRandomBox : RewardRow
{
    public int Id { get; set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
