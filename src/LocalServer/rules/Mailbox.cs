using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

internal static class Mailbox
{
    private const int ExpiredKept = 200; // Expired mail is deleted by number, not by age, because the clock may be ahead by years.

    /// <summary>
    /// Days until mail with uncollected rewards from quests, season passes or the tutorial battle expires. Without this limit, the mailboxes of
    /// players who never collect rewards would grow forever.
    /// </summary>
    public const int DaysForUncollected = 30;

    /// <summary>Mails rewards that weren't collected in time, with one message for each kind of reward.</summary>
    public static void SendUncollected(Call call, string titleKey, IEnumerable<RewardRow> rewards)
    {
        foreach (var same in rewards.GroupBy(static row => (row.ERewardType, row.RewardId)))
        {
            var count = same.Aggregate(0, static (sum, row) => Counts.Sum(sum, row.RewardCount));
            Send(call.Player, call.Now, titleKey, same.Key.ERewardType, same.Key.RewardId, count, DaysForUncollected);
        }
    }

    /// <param name="days">Days until the message expires, or null if it never expires.</param>
    public static void Send(Player to, DateTime now, string titleKey, RewardType type, int id, int count, int? days = null)
    {
        if (type == RewardType.None || count <= 0) return;
        // If the clock is behind, count the days from the receiver's last visit. Otherwise, the message would expire too early.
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

    /// <summary>Returns the mail that can be opened now. Deletes old expired mail, but keeps the latest, because the clock may be wrong.</summary>
    public static List<ServerMailData> Open(Call call)
    {
        var mails = call.Player.Trade.mails;
        var tooMany = mails.Count(mail => !mail.IsOpen(call.Now)) - ExpiredKept;
        mails.RemoveAll(mail => !mail.IsOpen(call.Now) && tooMany-- > 0);
        return mails.FindAll(mail => mail.IsOpen(call.Now));
    }
}
