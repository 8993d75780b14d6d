namespace Karvex.UI.Window;

/// <summary>The orders in which the comments on a hero are shown.</summary>
public enum CharacterScoreSortType
{
    RecentTime = 0,
    LikeCount = 1,
}
