using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Restarts the trial and the alchemist's dungeon every week, when the countdowns in the lobby end.</summary>
internal static class WeeklyModes
{
    public static void Check(Call call)
    {
        var profile = call.Player.Profile;
        if (ServerCalendar.ModeWeekOf(profile.runReset) == ServerCalendar.ModeWeekOf(call.Time)) return;
        profile.runReset = call.Time;
        call.Player.Modes.trial.clearedStageId = 0;
        call.Player.Modes.alchemist.resetCount = 0;
        Alchemy.BeginAnew(call);
    }

    /// <summary>Refuses requests for weekly modes in the last hour of the week, because the results are being counted.</summary>
    public static void NeedOpen(Call call) => Refusal.If(ServerCalendar.IsCounting(call.Time), ServerErrorCode.NOW_BATTLE_SETTLE_STATE);

    /// <summary>
    /// Whether a battle was started in the current week. Earlier battles still give rewards, but don't count as this week's progress.
    /// </summary>
    public static bool IsFromThisWeek(Call call, OpenBattle battle) => ServerCalendar.ModeWeekOf(battle.started) == ServerCalendar.ModeWeekOf(call.Time);
}
