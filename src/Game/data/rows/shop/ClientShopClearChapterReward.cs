/*
 * Ties a reward to a stage and a world difficulty, whose enum is updated whenever its text is set.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientShopClearChapterReward : RewardRow
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>The stage that must be cleared.</summary>
    public int SceneId { get; set; }
}
