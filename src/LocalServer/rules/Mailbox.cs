using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

internal static class Mailbox
{
    private const int ExpiredKept = 200; // However long ago: the clock may be ahead by years.

    /// <summary>Every day can bring some: whoever never collects anything shall not find thousands.</summary>
    public const int DaysForUncollected = 30;

    /// <summary>What was earned and not collected in time. A mail holds one kind of goods, so each kind comes in one, whatever it was for.</summary>
    public static void SendUncollected(Call call, string titleKey, IEnumerable<RewardRow> rewards)
    {
        foreach (var same in rewards.GroupBy(static row => (row.ERewardType, row.RewardId)))
        {
            var count = same.Aggregate(0, static (sum, row) => Counts.Sum(sum, row.RewardCount));
            Send(call.Player, call.Now, titleKey, same.Key.ERewardType, same.Key.RewardId, count, DaysForUncollected);
        }
    }

    /// <param name="days">Until it is gone; without a number it stays.</param>
    public static void Send(Player to, DateTime now, string titleKey, RewardType type, int id, int count, int? days = null)
    {
        if (type == RewardType.None || count <= 0) return;
        // By a clock that is behind it could be over before anybody looks with the right one.
        var start = days == null ? ServerCalendar.Stamp(now) : Math.Max(ServerCalendar.Stamp(now), to.Profile.lastSeen);
        to.Trade.mails.Add(new ServerMailData
        {
            id = ++to.Trade.lastMailId,
            accountId = to.Id,
            titleNameKeys = titleKey,
            sendTime = ServerCalendar.Stamp(now),
            expireTime = start + (long)TimeSpan.FromDays(days ?? 3650).TotalMilliseconds,
            rewardType = (int)type,
            rewardId = id,
            rewardCount = count,
            permanent = days == null,
        });
    }

    /// <summary>Those that can be opened now. Only the oldest of the others are thrown away.</summary>
    public static List<ServerMailData> Open(Call call)
    {
        var mails = call.Player.Trade.mails;
        var tooMany = mails.Count(mail => !mail.IsOpen(call.Now)) - ExpiredKept;
        mails.RemoveAll(mail => !mail.IsOpen(call.Now) && tooMany-- > 0);
        return mails.FindAll(mail => mail.IsOpen(call.Now));
    }
}
