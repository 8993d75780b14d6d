/*
 * Serves the lobby: a regular status request and the mailbox. GetAlarm also writes data, since it
 * records the visit, language and battle powers and books attendance before it builds its answer.
 * RewardMail hands out mail one by one and reports the ids that succeeded.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the lobby's notification dots, attendance calendars and mail.</summary>
internal static class LobbyPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetContentsAlarmRequest, GetContentsAlarmResponse>("/lobby/getContentsAlarm", GetAlarm);
        routes.Add<GetMailRequest, GetMailResponse>("/lobby/getMails", (call, _) => new() { mails = Mailbox.Open(call) });
        routes.Add<RewardMailRequest, RewardMailResponse>("/lobby/rewardMail", RewardMail);
    }

    private static GetContentsAlarmResponse GetAlarm(Call call, GetContentsAlarmRequest request)
    {
        call.Player.Profile.lastSeen = call.Time;
        call.Player.Identity.language = request.language;
        BattlePowers.Keep(call, request.battlePowerInfos);
        // Runs before the answer is built, so the attendance day and the alarms are read after
        // attendance has been booked.
        var attended = Attendance.Attend(call);
        return new GetContentsAlarmResponse
        {
            isAttendance = attended.Count > 0,
            attendanceDay = call.Player.Account.dailyAttendanceDay,
            attendanceRewards = attended,
            quests = call.Quests.ToTell().quests,
            seasonPassRewards = call.Player.Tasks.passRewards,
            contentsAlarm = Alarms.Check(call),
            entrancePoint = call.Player.Account.entrancePoint,
            entrancePointChargeTime = call.Player.Account.entrancePointChargeTime,
        };
    }

    /// <summary>Gives the player the rewards from the requested mail. Skips missing mail, and rewards that the player can't get now.</summary>
    private static RewardMailResponse RewardMail(Call call, RewardMailRequest request)
    {
        // This reason stands if no requested id matches a mail. Otherwise the last obstacle
        // replaces it, and it is reported only when nothing was given.
        var (given, reason) = (new List<long>(), ServerErrorCode.NOT_EXIST_RECEIVE_MAIL);
        foreach (var mail in Mailbox.Open(call).Where(mail => request.mailIds.Contains(mail.id)))
        {
            var type = (RewardType)mail.rewardType;
            // Checked right before each gift, so the goods from earlier mail in the same request
            // already count.
            if (call.Goods.WhyNot(type, mail.rewardId, mail.rewardCount) is { } obstacle)
            {
                reason = obstacle;
                continue;
            }

            call.Goods.Give(type, mail.rewardId, mail.rewardCount);
            // Removes from the player's list during the loop, which relies on Mailbox.Open
            // returning a separate list: changing a list while it is enumerated throws.
            call.Player.Trade.mails.Remove(mail);
            given.Add(mail.id);
        }

        Refusal.Unless(given.Count > 0, reason);
        return new RewardMailResponse { mailIds = given };
    }
}
