namespace Karvex.Data.Client;

/// <summary>A quest for one day of an event.</summary>
public sealed class ClientPeriodicDailyQuest : ClientQuestData
{
    public int EventId { get; set; }
    public int Day { get; set; }
}
