namespace Karvex.Tools.Content.Spawns;

/// <summary>One enemy of a wave.</summary>
internal sealed record Enemy(int CharacterId, Cell Cell, int Level)
{
    public int BattleGrade { get; init; } = 1;
    public bool DropsItem { get; init; }
    public bool IsLarge { get; init; }
}

/// <summary>The enemies of one battle, and the attributes by which the battle finds them, such as round 3.</summary>
internal sealed record Wave((string Name, object Value)[] Marks, IReadOnlyList<Enemy> Enemies);
