/*
 * Looks up the table row of each learned mastery and turns its value at the learned level into a
 * stat change. Several masteries may yield the same stat here; HeroStatChanges.AddMastery merges
 * them.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Returns the stat changes of all learned masteries, one entry per mastery.</summary>
    public static List<ChangeStatusInfo> GetMasteryChangeStatusInfos(List<ServerMasteryBase> mastery)
    {
        var changes = new List<ChangeStatusInfo>();
        foreach (var learned in mastery)
        {
            // Level 0 or below counts as not learned, and an id without a table row adds nothing.
            if (learned.level <= 0 || ClientDataStore.Instance.GetMasteryData(learned.did) is not { } row) continue;
            changes.Add(new()
            {
                statType = row.EStatusType,
                changeStatusType = row.EChangeStatusType,
                statValue = row.GetCurrentMasteryStatusValue(learned.level),
            });
        }

        return changes;
    }
}
