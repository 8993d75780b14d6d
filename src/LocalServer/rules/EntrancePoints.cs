using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class EntrancePoints
{
    /// <summary>One point for every full period, up to the maximum. What is left of a period counts on.</summary>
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
