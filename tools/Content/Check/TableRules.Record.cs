using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>The rules of a table whose rows the game reads as <typeparamref name="TRecord"/>.</summary>
internal sealed class TableRules<TRecord>(string name, char separator = '|') : TableRules(name, separator) where TRecord : class
{
    public override void ReadWithGame(TableFile table, Report report)
    {
        foreach (var column in table.Columns.Where(column => typeof(TRecord).GetProperty(column) == null))
            report.Error(table.Path, 1, $"\"{column}\", expected a property of {typeof(TRecord).Name}. Columns are separated by \"{Separator}\"");
        foreach (var row in table.Rows.Where(row => row.CellCount != table.Columns.Length))
            report.Error(table.Path, row.Line, $"{row.CellCount} cells, expected {table.Columns.Length}, separated by \"{Separator}\"");
        foreach (var column in table.Columns.Where(column => IsCount(column) && !IsSigned(column)))
            foreach (var row in table.Rows.Where(row => row.Int(column) < 0)) report.Error(row, column, "0 or more");
        CSVParser.Read<TRecord>(table.Name, table.Text, Separator.ToString(), error =>
            report.Error(table.Path, error.Line, $"{error.Column}: \"{error.Value}\", {Explain(error)}"));
    }

    private static string Explain(CellError error) => error.Failure.GetBaseException() switch
    {
        FormatException when IsCount(error.Column) => "expected a whole number such as 1000",
        FormatException => "expected a number such as 0.5",
        var failure => failure.Message,
    };

    /// <summary>
    /// Whether the column contains whole numbers other than positions on a map. They can only be negative in <see cref="TableRules.Signed"/> columns.
    /// </summary>
    private static bool IsCount(string column) =>
        typeof(TRecord).GetProperty(column)?.PropertyType == typeof(int) && !column.StartsWith("Position", StringComparison.Ordinal);
}
