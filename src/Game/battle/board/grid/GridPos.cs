namespace Karvex.Battle;

/// <summary>The position of a cell on the board. X is the column and Z the row.</summary>
public readonly record struct GridPos(int X, int Z)
{
    public static readonly GridPos None = new(-1, -1);

    /// <summary>Whether the other cell is one of the eight neighbours.</summary>
    public bool IsBeside(GridPos other) => this != other && Math.Abs(X - other.X) <= 1 && Math.Abs(Z - other.Z) <= 1;
}
