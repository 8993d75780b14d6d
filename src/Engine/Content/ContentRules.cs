namespace Engine;

/// <summary>
/// The rules in the file "keys.txt" of a content folder, one per line: "label NAME START" gives a label to all keys that begin with START.
/// If several rules match, the one with the longest START is used. "bare FOLDER" makes the files in a folder available under their name
/// without the folder. "resource PATH KEY" names an asset that ships with the program because it is needed before any download.
/// </summary>
public sealed class ContentRules
{
    public const string FileName = "keys.txt";

    private readonly List<(string Start, string Label)> labels = [];
    private readonly List<string> bareFolders = [];
    private readonly Dictionary<string, string> resources = [];

    public IEnumerable<string> Labels => labels.Select(rule => rule.Label).Distinct();

    public string? LabelOf(string key)
    {
        foreach (var (start, label) in labels)
            if (key.StartsWith(start, StringComparison.Ordinal)) return label;
        return null;
    }

    public bool IsFoundByName(string key) => bareFolders.Contains(key[..(key.LastIndexOf('/') + 1)]);

    public string? KeyOfResource(string path) => resources.GetValueOrDefault(path);

    internal void Read(string path)
    {
        var number = 0;
        foreach (var line in File.ReadLines(path))
        {
            number++;
            switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                case []: break;
                case [['#', ..], ..]: break;
                case ["label", var label, var start]: labels.Add((start, label)); break;
                case ["bare", var folder]: bareFolders.Add(folder); break;
                case ["resource", var resource, var key]: resources[resource] = key; break;
                default: throw new InvalidDataException($"{path}:{number}: '{line}' is no rule; expected label, bare or resource.");
            }
        }

        labels.Sort((a, b) => b.Start.Length.CompareTo(a.Start.Length));
    }
}
