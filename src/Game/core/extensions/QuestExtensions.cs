namespace Karvex.Misc;

public static class QuestTypeExt
{
    /// <summary>Progress is a value reached so far, not a count of deeds.</summary>
    public static bool IsReachProgressType(this QuestEventType type) => type is
        QuestEventType.ReachAccountLevel or QuestEventType.CollectCharacter or QuestEventType.CollectArtifact
        or QuestEventType.InfiniteTowerClear;
}
