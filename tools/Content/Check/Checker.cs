using System.Globalization;
using System.Text.RegularExpressions;

namespace Karvex.Tools.Content.Check;

/// <summary>One run of the content check: the tables, the content that they refer to, and the report.</summary>
internal sealed class Checker
{
    /// <summary>The names in the game's code and templates. Read only once, because this is slow and the tests run many checks.</summary>
    private static readonly Sources AllSources = new();

    private readonly Dictionary<string, TableFile> tables;

    public Checker(IEnumerable<TableRules> rules, Func<string, string> textOf)
    {
        tables = rules.ToDictionary(rule => rule.Name, rule => new TableFile(rule.Name, rule.Separator, textOf(rule.Name)));
        Skeletons = new Skeletons(Assets);
        Spawns = new SpawnLayouts(textOf);
    }

    public Report Report { get; } = new();

    public AssetFiles Assets { get; } = new();

    public Sources Sources => AllSources;

    public Skeletons Skeletons { get; }

    public SpawnLayouts Spawns { get; }

    public TableFile this[string table] => tables[table];

    /// <summary>Finds the rows with this key and marks them as used. Returns false if there are none.</summary>
    public bool Use(string table, string columns, string key)
    {
        var found = tables[table].Find(columns, key);
        foreach (var row in found) row.IsUsed = true;
        return found.Count > 0;
    }

    public bool HasText(string key) => Use("TextData", "Key", key);

    /// <summary>Checks that a text contains one of the numbers, for texts that have no placeholder for them.</summary>
    /// <remarks>The text must contain it in digits, because the numbers in other languages are only compared with the digits in English.</remarks>
    public void ExpectInText(Row row, string column, string key, params double[] numbers)
    {
        var forms = numbers.Select(number => number.ToString("0.##", CultureInfo.InvariantCulture)).ToList();
        if (tables["TextData"].Find("Key", key).Any(text => !forms.Exists(form => Regex.IsMatch(text["EN"], $@"\b{Regex.Escape(form)}\b"))))
            Report.Error(row, column, $"the number in the text {key}, which doesn't contain {string.Join(" or ", forms)} in digits");
    }
}
