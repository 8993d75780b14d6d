namespace Karvex.Battle;

/// <summary>A place on the board's grid; x runs with the columns, z with the rows.</summary>
public readonly record struct GridPos(int X, int Z)
{
    public static readonly GridPos None = new(-1, -1);

    /// <summary>One of the eight around the other.</summary>
    public bool IsBeside(GridPos other) => this != other && Math.Abs(X - other.X) <= 1 && Math.Abs(Z - other.Z) <= 1;
}
