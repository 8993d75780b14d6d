namespace Karvex.Data.Client;

public static class ListExtensions
{
    /// <summary>
    /// Adds the changes of <paramref name="listB"/> to <paramref name="listA"/>, with one entry per stat and type of change. <paramref name="listB"/>
    /// isn't changed.
    /// </summary>
    public static void Merge(this List<ChangeStatusInfo> listA, List<ChangeStatusInfo> listB)
    {
        foreach (var change in listB) listA.Merge(change.statType, change.changeStatusType, change.statValue);
    }

    public static void Merge(this List<ChangeStatusInfo> list, CharacterStatusType statType, ChangeStatusType kind, float value)
    {
        foreach (var known in list)
        {
            if (known.statType != statType || known.changeStatusType != kind) continue;
            known.statValue += value;
            return;
        }

        list.Add(new() { statType = statType, changeStatusType = kind, statValue = value });
    }
}
