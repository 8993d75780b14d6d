/*
 * Checks the event table and the daily quests that belong to festivals, from both sides. Event
 * picks the checks by event type; for a festival it makes sure that no earlier row hides it, that
 * each of its days has quests and that its item can be earned and spent. Day goes the other way
 * and checks that a quest's day exists in its festival. Both directions rely on DaysOf, so they
 * agree on how long a festival lasts.
 */
using System.Globalization;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Tables;
using Karvex.UI.Window;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>Rules for events and for the quests of festivals, which the code calls periodic daily quests.</summary>
internal static class FestivalRules
{
    public static readonly TableRules[] All =
    [
        new TableRules<ClientEventData>("EventData").Key("Id").Row("ItemData", "ItemId", only: "ItemType/EventItem").Period().Rule(Event),
        QuestRules.Quest<ClientPeriodicDailyQuest>("PeriodicDailyQuest").Key("Id").Key("EventId/Order")
            .Row("EventData", "EventId", only: "EventType/PeriodicDailyQuest").Names<QuestInitType>("InitType").Rule(Day),
    ];

    /// <summary>
    /// The last branch takes every type not named above it, so a new event type must have a dungeon
    /// in EventBossDungeon unless it gets a branch of its own.
    /// </summary>
    private static void Event(Row row, Checker checker)
    {
        if (row["EventType"] == nameof(GameEventType.PeriodicDailyQuest))
        {
            OneAtATime(row, checker);
            Quests(row, checker);
            Item(row, checker);
        }
        else if (row["EventType"] == nameof(GameEventType.StageItemDrop))
        {
            if (!checker.Use("SceneDropData", "EventId", row["Id"])) checker.Report.Error(row, "Id", "an event whose items SceneDropData contains");
        }
        else if (!checker.Use("EventBossDungeon", "Id", row["SubId"])) checker.Report.Error(row, "SubId", "the id of a dungeon in EventBossDungeon");
    }

    /// <summary>Checks that only endless festivals overlap with others, because players only get the quests of the first one in the table.</summary>
    private static void OneAtATime(Row row, Checker checker)
    {
        // Only rows above this one are compared, so each pair is judged once and the lower row
        // gets the report. A festival from day 15 to 30 below one from day 10 to 20 is reported,
        // while one starting exactly on day 20 passes. An endless festival may overlap an upper
        // one if it starts earlier, since it shows before and after it.
        foreach (var upper in row.Table.Find("EventType", row["EventType"]).TakeWhile(upper => upper != row))
            if (upper["EndDate"] == Calendars.Never)
                checker.Report.Error(row, "Id", $"a row above event {upper["Id"]}, which never ends and would hide this one");
            else if (IsBefore(upper["StartDate"], row["EndDate"]) && IsBefore(row["StartDate"], upper["EndDate"])
                && !(row["EndDate"] == Calendars.Never && IsBefore(row["StartDate"], upper["StartDate"])))
                checker.Report.Error(row, "StartDate", $"a festival that doesn't overlap event {upper["Id"]}, which would hide this one");
    }

    /// <summary>
    /// Compares dates as text, which matches their order in time only if the parts run from year to
    /// second and are padded with zeros. Without padding, month 9 would sort after month 10.
    /// </summary>
    private static bool IsBefore(string date, string other) => string.CompareOrdinal(date, other) < 0;

    private static void Quests(Row row, Checker checker)
    {
        // Gathers all days without quests first, so that a festival gets one report that lists
        // them.
        var empty = Enumerable.Range(1, DaysOf(row)).Where(day => !checker.Use("PeriodicDailyQuest", "EventId/Day", $"{row["Id"]}/{day}")).ToList();
        if (empty.Count > 0)
            checker.Report.Error(row, "Id", $"rows of PeriodicDailyQuest with EventId {row["Id"]} for Day {string.Join(", ", empty)}");
    }

    /// <summary>Checks that players can earn the festival's item, and can still spend it after the festival.</summary>
    private static void Item(Row row, Checker checker)
    {
        if (!checker.Use("PeriodicDailyQuest", "RewardType/RewardId", $"Item/{row["ItemId"]}"))
            checker.Report.Error(row, "ItemId", "an item that quests in PeriodicDailyQuest give");
        // The last part of the key, 0, asks for a product that isn't sold for a limited period.
        if (!checker.Use("ShopData", "PaymentMethod/PaymentId/IsPeriodicSell", $"Item/{row["ItemId"]}/0"))
            checker.Report.Error(row, "ItemId", "an item that a product without an end date costs, so that players can always spend it");
    }

    private static void Day(Row row, Checker checker)
    {
        if (checker["EventData"].Find("Id", row["EventId"]) is not [var festival, ..]) return; // Another rule has reported the wrong id.
        // The first two patterns always match and only name the values, so the range check alone
        // decides. The message depends on what sets the limit: the festival's end if it has fewer
        // days than the window has tabs, otherwise the window.
        if (DaysOf(festival) is var days && row.Int("Day") is var day && (day < 1 || day > days))
            checker.Report.Error(row, "Day", $"a day from 1 to {days}: " + (days < UIPeriodicDailyQuestWindow.DayCount
                ? $"event {festival["Id"]} ends at {festival["EndDate"]}" : "the window has no more tabs"));
    }

    /// <summary>Returns the number of days on which a festival unlocks quests. Days begin at midnight in server time.</summary>
    private static int DaysOf(Row festival)
    {
        // Taking one tick off the end keeps an end at midnight from opening another day. From day
        // 1 to midnight at the start of day 4 gives 3 days, but an end at 10:00 on day 4 gives 4.
        // A partial first day counts in full. Missing, unreadable or reversed dates give the
        // window's full number of tabs.
        return Date("StartDate") is { } start && Date("EndDate") is { } end && start < end
            ? Math.Min((end.AddTicks(-1).Date - start.Date).Days + 1, UIPeriodicDailyQuestWindow.DayCount)
            : UIPeriodicDailyQuestWindow.DayCount;

        // The invariant culture makes the result independent of the computer's regional settings.
        DateTime? Date(string column) => DateTime.TryParse(festival[column], CultureInfo.InvariantCulture, out var date) ? date : null;
    }
}
