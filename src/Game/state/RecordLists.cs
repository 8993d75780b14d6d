namespace Karvex.Global;

internal static class RecordLists
{
    /// <summary>Puts the record in the place of the first one with its key, else at the end.</summary>
    public static void Upsert<TRecord, TKey>(this List<TRecord> list, TRecord record, Func<TRecord, TKey> keyOf)
    {
        var index = list.IndexOfKey(keyOf(record), keyOf);
        if (index < 0) list.Add(record);
        else list[index] = record;
    }

    public static void UpsertAll<TRecord, TKey>(this List<TRecord> list, List<TRecord> records, Func<TRecord, TKey> keyOf)
    {
        foreach (var record in records) list.Upsert(record, keyOf);
    }

    /// <summary>-1 when no record has the key.</summary>
    public static int IndexOfKey<TRecord, TKey>(this List<TRecord> list, TKey key, Func<TRecord, TKey> keyOf) =>
        list.FindIndex(one => EqualityComparer<TKey>.Default.Equals(keyOf(one), key));
}
