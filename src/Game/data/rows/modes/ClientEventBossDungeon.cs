namespace Karvex.Data.Client;

/// <summary>The data of an event dungeon at a certain difficulty. Each difficulty has its own table row.</summary>
public sealed class ClientEventBossDungeon : RewardListRow
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int SceneId { get; set; }
    public int Difficulty { get; set; }
}
