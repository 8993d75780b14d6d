using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Check;

/// <summary>A table as it is written in its file: the cells of each row by column name, with the line number.</summary>
internal sealed class TableFile
{
    private readonly Dictionary<string, Dictionary<string, List<Row>>> indexes = [];

    public TableFile(string name, char separator, string text)
    {
        Name = name;
        Path = Sheet.PathOf(name);
        Text = text.Replace("\r\n", "\n"); // Some programs on Windows save "\r\n", which the game reads as well.
        var lines = Text.Split('\n');
        Columns = lines[0].Split(separator);
        Rows = [.. lines.Select((line, index) => (line, index)).Skip(1).Where(entry => entry.line.Length > 0)
            .Select(entry => new Row(this, entry.index + 1, entry.line.Split(separator)))];
    }

    public string Name { get; }
    public string Path { get; }
    public string Text { get; }
    public string[] Columns { get; }
    public IReadOnlyList<Row> Rows { get; }

    /// <summary>Returns the rows whose cells in these columns, joined by "/", are equal to the key.</summary>
    public IReadOnlyList<Row> Find(string columns, string key)
    {
        if (!indexes.TryGetValue(columns, out var index))
        {
            var names = columns.Split('/');
            index = Rows.GroupBy(row => string.Join('/', names.Select(name => row[name]))).ToDictionary(group => group.Key, group => group.ToList());
            indexes.Add(columns, index);
        }
        return index.GetValueOrDefault(key) ?? [];
    }
}

internal sealed class Row(TableFile table, int line, string[] cells)
{
    public TableFile Table => table;

    public int Line => line;

    public int CellCount => cells.Length;

    public bool IsUsed { get; set; }

    public string this[string column]
    {
        get
        {
            var place = Array.IndexOf(table.Columns, column);
            return place >= 0 && place < cells.Length ? cells[place] : "";
        }
    }

    /// <summary>Returns the elements of a list cell, or none if the cell is empty.</summary>
    public string[] List(string column) => this[column] is { Length: > 0 } cell ? cell.Split('@') : [];

    public int Int(string column) => int.TryParse(this[column], out var number) ? number : 0;

    public double Number(string column) =>
        double.TryParse(this[column], System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : 0;
}
