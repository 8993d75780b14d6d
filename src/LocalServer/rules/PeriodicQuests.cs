using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The event that opens some new quests on each of its days. Every player has an own first day.</summary>
internal static class PeriodicQuests
{
    public static ClientEventData? Running(Call call) =>
        call.Data.GetEventData().Find(row => row.EGameEventType == GameEventType.PeriodicDailyQuest
            && ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, call.Now));

    /// <summary>With the first request of a day, so that nothing is forgotten which is done before a look at the event.</summary>
    public static void Begin(Call call)
    {
        if (Running(call) is not { } running) return;
        var (tasks, rows) = (call.Player.Tasks, call.Data.GetPeriodicDailyQuest().FindAll(row => row.EventId == running.Id));
        if (tasks.periodicQuests.Exists(one => rows.Exists(row => row.Id == one.id))) return;
        tasks.periodicStart = call.Time;
        tasks.periodicQuests = rows.ConvertAll(row => new ServerQuestData { id = row.Id, initType = (int)QuestInitType.Eternal });
    }

    public static int PassedDay(Call call) =>
        (ServerCalendar.DayOf(call.Time) - ServerCalendar.DayOf(call.Player.Tasks.periodicStart)).Days + 1;

    public static IEnumerable<(ClientPeriodicDailyQuest Row, ServerQuestData Quest)> Waiting(Call call)
    {
        var day = PassedDay(call);
        foreach (var row in call.Data.GetPeriodicDailyQuest())
            if (row.Day <= day && call.Player.Tasks.periodicQuests.Find(one => one.id == row.Id) is { IsRewarded: false } quest
                && call.Quests.IsDone((ClientQuestBase)row, quest))
                yield return (row, quest);
    }

    public static bool IsAnyWaiting(Call call) => call.Player.Tasks.periodicStart != 0 && Running(call) != null && Waiting(call).Any();
}
