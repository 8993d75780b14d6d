namespace Karvex.Misc;

/// <summary>A table cell that could not be stored in its record.</summary>
/// <param name="Line">The line number in the file, counted from 1.</param>
/// <param name="Value">The cell's text, or null if the line ends before the column.</param>
public readonly record struct CellError(string Table, int Line, string Column, string? Value, Exception Failure)
{
    public string ToLogEntry()
    {
        var entry = $"\r\n[Data] {Table}\r\n[FieldName] {Column}\r\n[Value] {Value}";
        return Failure is FormatException or InvalidCastException or ArgumentException
            ? $"{entry}\r\n{Failure.Message}"
            : entry;
    }
}
