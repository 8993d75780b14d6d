using Karvex.Server.Data;

namespace Karvex.Misc;

public static class ListExtension
{
    /// <summary>Returns one entry per item with the total count. Changes the given entries, so call it only once per response.</summary>
    public static List<ServerChangedItem> GetMergedList(this List<ServerChangedItem> changedItems)
    {
        var merged = new List<ServerChangedItem>();
        foreach (var change in changedItems)
        {
            if (merged.Find(one => one.item?.itemDid == change.item?.itemDid) is { } known) known.changedItemCount += change.changedItemCount;
            else merged.Add(change);
        }

        return merged;
    }
}
