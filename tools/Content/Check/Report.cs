/*
 * Collects findings in two sets while the checks run, and sorts them only when they are read or
 * printed. Only errors decide HasErrors, which callers use to stop early and to choose the exit
 * code.
 */
namespace Karvex.Tools.Content.Check;

/// <summary>The errors and warnings of a content check. An error contains the file, the line, the wrong value and the expected value.</summary>
internal sealed class Report
{
    private readonly HashSet<Finding> errors = [];
    private readonly HashSet<Finding> warnings = [];

    /// <summary>
    /// Equality by value lets the sets drop a repeated finding, so the same fault found twice
    /// counts once.
    /// </summary>
    private readonly record struct Finding(string File, int Line, string Text)
    {
        public override string ToString() => $"{File}:{Line} {Text}";
    }

    public IEnumerable<string> Errors => Sort(errors).Select(error => error.ToString());

    public IEnumerable<string> Warnings => Sort(warnings).Select(warning => warning.ToString());

    public bool HasErrors => errors.Count > 0;

    public void Error(Row row, string column, string expected) =>
        Error(row.Table.Path, row.Line, $"{column}: \"{row[column]}\", expected {expected}");

    public void Error(string file, int line, string text)
    {
        // The lock lets several threads report errors at once; Warn takes none.
        lock (errors) errors.Add(new(file, line, text));
    }

    public void Warn(string file, int line, string text) => warnings.Add(new(file, line, text));

    public void Print(bool withWarnings)
    {
        foreach (var error in Errors) Console.WriteLine(error);
        if (withWarnings)
            foreach (var warning in Warnings) Console.WriteLine($"warning: {warning}");
        Console.WriteLine($"{errors.Count} errors, {warnings.Count} warnings{(withWarnings || warnings.Count == 0 ? "" : " (show them with: content check warnings)")}");
    }

    /// <summary>
    /// Ordinal order makes the output independent of culture and of the order of checks. Lines
    /// compare as numbers, so 9 precedes 10.
    /// </summary>
    private static IEnumerable<Finding> Sort(IEnumerable<Finding> findings) =>
        findings.OrderBy(found => found.File, StringComparer.Ordinal).ThenBy(found => found.Line).ThenBy(found => found.Text, StringComparer.Ordinal);
}
