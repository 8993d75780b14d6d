using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Gives the rewards of the attendance calendars: the daily calendar, and those of running events.</summary>
internal static class Attendance
{
    /// <summary>Gives the attendance rewards of the day.</summary>
    /// <returns>The given rewards, or an empty list if the player gets none now.</returns>
    public static List<ServerAttendanceReward> Attend(Call call)
    {
        var tasks = call.Player.Tasks;
        // Give no rewards until the first part of the tutorial battle is done, because the windows that show them would only delay a new player.
        if (!TutorialBattle.IsFirstPartDone(call)) return [];
        if (ServerCalendar.DayOf(tasks.lastAttendance) == ServerCalendar.DayOf(call.Time)) return [];
        var last = Math.Min(tasks.lastAttendance, call.Time); // The clock may have been ahead.
        tasks.lastAttendance = call.Time;
        var attended = new List<ServerAttendanceReward>();

        var daily = call.Data.GetDailyAttendanceData(AttendanceType.Daily);
        var account = call.Player.Account;
        account.dailyAttendanceDay = account.dailyAttendanceDay >= daily.Count ? 1 : account.dailyAttendanceDay + 1;
        Give(call, daily, account.dailyAttendanceDay, ChangeHavingReasonType.DailyAttendance, 0, attended);

        foreach (var type in Enum.GetValues<AttendanceType>().Except([AttendanceType.None, AttendanceType.Daily]))
            AttendEvent(call, type, last, attended);
        return attended;
    }

    /// <param name="last">The last attendance in any calendar. Earlier versions didn't save which event the player attended.</param>
    private static void AttendEvent(Call call, AttendanceType type, long last, List<ServerAttendanceReward> attended)
    {
        var (rows, tasks) = (call.Data.GetDailyAttendanceData(type), call.Player.Tasks);
        tasks.eventStarts.TryAdd(type, last);
        if (rows.Count == 0 || !(rows[0].StartDateTime <= call.Now && call.Now <= rows[0].EndDateTime)) return;
        // The event may have returned with new dates. If so, begin again on day 1.
        var start = ServerCalendar.Stamp(rows[0].StartDateTime);
        var day = tasks.eventStarts[type] < start ? 1 : (tasks.eventAttendances.Find(one => one.attendanceType == type)?.attendanceDay ?? 0) + 1;
        if (day > rows.Count) return;
        tasks.eventStarts[type] = start;
        Give(call, rows, day, ChangeHavingReasonType.EventAttendance, (int)type, attended);
    }

    private static void Give(
        Call call, List<ClientAttendance> rows, int day, ChangeHavingReasonType reason, int reasonId, List<ServerAttendanceReward> attended)
    {
        if (rows.Find(one => one.Day == day) is not { } row) return;
        call.Goods.GiveFor(reason, reasonId, () => call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount));
        attended.Add(new ServerAttendanceReward { attendanceType = row.AttendanceType, rewardDay = day });
        // Keep a record for every attendance type, including the daily one, because the client does the same.
        var records = call.Player.Tasks.eventAttendances;
        records.RemoveAll(one => one.attendanceType == row.AttendanceType);
        records.Add(new ServerEventAttendance { attendanceType = row.AttendanceType, attendanceDay = day });
    }
}
