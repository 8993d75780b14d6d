using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>
/// The stage clears that happened automatically while the player was away. Each clear takes a fixed time and costs the entrance points of the stage.
/// </summary>
/// <param name="Minutes">The minutes that the player was away, up to the maximum for which clears are given.</param>
/// <param name="EntrancePoints">The total cost of the clears, in entrance points.</param>
public readonly record struct OfflineClears(int Minutes, int Count, int EntrancePoints)
{
    /// <summary>
    /// Counts the automatic clears since the start time that is stored in the account. Doesn't check whether the offline mode is on.
    /// </summary>
    public static OfflineClears Of(ClientDataStore data, ServerAccount account, ClientBattleScene stage, DateTime utcNow)
    {
        var minutes = Away(data, account, utcNow).Minutes;
        var count = Math.Min(Share(minutes, MinutesEach(data)), Share(account.entrancePoint, stage.EntrancePoint));
        return new(minutes, count, count * stage.EntrancePoint);
    }

    /// <summary>
    /// Returns the new start time to store when the player claims the rewards of these clears. Minutes that weren't enough for another
    /// clear are carried over.
    /// </summary>
    public long NextStart(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        Away(data, account, utcNow).StartAfter(Count * MinutesEach(data));

    private static TimeAway Away(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        new(account.offlineModeStartTime, utcNow, data.GetGameConfigValueInt("OfflineModeClearMaxMinute"));

    private static int MinutesEach(ClientDataStore data) => data.GetGameConfigValueInt("OfflineModeClearMinute");

    private static int Share(int all, int one) => one == 0 ? 0 : all / one;
}
