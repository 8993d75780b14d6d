/*
 * Finds out whether a player has an unrewarded title whose progress has reached its goal; titles
 * without an entry in the profile don't count.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Titles
{
    public static bool IsAnyWaiting(Call call) =>
        call.Data.GetAccountTitleData(AccountTitleCategory.None).Exists(
            row => call.Player.Profile.titles.Find(one => one.id == row.Id) is { rewarded: false } title && IsEarned(call, row, title));

    public static bool IsEarned(Call call, ClientAccountTitle row, ServerAccountTitle title) =>
        call.Quests.ProgressOf(row, title.progressCount) >= row.GoalCount;
}
