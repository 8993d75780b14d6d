/*
 * Adds a dungeon id and a scene id to the inherited rewards.
 */
namespace Karvex.Data.Client;

public sealed class ClientTrialDungeon : RewardListRow
{
    public int Id { get; set; }
    public int SceneId { get; set; }
}
