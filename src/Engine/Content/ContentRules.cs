namespace Engine;

/// <summary>The rules for the keys of content files, from the file "keys.txt" in a content folder.</summary>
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
                // Gives a label to all keys with this prefix. If several prefixes match, the longest one is used.
                case ["label", var label, var start]: labels.Add((start, label)); break;
                // Makes the files in a folder available by their file name alone.
                case ["bare", var folder]: bareFolders.Add(folder); break;
                // Names an asset that ships with the program, because it is needed before any download.
                case ["resource", var resource, var key]: resources[resource] = key; break;
                default: throw new InvalidDataException($"{path}:{number}: '{line}' is no rule; expected label, bare or resource.");
            }
        }

        labels.Sort((a, b) => b.Start.Length.CompareTo(a.Start.Length));
    }
}
