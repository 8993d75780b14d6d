using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Settings that depend on the difficulty, for one type of scene.</summary>
public sealed class ClientSceneBattleInfo
{
    public string SceneType { get; set { field = value; ESceneType = Cell.Enum<SceneType>(value); } } = "";
    public SceneType ESceneType { get; private set; }

    public string Difficulty { get; set { field = value; EDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EDifficulty { get; private set; }

    public int MaxRoundCount { get; set; }

    /// <summary>The battle gold that the player gets after a lost round.</summary>
    public int FailGold { get; set; }
}
