namespace Karvex.Battle;

/// <summary>A place on the board's grid; x runs with the columns, z with the rows.</summary>
public readonly record struct GridPos(int X, int Z)
{
    public static readonly GridPos None = new(-1, -1);
}
