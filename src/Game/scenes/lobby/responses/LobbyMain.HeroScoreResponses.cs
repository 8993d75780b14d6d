/*
 * Stores scores and comments for one hero at a time and shows them in the hero's info and score
 * windows. OnGetHeroScore is the way in: it loads the data for a hero and then refreshes the open
 * info window or opens it on that hero. The callbacks for rating, commenting and liking update the
 * same State fields and refresh the score window.
 */
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetHeroScore(GetHeroScoreResponse response)
    {
        // The window object can exist while it is closed, so IsOpened is checked as well as null.
        // A closed window's old selection must not cause the response to be ignored.
        var info = windowController.GetWindowType<UICharacterInfoWindow>();
        // Ignore the response if the player has moved on to another hero in the meantime.
        if (info is { IsOpened: true } && info.selectedCharacterId != response.characterId) return;
        SetScore(response.myHeroScore, response.avgScore, response.totalEntry);
        SetComments(response.myHeroComment, response.heroCommentsOrderTime, response.heroCommentsOrderLike);
        if (info is { IsOpened: true })
        {
            info.Refresh();
            return;
        }

        // Reached only when the info window is about to open; refreshing an info window that is
        // already open leaves the squad editor alone.
        windowController.GetWindowType<UIEditSquadWindow>()?.KeepHeroOrder();
        windowController.OpenWindowType<UICharacterInfoWindow>(window => window.selectedCharacterId = response.characterId);
    }

    public void OnSetHeroScore(SetHeroScoreResponse response)
    {
        SetScore(response.myHeroScore, response.avgScore, response.totalEntry);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    public void OnSetHeroComment(SetHeroCommentResponse response)
    {
        SetComments(response.myHeroComment, response.heroCommentsOrderTime, response.heroCommentsOrderLike);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    public void OnLikeHeroComment(LikeHeroCommentResponse response)
    {
        // A like changes a single comment, so the two ordered lists are not replaced as they are
        // in SetComments.
        State.ChangeHeroScoreComment(response.heroComment);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    /// <summary>
    /// A null score is stored too. It replaces the score of the hero viewed before, which would
    /// otherwise be shown for this one.
    /// </summary>
    private static void SetScore(ServerHeroScore? mine, float average, int count)
    {
        State.MyHeroScore = mine;
        (State.avgHeroScore, State.totalHeroScoreEntry) = (average, count);
    }

    /// <summary>
    /// The newest and the most liked comments are kept as two separate lists, so both have to be
    /// set together to describe the same hero.
    /// </summary>
    private static void SetComments(ServerHeroComment? mine, List<ServerHeroComment> newest, List<ServerHeroComment> mostLiked)
    {
        State.MyHeroComment = mine;
        State.SetHeroCommentOrderTimeList(newest);
        State.SetHeroCommentOrderLikeList(mostLiked);
    }
}
