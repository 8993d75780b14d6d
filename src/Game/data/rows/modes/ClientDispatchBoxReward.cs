namespace Karvex.Data.Client;

public sealed class ClientDispatchBoxReward : RewardRow
{
    public int Id { get; set; }

    /// <summary>The relative probability of the reward.</summary>
    public int Rate { get; set; }
}
