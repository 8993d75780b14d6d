using System.Globalization;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>Rules for the cells of each row, and for the content that the cells refer to.</summary>
internal partial class TableRules
{
    public TableRules Positive(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row.Number(column) <= 0) checker.Report.Error(row, column, "a number above 0");
    });

    /// <summary>Checks that the table has no negative numbers.</summary>
    /// <param name="places">Columns that may be negative, because they contain offsets.</param>
    public TableRules NeverNegative(params string[] places) => Rule((row, checker) =>
    {
        foreach (var column in row.Table.Columns.Where(column => row.Number(column) < 0 && !places.Contains(column)))
            checker.Report.Error(row, column, "0 or more");
    });

    public TableRules Filled(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length == 0) checker.Report.Error(row, column, "a value");
    });

    /// <summary>Checks that the cells contain valid text keys. Empty cells are allowed.</summary>
    public TableRules Texts(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length > 0 && !checker.HasText(row[column])) checker.Report.Error(row, column, "the key of a text");
    });

    /// <summary>Checks that a text column contains the names of enum members, because the game doesn't check this when it loads the table.</summary>
    public TableRules Names<TEnum>(string column) where TEnum : struct, Enum => Rule((row, checker) =>
    {
        if (!Enum.TryParse<TEnum>(row[column], out _)) checker.Report.Error(row, column, $"one of {string.Join(", ", Enum.GetNames<TEnum>())}");
    });

    /// <summary>Checks that each cell contains the ids of rows in another table. The id 0 stands for no row.</summary>
    public TableRules Rows(string table, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        foreach (var id in row.List(column))
            if (id != "0" && !checker.Use(table, "Id", id)) checker.Report.Error(row, column, $"the id of a row in {table}");
    });

    /// <summary>Checks that each cell contains the key of a row in another table. Unlike with <see cref="Rows"/>, 0 isn't allowed.</summary>
    /// <param name="only">A column and value that the other row must have, such as "ItemType/EventItem".</param>
    public TableRules Row(string table, string column, string keyColumn = "Id", string? only = null) => Rule((row, checker) =>
    {
        var (columns, key) = only == null ? (keyColumn, row[column]) : ($"{keyColumn}/{only.Split('/')[0]}", $"{row[column]}/{only.Split('/')[1]}");
        if (!checker.Use(table, columns, key))
            checker.Report.Error(row, column, $"the {keyColumn} of a row in {table}{(only == null ? "" : $" with {only.Replace('/', ' ')}")}");
    });

    /// <summary>Checks that lists that belong together have the same length. The lists in <paramref name="others"/> may be empty.</summary>
    public TableRules SameLength(string column, params string[] others) => Each(others, (row, other, checker) =>
    {
        if (row[other].Length > 0 && row.List(other).Length != row.List(column).Length)
            checker.Report.Error(row, other, $"{row.List(column).Length} values, one for each of {column}");
    });

    /// <summary>Checks three lists that together describe stat changes: they must have the same length, and the values must be numbers.</summary>
    public TableRules Stats(string types = "StatusTypes", string values = "StatusValues", string changes = "ChangeStatusType") =>
        Rule((row, checker) =>
    {
        var count = row.List(types).Length;
        if (row.List(values).Length != count) checker.Report.Error(row, values, $"{count} values, one for each of {types}");
        if (row.List(changes).Length != count) checker.Report.Error(row, changes, $"{count} kinds, one for each of {types}");
        foreach (var value in row.List(values))
            if (!double.TryParse(value, CultureInfo.InvariantCulture, out _)) checker.Report.Error(row, values, "numbers only");
    });

    /// <summary>Checks the type, id and count of a reward. The three columns can also contain lists, for several rewards.</summary>
    public TableRules Reward(string type = "RewardType", string id = "RewardId", string count = "RewardCount") => Rule((row, checker) =>
    {
        var types = row.List(type);
        var ids = row.List(id);
        var counts = row.List(count);
        if (ids.Length != types.Length) checker.Report.Error(row, id, $"{types.Length} ids, one for each of {type}");
        else if (counts.Length != types.Length) checker.Report.Error(row, count, $"{types.Length} amounts, one for each of {type}");
        else
            for (var i = 0; i < types.Length; i++)
            {
                if (RewardRules.Explain(types[i], ids[i], row, checker) is { } expected) checker.Report.Error(row, id, expected);
                if (types[i] != nameof(RewardType.None) && (!int.TryParse(counts[i], out var amount) || amount < 1))
                    checker.Report.Error(row, count, "an amount above 0");
            }
    });

    /// <summary>Checks a start and an end date. Other forms of dates aren't allowed, because 02/01 could be in January or in February.</summary>
    public TableRules Period(string start = "StartDate", string end = "EndDate") => Rule((row, checker) =>
    {
        foreach (var column in new[] { start, end })
            if (!DateTime.TryParseExact(row[column], "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out _))
                checker.Report.Error(row, column, "a date such as 2027-01-31 10:00:00");
        if (string.CompareOrdinal(row[start], row[end]) >= 0) checker.Report.Error(row, end, $"a date after {row[start]}");
    });

    /// <summary>Checks that an atlas contains the sprites that are named in these columns.</summary>
    /// <param name="atlas">The name of the atlas, or "@" followed by the name of the column that contains it.</param>
    public TableRules Sprites(string atlas, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        var name = atlas[0] == '@' ? row[atlas[1..]] : atlas;
        if (row[column].Length > 0 && !checker.Assets.HasSprite(name, row[column]))
            checker.Report.Error(row, column, $"a sprite of the atlas {name}");
    });

    public TableRules Assets(string folder, string ending, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length > 0 && !checker.Assets.Has(folder, row[column] + ending)) checker.Report.Error(row, column, $"a file below {folder}");
    });

    private TableRules Each(string[] columns, Action<Row, string, Checker> rule) => Rule((row, checker) =>
    {
        foreach (var column in columns) rule(row, column, checker);
    });
}
