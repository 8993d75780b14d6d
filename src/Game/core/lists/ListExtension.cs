using Karvex.Server.Data;

namespace Karvex.Misc;

public static class ListExtension
{
    /// <summary>One entry for each item, with the counts summed. The caller's own first entries grow: call it once per answer.</summary>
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
