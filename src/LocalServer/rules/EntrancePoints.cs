using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class EntrancePoints
{
    /// <summary>
    /// Recharges the entrance points, with which players pay for stages: one for every full period, up to the maximum. The remaining time counts
    /// towards the next point.
    /// </summary>
    public static void Recharge(Call call)
    {
        var account = call.Player.Account;
        if (account.entrancePoint >= account.entrancePointMax) return;
        var period = call.Data.GetGameConfigValueInt("EntrancePointChargePeriodSecond") * 1000L;
        var periods = (call.Time - account.entrancePointChargeTime) / period;
        account.entrancePoint = (int)Math.Min(account.entrancePointMax, account.entrancePoint + periods);
        account.entrancePointChargeTime += periods * period;
    }
}
