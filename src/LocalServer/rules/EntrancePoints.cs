using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class EntrancePoints
{
    /// <summary>Adds an entrance point for every full charging period, up to the maximum. The remaining time counts towards the next point.</summary>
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
