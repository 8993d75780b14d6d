namespace Karvex.Data;

/// <summary>The rows of one table in file order, found by key. The first row of a key stays the first.</summary>
internal sealed class Table<TRow>(List<TRow> rows) where TRow : class
{
    // An index is known by its key function: a lambda without captures is one and the same object at every call.
    // Threads of a server read side by side: the array is never changed, only replaced by a longer one.
    private volatile (Delegate KeyOf, object Index)[] indexes = [];

    public Table() : this([]) { }

    public List<TRow> Rows { get; } = rows;

    /// <param name="keyOf">A static lambda.</param>
    public TRow? First<TKey>(Func<TRow, TKey> keyOf, TKey key) where TKey : notnull =>
        IndexBy(keyOf).TryGetValue(key, out var group) ? group[0] : null;

    /// <summary>A new list of all rows with the key.</summary>
    /// <param name="keyOf">A static lambda.</param>
    public List<TRow> All<TKey>(Func<TRow, TKey> keyOf, TKey key) where TKey : notnull =>
        IndexBy(keyOf).TryGetValue(key, out var group) ? [.. group] : [];

    private Dictionary<TKey, List<TRow>> IndexBy<TKey>(Func<TRow, TKey> keyOf) where TKey : notnull
    {
        foreach (var (known, index) in indexes)
            if (ReferenceEquals(known, keyOf)) return (Dictionary<TKey, List<TRow>>)index;
        var groups = new Dictionary<TKey, List<TRow>>();
        foreach (var row in Rows)
        {
            if (!groups.TryGetValue(keyOf(row), out var group)) groups.Add(keyOf(row), group = []);
            group.Add(row);
        }
        indexes = [.. indexes, (keyOf, groups)];
        return groups;
    }
}
