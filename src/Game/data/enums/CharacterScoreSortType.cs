namespace Karvex.UI.Window;

/// <summary>The order in which the comments on a hero are shown.</summary>
public enum CharacterScoreSortType
{
    RecentTime = 0,
    LikeCount = 1,
}
