using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

internal static class Mailbox
{
    /// <param name="days">Until it is gone; without a number it stays.</param>
    public static void Send(Player to, DateTime now, string titleKey, RewardType type, int id, int count, int? days = null) =>
        to.Trade.mails.Add(new ServerMailData
        {
            id = ++to.Trade.lastMailId,
            accountId = to.Id,
            titleNameKeys = titleKey,
            sendTime = ServerCalendar.Stamp(now),
            expireTime = ServerCalendar.Stamp(now.AddDays(days ?? 3650)),
            rewardType = (int)type,
            rewardId = id,
            rewardCount = count,
            permanent = days == null,
        });

    /// <summary>Those that can still be opened. Old ones are thrown away.</summary>
    public static List<ServerMailData> Open(Call call)
    {
        call.Player.Trade.mails.RemoveAll(mail => !mail.permanent && mail.expireTime <= call.Time);
        return call.Player.Trade.mails;
    }
}
