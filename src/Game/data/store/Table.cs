namespace Karvex.Data;

/// <summary>The rows of a table in file order, with lookups by key. Rows with the same key keep their order.</summary>
internal sealed class Table<TRow>(List<TRow> rows) where TRow : class
{
    // The indexes by key function. This array is never changed, only replaced, because several server threads read it.
    private volatile (Delegate KeyOf, object Index)[] indexes = [];

    public Table() : this([]) { }

    public List<TRow> Rows { get; } = rows;

    /// <param name="keyOf">Must be a static lambda, because each new delegate object would create another index.</param>
    public TRow? First<TKey>(Func<TRow, TKey> keyOf, TKey key) where TKey : notnull =>
        IndexBy(keyOf).TryGetValue(key, out var group) ? group[0] : null;

    /// <summary>Returns a new list of all rows with the key.</summary>
    /// <param name="keyOf">Must be a static lambda, because each new delegate object would create another index.</param>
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
