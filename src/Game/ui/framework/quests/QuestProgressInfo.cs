namespace Karvex.Misc;

public enum QuestState { InProgress = 1, Completed, Rewarded }

public static class QuestStateExt
{
    /// <summary>Returns the sort priority. Quests whose reward can be claimed have the highest priority.</summary>
    public static int GetSlotOrderPriority(this QuestState state) => state switch
    {
        QuestState.Completed => 2,
        QuestState.InProgress => 1,
        _ => 0,
    };
}

public sealed class QuestProgressInfo
{
    public int progressCount;
    public int goalCount;
    public int progressStep;
    public QuestState state = QuestState.InProgress;
}
