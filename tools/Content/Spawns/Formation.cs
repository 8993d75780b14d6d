namespace Karvex.Tools.Content.Spawns;

/// <summary>A cell of the board: x from 0 (left) to 13, z from 0 (bottom) to 6.</summary>
internal readonly record struct Cell(int X, int Z);

/// <summary>The cells on which enemies start, drawn as a map of their half of the board. Leave gaps through which units can walk.</summary>
/// <remarks>Melee enemies start on the digits, in ascending order, ranged enemies on the letters, and a boss on the star.</remarks>
internal sealed class Formation
{
    private const int FirstColumn = 7;
    private readonly SortedDictionary<char, Cell> places = [];

    private Formation(string drawing)
    {
        var rows = drawing.Split('\n');
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < rows[row].Length; column += 2)
                if (rows[row][column] != '.') places.Add(rows[row][column], new(FirstColumn + column / 2, rows.Length - 1 - row));
    }

    public static Formation Wedge { get; } = new("""
        . . . 6 . . .
        . . 4 . . d .
        . 2 . . b . .
        1 . . * . a .
        . 3 . . c . .
        . . 5 . . e .
        . . . 7 . . .
        """);

    public static Formation Wall { get; } = new("""
        . . 6 . . e .
        . 4 . . . . .
        . . 2 . b . .
        . 1 . * . a .
        . . 3 . c . .
        . 5 . . . . .
        . . 7 . . d .
        """);

    public static Formation Pincer { get; } = new("""
        1 . 3 . . c .
        . 5 . . . . .
        . . . . a . .
        . . 7 . * . e
        . . . . b . .
        . 6 . . . . .
        2 . 4 . . d .
        """);

    public static Formation Crowd { get; } = new("""
        . . . 6 . . c
        . 2 . . 8 . .
        . . . 4 . . a
        . 1 . . * . .
        . . . 5 . . b
        . 3 . . 7 . .
        . . . 9 . . d
        """);

    public static Formation Court { get; } = new("""
        . . 6 . . c .
        . 4 . . . . .
        . . 1 . . a .
        . 3 . . * . .
        . . 2 . . b .
        . 5 . . . . .
        . . 7 . . d .
        """);

    /// <summary>The cell on which a boss starts.</summary>
    public Cell Throne => places['*'];

    /// <summary>Returns a different cell for each enemy. If no melee cell is left for a melee enemy, uses a ranged cell, and vice versa.</summary>
    public IEnumerable<Cell> Place(IEnumerable<bool> areShooters)
    {
        var free = places.Where(place => place.Key != '*').ToList();
        foreach (var isShooter in areShooters)
        {
            var index = Math.Max(0, free.FindIndex(place => char.IsLetter(place.Key) == isShooter));
            yield return free[index].Value;
            free.RemoveAt(index);
        }
    }
}
