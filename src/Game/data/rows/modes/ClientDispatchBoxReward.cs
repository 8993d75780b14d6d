namespace Karvex.Data.Client;

public sealed class ClientDispatchBoxReward : RewardRow
{
    public int Id { get; set; }

    /// <summary>Weight.</summary>
    public int Rate { get; set; }
}
