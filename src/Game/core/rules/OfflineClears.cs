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
        var passed = (utcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(account.offlineModeStartTime)).TotalMinutes;
        var minutes = (int)Math.Min(passed, data.GetGameConfigValueInt("OfflineModeClearMaxMinute"));
        var count = Math.Max(0, Math.Min(
            Share(minutes, data.GetGameConfigValueInt("OfflineModeClearMinute")),
            Share(account.entrancePoint, stage.EntrancePoint)));
        return new(minutes, count, count * stage.EntrancePoint);
    }

    private static int Share(int all, int one) => one == 0 ? 0 : all / one;
}
