using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Manages the event that unlocks quests day by day, starting on the player's first day in the event.</summary>
internal static class PeriodicQuests
{
    public static ClientEventData? Running(Call call) =>
        call.Data.GetEventData().Find(row => row.EGameEventType == GameEventType.PeriodicDailyQuest
            && ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, call.Now));

    /// <summary>
    /// Starts the event for the player, or restarts it in a new month. Before that, mails the uncollected rewards of an event that has ended.
    /// </summary>
    public static void Begin(Call call)
    {
        var (tasks, running) = (call.Player.Tasks, Running(call));
        var rows = call.Data.GetPeriodicDailyQuest().FindAll(row => row.EventId == running?.Id);
        // The ids alone don't identify the event, because a later event can have the same quests.
        var isSame = running != null && CodeHelper.ConvertUnixTimeStampToServerDateTime(tasks.periodicStart) >= running.StartDateTime
            && tasks.periodicQuests.Exists(one => rows.Exists(row => row.Id == one.id));
        if (!isSame || MonthlyEvents.HasRestarted(call, running!, tasks.periodicStart))
        {
            // Players get the rewards for the days that they have seen, even if they return much later.
            var lastDay = DayAt(call, call.Player.Profile.dailyReset);
            Mailbox.SendUncollected(call, "Mail_Festival", Waiting(call, lastDay).Select(static one => one.Row));
            tasks.periodicStart = running == null ? 0 : call.Time;
            tasks.periodicQuests = [];
        }

        // Quests can also be added to the table while the event is running.
        foreach (var row in rows.Where(row => !tasks.periodicQuests.Exists(one => one.id == row.Id)))
            tasks.periodicQuests.Add(new ServerQuestData { id = row.Id, initType = (int)Enum.Parse<QuestInitType>(row.InitType) });
        // Begin with a quest that is still in the table, because the client identifies the event by the first quest.
        var first = tasks.periodicQuests.FindIndex(one => rows.Exists(row => row.Id == one.id));
        if (first > 0) (tasks.periodicQuests[0], tasks.periodicQuests[first]) = (tasks.periodicQuests[first], tasks.periodicQuests[0]);
    }

    public static int PassedDay(Call call) => DayAt(call, call.Time);

    private static int DayAt(Call call, long time) =>
        (ServerCalendar.DayOf(time) - ServerCalendar.DayOf(call.Player.Tasks.periodicStart)).Days + 1;

    public static IEnumerable<(ClientPeriodicDailyQuest Row, ServerQuestData Quest)> Waiting(Call call) => Waiting(call, PassedDay(call));

    private static IEnumerable<(ClientPeriodicDailyQuest Row, ServerQuestData Quest)> Waiting(Call call, int day)
    {
        foreach (var row in call.Data.GetPeriodicDailyQuest())
            if (row.Day <= day && call.Player.Tasks.periodicQuests.Find(one => one.id == row.Id) is { IsRewarded: false } quest
                && call.Quests.IsDone((ClientQuestBase)row, quest))
                yield return (row, quest);
    }

    public static bool IsAnyWaiting(Call call) => call.Player.Tasks.periodicStart != 0 && Running(call) != null && Waiting(call).Any();
}
