using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>An event. The client reads the dates as local time, but the server reads them as server time.</summary>
public sealed class ClientEventData
{
    public int Id { get; set; }

    public string EventType { get; set { field = value; EGameEventType = Cell.Enum<GameEventType>(value); } } = "";
    public GameEventType EGameEventType { get; private set; }

    /// <summary>The id of the event's dungeon.</summary>
    public int SubId { get; set; }

    public string StartDate { set => StartDateTime = Cell.Date(value); }
    public DateTime StartDateTime { get; private set; }

    public string EndDate { set => EndDateTime = Cell.Date(value); }
    public DateTime EndDateTime { get; private set; }

    /// <summary>The item that is the currency of the event shop.</summary>
    public int ItemId { get; set; }
}
