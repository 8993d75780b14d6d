namespace Karvex.Data.Client;

public sealed class ClientDispatchBoxReward : RewardRow
{
    public int Id { get; set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
