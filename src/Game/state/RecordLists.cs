namespace Karvex.Global;

internal static class RecordLists
{
    /// <summary>Replaces the first record with the same key, or adds the record at the end.</summary>
    public static void Upsert<TRecord, TKey>(this List<TRecord> list, TRecord? record, Func<TRecord, TKey> keyOf)
        where TRecord : class
    {
        // Do nothing if the record is null, because some responses don't contain one.
        if (record == null) return;
        var key = keyOf(record);
        var index = list.FindIndex(one => EqualityComparer<TKey>.Default.Equals(keyOf(one), key));
        if (index < 0) list.Add(record);
        else list[index] = record;
    }

    public static void UpsertAll<TRecord, TKey>(this List<TRecord> list, List<TRecord> records, Func<TRecord, TKey> keyOf)
        where TRecord : class
    {
        foreach (var record in records) list.Upsert(record, keyOf);
    }
}
