using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>What changes by time alone. It is made up for before every request, so no path has to think of it.</summary>
internal static class PassedTime
{
    public static void MakeUp(Call call)
    {
        ForgetFuture(call);
        EntrancePoints.Recharge(call);
        DayStart.Check(call);
        WeeklyRuns.Check(call);
    }

    /// <summary>A clock that was ahead has left moments behind until which nothing would count. They become now.</summary>
    private static void ForgetFuture(Call call)
    {
        var (account, modes, tasks) = (call.Player.Account, call.Player.Modes, call.Player.Tasks);
        if (account.offlineModeStartTime > call.Time) call.Goods.TellAccount();
        account.offlineModeStartTime = Math.Min(account.offlineModeStartTime, call.Time);
        account.entrancePointChargeTime = Math.Min(account.entrancePointChargeTime, call.Time);
        modes.dispatch.lastReceivedTime = Math.Min(modes.dispatch.lastReceivedTime, call.Time);
        modes.travelsCounted = Math.Min(modes.travelsCounted, call.Time);
        tasks.periodicStart = Math.Min(tasks.periodicStart, call.Time);
        foreach (var friend in call.Player.Contacts.friends) friend.gotPoints = Math.Min(friend.gotPoints, call.Time);
    }
}
