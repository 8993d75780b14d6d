using Engine;

namespace Karvex.Misc;

/// <summary>Reads tables. The first line contains the names of properties, and every other line is one record.</summary>
/// <remarks>Cells can't be quoted. If the separator is a comma, a comma within a cell is written as "\," or "###".</remarks>
public static class CSVParser
{
    private const string CommaMark = "###";

    /// <summary>Returns the cells as [column, row]. The array has an extra empty column and row at the end.</summary>
    public static string?[,] SplitCsvGrid(string csvText, string separator)
    {
        var lines = SplitLines(csvText, separator);
        var width = lines.Count == 0 ? 0 : lines.Max(line => line.Cells.Length);
        var grid = new string?[width + 1, lines.Count + 1];
        for (var row = 0; row < lines.Count; row++)
            for (var column = 0; column < lines[row].Cells.Length; column++)
                grid[column, row] = lines[row].Cells[column];
        return grid;
    }

    public static string?[,] Parse(TextAsset asset, string separator) => SplitCsvGrid(asset.Text, separator);

    /// <summary>Reads the records of a table and logs invalid cells.</summary>
    public static List<T> Read<T>(TextAsset asset, string separator) where T : class =>
        Read<T>(asset.Name, asset.Text, separator, static error => Log.Error(error.ToLogEntry()));

    /// <summary>Reads one record from each line after the first. Reports and skips invalid cells, but keeps their records.</summary>
    public static List<T> Read<T>(string table, string csvText, string separator, Action<CellError> report)
        where T : class
    {
        var lines = SplitLines(csvText, separator);
        if (lines.Count < 2) return [];
        var columns = Array.ConvertAll(lines[0].Cells, RowColumns<T>.Find);
        var records = new List<T>(lines.Count - 1);
        foreach (var line in lines.Skip(1))
        {
            var record = RowColumns<T>.Create();
            for (var i = 0; i < columns.Length; i++)
            {
                var cell = i < line.Cells.Length ? line.Cells[i] : null;
                try
                {
                    columns[i]?.Invoke(record, cell);
                }
                catch (Exception failure)
                {
                    report(new CellError(table, line.Number, lines[0].Cells[i], cell, failure));
                }
            }
            records.Add(record);
        }
        return records;
    }

    private static List<Line> SplitLines(string csvText, string separator)
    {
        var lines = new List<Line>();
        var number = 0;
        foreach (var raw in csvText.Split('\n'))
        {
            number++;
            if (raw.Length == 0) continue;
            var cells = raw.Trim('\r').Replace("\\,", CommaMark).Split(separator);
            for (var i = 0; i < cells.Length; i++)
                cells[i] = cells[i].Replace("\"\"", "\"").Replace(CommaMark, ",");
            lines.Add(new Line(number, cells));
        }
        return lines;
    }

    /// <param name="Number">The line number in the text, counted from 1 and including empty lines.</param>
    private readonly record struct Line(int Number, string[] Cells);
}
