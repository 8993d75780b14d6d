using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Karvex.Tools.Content.Tables;

/// <summary>Reads and writes the game's tables as text.</summary>
internal static class Sheet
{
    public const string Folder = "content/Assets/DesignData/CSV";

    /// <summary>Returns the rows of a table. Each row maps column names to cells.</summary>
    public static List<Dictionary<string, string>> Read(string table)
    {
        var lines = File.ReadAllText(PathOf(table)).TrimEnd('\n').Split('\n');
        var columns = lines[0].Split('|');
        return [.. lines.Skip(1).Select(line => columns.Zip(line.Split('|')).ToDictionary(cell => cell.First, cell => cell.Second))];
    }

    /// <summary>Converts objects of the same type to a table. Their properties become the columns, and lists are joined by "@".</summary>
    public static string ToText(IEnumerable<object> rows)
    {
        PropertyInfo[]? columns = null;
        var text = new System.Text.StringBuilder();
        foreach (var row in rows)
        {
            if (columns == null)
            {
                columns = row.GetType().GetProperties();
                text.AppendJoin('|', columns.Select(column => column.Name)).Append('\n');
            }
            text.AppendJoin('|', columns.Select(column => ToCell(column.GetValue(row)))).Append('\n');
        }
        return text.ToString();
    }

    public static string PathOf(string table) => Path.Combine(Folder, table + ".csv");

    private static string ToCell(object? value) => value switch
    {
        null => "",
        string text => text,
        IEnumerable list => string.Join('@', list.Cast<object>().Select(ToCell)),
        bool flag => flag ? "1" : "0",
        double number => ((float)number).ToString("0.####", CultureInfo.InvariantCulture),
        IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString()!,
    };
}
