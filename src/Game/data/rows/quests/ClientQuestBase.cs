using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>What is asked and what it pays. The meaning of the arguments follows the event type.</summary>
public abstract class ClientQuestBase : RewardRow
{
    public int Id { get; set; }
    public int Order { get; set; }

    public string EventType { get; set { field = value; EEventType = Cell.Enum<QuestEventType>(value); } } = "";
    public QuestEventType EEventType { get; private set; }

    public string Arg1 { get; set; } = "";
    public string Arg2 { get; set; } = "";
    public string Arg3 { get; set; } = "";
    public int GoalCount { get; set; }

    public string NameTextKey { get; set; } = "";
}
