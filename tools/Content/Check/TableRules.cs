using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>The rules of one table, written as a list beside each other. They are asked row by row.</summary>
internal class TableRules(string name, char separator = '|')
{
    private readonly List<Action<Row, Checker>> rules = [];
    private readonly List<Action<TableFile, Checker>> wholes = [];

    public string Name => name;
    public char Separator => separator;

    /// <summary>Rows of this table are named by others; one that nobody names gets a warning.</summary>
    public bool IsReferred { get; private set; }

    public virtual void ReadWithGame(TableFile table, Report report) { }

    public void Apply(TableFile table, Checker checker)
    {
        foreach (var whole in wholes) whole(table, checker);
        foreach (var row in table.Rows)
            foreach (var rule in rules) rule(row, checker);
    }

    public TableRules Rule(Action<Row, Checker> rule)
    {
        rules.Add(rule);
        return this;
    }

    public TableRules Whole(Action<TableFile, Checker> rule)
    {
        wholes.Add(rule);
        return this;
    }

    public TableRules Referred()
    {
        IsReferred = true;
        return this;
    }

    /// <summary>No two rows have the same cells in these columns, joined by "/".</summary>
    public TableRules Key(string columns) => Rule((row, checker) =>
    {
        var key = string.Join('/', columns.Split('/').Select(column => row[column]));
        if (row.Table.Find(columns, key)[0] is var first && first != row)
            checker.Report.Error(row, columns.Split('/')[0], $"another {columns} than {key} of line {first.Line}");
    });

    /// <summary>The column counts from a first number to the last one, without a gap, within each group of rows.</summary>
    /// <param name="to">0 where any number may be the last.</param>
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

    /// <summary>There is a row for each member but None; they stand in the column behind the given beginning of the key.</summary>
    public TableRules Every<TEnum>(string columns, string keyStart = "") where TEnum : struct, Enum => Whole((table, checker) =>
    {
        foreach (var member in Enum.GetNames<TEnum>())
            if (member != "None") Expect(table, columns, keyStart + member, checker);
    });

    /// <summary>The game asks for this row by its key.</summary>
    public TableRules Expect(string columns, string key) => Whole((table, checker) => Expect(table, columns, key, checker));

    /// <summary>The numbers of each group of rows add up.</summary>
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
                if (row.Number(column) <= before.Number(column)) checker.Report.Error(row, column, $"more than {before[column]} of line {before.Line}");
    });

    public TableRules Positive(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row.Number(column) <= 0) checker.Report.Error(row, column, "a number above 0");
    });

    public TableRules Filled(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length == 0) checker.Report.Error(row, column, "a value");
    });

    /// <summary>Keys of texts; an empty cell names none.</summary>
    public TableRules Texts(params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length > 0 && !checker.HasText(row[column])) checker.Report.Error(row, column, "the key of a text");
    });

    /// <summary>A text column that the game reads as a member when it needs it.</summary>
    public TableRules Names<TEnum>(string column) where TEnum : struct, Enum => Rule((row, checker) =>
    {
        if (!Enum.TryParse<TEnum>(row[column], out _)) checker.Report.Error(row, column, $"one of {string.Join(", ", Enum.GetNames<TEnum>())}");
    });

    /// <summary>Ids of rows in another table, alone or in a list; 0 names none.</summary>
    public TableRules Rows(string table, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        foreach (var id in row.List(column))
            if (id != "0" && !checker.Use(table, "Id", id)) checker.Report.Error(row, column, $"the id of a row in {table}");
    });

    /// <summary>Like <see cref="Rows"/>, and one must be named.</summary>
    /// <param name="only">What else the row must have, such as "ItemType/EventItem".</param>
    public TableRules Row(string table, string column, string keyColumn = "Id", string? only = null) => Rule((row, checker) =>
    {
        var (columns, key) = only == null ? (keyColumn, row[column]) : ($"{keyColumn}/{only.Split('/')[0]}", $"{row[column]}/{only.Split('/')[1]}");
        if (!checker.Use(table, columns, key)) checker.Report.Error(row, column, $"the {keyColumn} of a row in {table}{(only == null ? "" : $" with {only.Replace('/', ' ')}")}");
    });

    /// <summary>Lists that belong together, element by element; the later ones may be left out.</summary>
    public TableRules SameLength(string column, params string[] others) => Each(others, (row, other, checker) =>
    {
        if (row[other].Length > 0 && row.List(other).Length != row.List(column).Length) checker.Report.Error(row, other, $"{row.List(column).Length} values, one for each of {column}");
    });

    /// <summary>Three lists that describe changes of stats, element by element.</summary>
    public TableRules Stats(string types = "StatusTypes", string values = "StatusValues", string changes = "ChangeStatusType") => Rule((row, checker) =>
    {
        var count = row.List(types).Length;
        if (row.List(values).Length != count) checker.Report.Error(row, values, $"{count} values, one for each of {types}");
        if (row.List(changes).Length != count) checker.Report.Error(row, changes, $"{count} kinds, one for each of {types}");
        foreach (var value in row.List(values))
            if (!double.TryParse(value, System.Globalization.CultureInfo.InvariantCulture, out _)) checker.Report.Error(row, values, "numbers only");
    });

    /// <summary>A reward in three columns, or several rewards in three lists.</summary>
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
                if (types[i] != nameof(RewardType.None) && (!int.TryParse(counts[i], out var amount) || amount < 1)) checker.Report.Error(row, count, "an amount above 0");
            }
    });

    /// <summary>Names of sprites in one atlas. "@Column" takes the atlas from the row.</summary>
    public TableRules Sprites(string atlas, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        var name = atlas[0] == '@' ? row[atlas[1..]] : atlas;
        if (row[column].Length > 0 && !checker.Assets.HasSprite(name, row[column])) checker.Report.Error(row, column, $"a sprite of the atlas {name}");
    });

    public TableRules Assets(string folder, string ending, params string[] columns) => Each(columns, (row, column, checker) =>
    {
        if (row[column].Length > 0 && !checker.Assets.Has(folder, row[column] + ending)) checker.Report.Error(row, column, $"a file below {folder}");
    });

    public static void Expect(TableFile table, string columns, string key, Checker checker)
    {
        if (!checker.Use(table.Name, columns, key)) checker.Report.Error(table.Path, 1, $"{columns}: no row with {key}, expected one");
    }

    private static IEnumerable<IGrouping<string, Row>> Groups(TableFile table, string? columns) =>
        table.Rows.GroupBy(row => columns == null ? "" : string.Join('/', columns.Split('/').Select(column => row[column])));

    private TableRules Each(string[] columns, Action<Row, string, Checker> rule) => Rule((row, checker) =>
    {
        foreach (var column in columns) rule(row, column, checker);
    });
}

/// <summary>The rules of a table, with the record that the game makes of its rows.</summary>
internal sealed class TableRules<TRecord>(string name, char separator = '|') : TableRules(name, separator) where TRecord : class
{
    public override void ReadWithGame(TableFile table, Report report)
    {
        foreach (var column in table.Columns.Where(column => typeof(TRecord).GetProperty(column) == null))
            report.Error(table.Path, 1, $"{column}: no column of {typeof(TRecord).Name}, expected one of its properties");
        foreach (var row in table.Rows.Where(row => row.CellCount != table.Columns.Length))
            report.Error(table.Path, row.Line, $"{row.CellCount} cells, expected {table.Columns.Length}");
        foreach (var column in table.Columns.Where(IsCount))
            foreach (var row in table.Rows.Where(row => row.Int(column) < 0)) report.Error(row, column, "0 or more");
        CSVParser.Read<TRecord>(table.Name, table.Text, Separator.ToString(), error =>
            report.Error(table.Path, error.Line, $"{error.Column}: \"{error.Value}\", {error.Failure.GetBaseException().Message}"));
    }

    /// <summary>Whole numbers are ids, amounts, levels and switches; only places on a map lie left of or below its middle.</summary>
    private static bool IsCount(string column) => typeof(TRecord).GetProperty(column)?.PropertyType == typeof(int) && !column.StartsWith("Position", StringComparison.Ordinal);
}
