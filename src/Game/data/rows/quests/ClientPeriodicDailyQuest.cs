namespace Karvex.Data.Client;

/// <summary>A quest that unlocks on a certain day of an event.</summary>
public sealed class ClientPeriodicDailyQuest : ClientQuestData
{
    public int EventId { get; set; }
    public int Day { get; set; }
}
