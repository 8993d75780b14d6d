/*
 * Adds a pass type and a quest type to the shared goal and reward. PassType is write-only, so only
 * its parsed form can be read back.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientSeasonPassQuest : ClientQuestBase
{
    public string PassType { set => SeasonPassType = Cell.Enum<SeasonPassType>(value); }
    public SeasonPassType SeasonPassType { get; private set; }

    /// <summary>Unused column.</summary>
    public int Score { get; set; }

    public string QuestType { get; set { field = value; EQuestType = Cell.Enum<QuestType>(value); } } = "";
    public QuestType EQuestType { get; private set; }
}
