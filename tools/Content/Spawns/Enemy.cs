namespace Karvex.Tools.Content.Spawns;

/// <summary>One enemy of a wave.</summary>
internal sealed record Enemy(int CharacterId, Cell Cell, int Level)
{
    public int BattleGrade { get; init; } = 1;
    public bool DropsItem { get; init; }
    public bool IsLarge { get; init; }
}

/// <summary>The enemies of one wave, and the attributes that determine when the wave appears, such as the round number.</summary>
internal sealed record Wave((string Name, object Value)[] Marks, IReadOnlyList<Enemy> Enemies);
