namespace Karvex.Misc;

public static class QuestTypeExt
{
    /// <summary>Whether an achievement shows its total progress, such as the account level, and not the progress since its last step.</summary>
    public static bool IsReachProgressType(this QuestEventType type) => type is
        QuestEventType.ReachAccountLevel or QuestEventType.CollectCharacter or QuestEventType.CollectArtifact
        or QuestEventType.InfiniteTowerClear;
}
