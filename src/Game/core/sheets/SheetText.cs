using System.Text;

namespace Karvex.Misc;

/// <summary>Converts an exported sheet to the format of the game's tables, which doesn't support quoted cells.</summary>
public static class SheetText
{
    private const string Comma = "###";
    private const string LineBreak = "\\n";

    /// <summary>Converts comma-separated text to the format of the game's tables. Rows must end in CR LF.</summary>
    /// <returns>Null if the text ends within a quoted cell.</returns>
    /// <remarks>In quoted cells, commas become "###" and line breaks become "\n". The quotes are kept.</remarks>
    public static string? ToTable(string sheet)
    {
        var table = new StringBuilder(sheet.Length);
        for (var at = 0; at < sheet.Length;)
        {
            if (sheet[at] == '"' && IsCellStart(sheet, at))
            {
                at = AppendQuoted(sheet, at, table);
                if (at < 0) return null;
                continue;
            }

            // A line feed without a carriage return is part of the cell, because rows end in CR LF.
            if (sheet[at] == '\n' && (at == 0 || sheet[at - 1] != '\r')) table.Append(LineBreak);
            else table.Append(sheet[at]);
            at++;
        }

        return table.ToString();
    }

    private static bool IsCellStart(string sheet, int at) =>
        at == 0 || sheet[at - 1] == ',' || (sheet[at - 1] == '\n' && at > 1 && sheet[at - 2] == '\r');

    /// <summary>Appends a quoted cell. Returns the index after it, or -1 if the cell isn't closed.</summary>
    private static int AppendQuoted(string sheet, int start, StringBuilder table)
    {
        var cell = new StringBuilder("\"");
        for (var at = start + 1; at < sheet.Length; at++)
        {
            switch (sheet[at])
            {
                case '"' when at + 1 < sheet.Length && sheet[at + 1] == '"':
                    cell.Append("\"\"");
                    at++;
                    break;
                case '"':
                    // Skip empty quoted cells, because their two quotes would be read as one literal quote.
                    if (cell.Length > 1) table.Append(cell).Append('"');
                    return at + 1;
                case ',': cell.Append(Comma); break;
                case '\r' when at + 1 < sheet.Length && sheet[at + 1] == '\n': break;
                case '\n': cell.Append(LineBreak); break;
                default: cell.Append(sheet[at]); break;
            }
        }

        return -1;
    }
}
