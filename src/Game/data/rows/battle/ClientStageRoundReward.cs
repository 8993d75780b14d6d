/*
 * Ties the reward inherited from RewardRow to a scene, difficulty and round.
 */
namespace Karvex.Data.Client;

public sealed class ClientStageRoundReward : RewardRow
{
    public int SceneId { get; set; }
    public int Difficulty { get; set; }
    public int Round { get; set; }
}
