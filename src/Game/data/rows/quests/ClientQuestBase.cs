using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The goal and the reward of a quest. The meaning of the arguments depends on the event type.</summary>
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
