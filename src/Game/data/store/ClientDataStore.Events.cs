/*
 * Finds event rows by ID or type, and checks whether they are running by converting their local
 * dates to UTC and comparing them with the game clock.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for events. Dates are in the machine's local time. The start is inclusive, the end is exclusive.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientEventData> eventData = new();

    public List<ClientEventData> GetEventData() => eventData.Rows;

    public ClientEventData? GetEventData(int id) => eventData.First(static row => row.Id, id);

    public ClientEventData? GetEventData(GameEventType gameEventType) =>
        eventData.First(static row => row.EGameEventType, gameEventType);

    /// <summary>
    /// Both the ID and the type must match, so the ID of a running event of another type gives
    /// false.
    /// </summary>
    public bool IsProgressDropEvent(int eventId) =>
        eventData.First(static row => (row.Id, row.EGameEventType), (eventId, GameEventType.StageItemDrop)) is { } row
        && IsInProgress(row, World.Current.Clock.UtcNow);

    /// <summary>
    /// Returns the first running event in table order, or null if none is running.
    /// </summary>
    public ClientEventData? GetProgressEventData(GameEventType gameEventType)
    {
        var now = World.Current.Clock.UtcNow;
        return eventData.Rows.Find(row => row.EGameEventType == gameEventType && IsInProgress(row, now));
    }

    public ClientEventData? GetProgressEventData(GameEventType gameEventType, int subId)
    {
        var now = World.Current.Clock.UtcNow;
        return eventData.Rows.Find(
            row => row.EGameEventType == gameEventType && row.SubId == subId && IsInProgress(row, now));
    }

    private static bool IsInProgress(ClientEventData row, DateTime utcNow) =>
        LocalToUtc(row.StartDateTime) <= utcNow && utcNow < LocalToUtc(row.EndDateTime);

    /// <summary>
    /// Marks the date as local without shifting it, because ToUniversalTime would leave a date
    /// marked as UTC unchanged. At UTC+9, 09:00 becomes 00:00 UTC.
    /// </summary>
    private static DateTime LocalToUtc(DateTime date) =>
        DateTime.SpecifyKind(date, DateTimeKind.Local).ToUniversalTime();
}
