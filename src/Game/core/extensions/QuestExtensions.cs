namespace Karvex.Misc;

public static class QuestTypeExt
{
    /// <summary>Whether the quest's progress is the highest value that the player has reached, and not a count of actions.</summary>
    public static bool IsReachProgressType(this QuestEventType type) => type is
        QuestEventType.ReachAccountLevel or QuestEventType.CollectCharacter or QuestEventType.CollectArtifact
        or QuestEventType.InfiniteTowerClear;
}
