using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>What the lobby asks when it opens: red dots, attendance, mail.</summary>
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

    /// <summary>All of the list or none.</summary>
    private static RewardMailResponse RewardMail(Call call, RewardMailRequest request)
    {
        var mails = Mailbox.Open(call);
        var wanted = request.mailIds.Distinct().Select(id => mails.Find(mail => mail.id == id)).ToList();
        Refusal.Unless(wanted.Count > 0 && !wanted.Contains(null), ServerErrorCode.NOT_EXIST_RECEIVE_MAIL);
        foreach (var mail in wanted.OfType<ServerMailData>())
        {
            call.Goods.NeedRoom((RewardType)mail.rewardType, mail.rewardCount);
            call.Goods.Give((RewardType)mail.rewardType, mail.rewardId, mail.rewardCount);
            call.Player.Trade.mails.Remove(mail);
        }

        return new RewardMailResponse { mailIds = [.. wanted.Select(mail => (long)mail!.id)] };
    }
}
