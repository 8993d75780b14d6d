using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The conditions that unlock a game feature, such as a mode. Features without a row are always available.</summary>
public sealed class ClientContentsOpen
{
    public string ContentsOpenType { get; set { field = value; EContentsOpenType = Cell.Enum<ContentsOpenType>(value); } } = "";
    public ContentsOpenType EContentsOpenType { get; private set; }

    public int SceneId { get; set; }

    public string Difficulty { get; set { field = value; EDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EDifficulty { get; private set; }

    public string ResourceAtlas { get; set; } = "";
    public string ResourceImage { get; set; } = "";

    /// <summary>The tutorial that unlocks the feature even if the stage hasn't been cleared; 0 for none.</summary>
    public int TutorialId { get; set; }
}
