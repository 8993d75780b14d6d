/*
 * Adds a quest type, parsed when its text is set, and a reset type that stays plain text.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

public class ClientQuestData : ClientQuestBase
{
    public string QuestType { get; set { field = value; EQuestType = Cell.Enum<QuestType>(value); } } = "";
    public QuestType EQuestType { get; private set; }

    /// <summary>The name of a <see cref="QuestInitType"/>.</summary>
    public string InitType { get; set; } = "";
}
