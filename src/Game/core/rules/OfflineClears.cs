using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>How often a stage was cleared by itself while the player was away: each time takes its minutes and the stage's provisions.</summary>
/// <param name="Minutes">That count.</param>
/// <param name="EntrancePoints">Of all clears together.</param>
public readonly record struct OfflineClears(int Minutes, int Count, int EntrancePoints)
{
    /// <summary>Counted from the start time whatever the state.</summary>
    public static OfflineClears Of(ClientDataStore data, ServerAccount account, ClientBattleScene stage, DateTime utcNow)
    {
        var minutes = Away(data, account, utcNow).Minutes;
        var count = Math.Min(Share(minutes, MinutesEach(data)), Share(account.entrancePoint, stage.EntrancePoint));
        return new(minutes, count, count * stage.EntrancePoint);
    }

    /// <summary>From when the next clears count once these are paid: minutes that none of them has taken are kept.</summary>
    public long NextStart(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        Away(data, account, utcNow).StartAfter(Count * MinutesEach(data));

    private static TimeAway Away(ClientDataStore data, ServerAccount account, DateTime utcNow) =>
        new(account.offlineModeStartTime, utcNow, data.GetGameConfigValueInt("OfflineModeClearMaxMinute"));

    private static int MinutesEach(ClientDataStore data) => data.GetGameConfigValueInt("OfflineModeClearMinute");

    private static int Share(int all, int one) => one == 0 ? 0 : all / one;
}
