namespace Karvex.Data.Client;

/// <summary>A possible reward in a random box. All rows with the same <see cref="Id"/> belong to the same box.</summary>
public sealed class ClientShopRandomBox : RewardRow
{
    public int Id { get; set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
