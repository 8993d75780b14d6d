namespace Karvex.Misc;

public static class QuestTypeExt
{
    /// <summary>Whether the quest's progress is a value that the player has reached, such as the account level, and not a count of actions.</summary>
    public static bool IsReachProgressType(this QuestEventType type) => type is
        QuestEventType.ReachAccountLevel or QuestEventType.CollectCharacter or QuestEventType.CollectArtifact
        or QuestEventType.InfiniteTowerClear;
}
