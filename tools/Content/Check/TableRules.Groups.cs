namespace Karvex.Tools.Content.Check;

/// <summary>Rules that compare the rows of a table with each other.</summary>
internal partial class TableRules
{
    /// <summary>Checks that no two rows have the same values in these columns.</summary>
    /// <param name="columns">The names of the columns, separated by "/".</param>
    public TableRules Key(string columns) => Rule((row, checker) =>
    {
        var key = string.Join('/', columns.Split('/').Select(column => row[column]));
        if (row.Table.Find(columns, key)[0] is var first && first != row)
            checker.Report.Error(row, columns.Split('/')[0], $"another {columns} than {key} of line {first.Line}");
    });

    /// <summary>Checks that the column contains consecutive numbers within each group of rows.</summary>
    /// <param name="to">The number that each group must reach, or 0 if any number may be the last.</param>
    public TableRules Steps(string column, string? groupedBy = null, int from = 1, int to = 0) => Whole((table, checker) =>
    {
        foreach (var group in Groups(table, groupedBy))
        {
            var expected = from;
            foreach (var row in group)
            {
                if (row.Int(column) != expected) checker.Report.Error(row, column, $"{expected}: no gap after {expected - 1}");
                expected = row.Int(column) + 1;
            }
            if (to > 0 && expected <= to) checker.Report.Error(group.Last(), column, $"more rows up to {to}");
        }
    });

    /// <summary>Checks that there is a row for each enum member except None.</summary>
    /// <param name="keyStart">The part of the key before the enum member.</param>
    public TableRules Every<TEnum>(string columns, string keyStart = "") where TEnum : struct, Enum => Whole((table, checker) =>
    {
        foreach (var member in Enum.GetNames<TEnum>())
            if (member != "None") Expect(table, columns, keyStart + member, checker);
    });

    /// <summary>Checks that there is a row with the given key, because the game looks it up.</summary>
    public TableRules Expect(string columns, string key) => Whole((table, checker) => Expect(table, columns, key, checker));

    /// <summary>Checks that the numbers of each group of rows add up to the total.</summary>
    public TableRules Sum(string column, int total, string? groupedBy = null) => Whole((table, checker) =>
    {
        foreach (var group in Groups(table, groupedBy))
            if (group.Sum(row => row.Int(column)) is var sum && sum != total)
                checker.Report.Error(group.First(), column, $"{total} as the sum of {group.Count()} rows {groupedBy} {group.Key}, not {sum}");
    });

    public TableRules Rising(string column, string? groupedBy = null) => Whole((table, checker) =>
    {
        foreach (var group in Groups(table, groupedBy))
            foreach (var (before, row) in group.Zip(group.Skip(1)))
                if (row.Number(column) <= before.Number(column))
                    checker.Report.Error(row, column, $"more than {before[column]} of line {before.Line}");
    });

    public static void Expect(TableFile table, string columns, string key, Checker checker)
    {
        if (!checker.Use(table.Name, columns, key)) checker.Report.Error(table.Path, 1, $"{columns}: no row with {key}, expected one");
    }

    private static IEnumerable<IGrouping<string, Row>> Groups(TableFile table, string? columns) =>
        table.Rows.GroupBy(row => columns == null ? "" : string.Join('/', columns.Split('/').Select(column => row[column])));
}
