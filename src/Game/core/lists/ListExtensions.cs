namespace Karvex.Data.Client;

public static class ListExtensions
{
    /// <summary>Adds the changes of B to those of A, one entry for each stat and kind of change. B stays as it is.</summary>
    public static void Merge(this List<ChangeStatusInfo> listA, List<ChangeStatusInfo> listB)
    {
        foreach (var change in listB)
        {
            if (listA.Find(one => one.statType == change.statType && one.changeStatusType == change.changeStatusType) is { } known)
                known.statValue += change.statValue;
            else
                listA.Add(new() { statType = change.statType, changeStatusType = change.changeStatusType, statValue = change.statValue });
        }
    }
}
