namespace Karvex.Data.Client;

/// <summary>An event dungeon at one difficulty.</summary>
public sealed class ClientEventBossDungeon : RewardListRow
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int SceneId { get; set; }
    public int Difficulty { get; set; }
}
