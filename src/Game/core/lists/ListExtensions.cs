namespace Karvex.Data.Client;

public static class ListExtensions
{
    /// <summary>Adds the changes of B to those of A, one entry for each stat and kind of change. B stays as it is.</summary>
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
