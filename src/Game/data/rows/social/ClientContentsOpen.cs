using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>What opens a content. A content without a row is always open.</summary>
public sealed class ClientContentsOpen
{
    public string ContentsOpenType { get; set { field = value; EContentsOpenType = Cell.Enum<ContentsOpenType>(value); } } = "";
    public ContentsOpenType EContentsOpenType { get; private set; }

    public int SceneId { get; set; }

    public string Difficulty { get; set { field = value; EDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EDifficulty { get; private set; }

    public string ResourceAtlas { get; set; } = "";
    public string ResourceImage { get; set; } = "";

    /// <summary>Tutorial that also opens the content; 0 for none.</summary>
    public int TutorialId { get; set; }
}
