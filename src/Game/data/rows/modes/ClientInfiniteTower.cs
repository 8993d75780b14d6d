/*
 * Adds a floor number to the reward row it extends.
 */
namespace Karvex.Data.Client;

public sealed class ClientInfiniteTower : RewardRow
{
    public int Floor { get; set; }
}
