using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>An event and its window, read as clock times of the device.</summary>
public sealed class ClientEventData
{
    public int Id { get; set; }

    public string EventType { get; set { field = value; EGameEventType = Cell.Enum<GameEventType>(value); } } = "";
    public GameEventType EGameEventType { get; private set; }

    /// <summary>Number of the dungeon among the events of a type.</summary>
    public int SubId { get; set; }

    public string StartDate { set => StartDateTime = Cell.Date(value); }
    public DateTime StartDateTime { get; private set; }

    public string EndDate { set => EndDateTime = Cell.Date(value); }
    public DateTime EndDateTime { get; private set; }

    /// <summary>Currency of the event shop.</summary>
    public int ItemId { get; set; }
}
