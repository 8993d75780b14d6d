using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>The automatic clears of a stage while the player was away. Each clear takes time and costs the stage's entrance points.</summary>
/// <param name="Minutes">The minutes that the player was away, up to the maximum.</param>
/// <param name="EntrancePoints">The total cost of the clears.</param>
public readonly record struct OfflineClears(int Minutes, int Count, int EntrancePoints)
{
    /// <summary>Calculates the automatic clears since the stored start time, even if the player has switched the offline mode off.</summary>
    public static OfflineClears Of(ClientDataStore data, ServerAccount account, ClientBattleScene stage, DateTime utcNow)
    {
        var minutes = Away(data, account, utcNow).Minutes;
        var count = Math.Min(Share(minutes, MinutesEach(data)), Share(account.entrancePoint, stage.EntrancePoint));
        return new(minutes, count, count * stage.EntrancePoint);
    }

    /// <summary>Returns the offline mode's new start time after the clears. The remaining minutes count towards the next clear.</summary>
    public long NextStart(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        Away(data, account, utcNow).StartAfter(Count * MinutesEach(data));

    private static TimeAway Away(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        new(account.offlineModeStartTime, utcNow, data.GetGameConfigValueInt("OfflineModeClearMaxMinute"));

    private static int MinutesEach(ClientDataStore data) => data.GetGameConfigValueInt("OfflineModeClearMinute");

    private static int Share(int all, int one) => one == 0 ? 0 : all / one;
}
