using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetHeroScore(GetHeroScoreResponse answer)
    {
        var info = windowController.GetWindowType<UICharacterInfoWindow>();
        // Ignore the response if the player has moved on to another hero in the meantime.
        if (info is { IsOpened: true } && info.selectedCharacterId != answer.characterId) return;
        SetScore(answer.myHeroScore, answer.avgScore, answer.totalEntry);
        SetComments(answer.myHeroComment, answer.heroCommentsOrderTime, answer.heroCommentsOrderLike);
        if (info is { IsOpened: true })
        {
            info.Refresh();
            return;
        }

        windowController.GetWindowType<UIEditSquadWindow>()?.KeepHeroOrder();
        windowController.OpenWindowType<UICharacterInfoWindow>(window => window.selectedCharacterId = answer.characterId);
    }

    public void OnSetHeroScore(SetHeroScoreResponse answer)
    {
        SetScore(answer.myHeroScore, answer.avgScore, answer.totalEntry);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    public void OnSetHeroComment(SetHeroCommentResponse answer)
    {
        SetComments(answer.myHeroComment, answer.heroCommentsOrderTime, answer.heroCommentsOrderLike);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    public void OnLikeHeroComment(LikeHeroCommentResponse answer)
    {
        State.ChangeHeroScoreComment(answer.heroComment);
        windowController.RefreshWindow<UICharacterScoreWindow>();
    }

    private static void SetScore(ServerHeroScore? mine, float average, int count)
    {
        State.MyHeroScore = mine;
        (State.avgHeroScore, State.totalHeroScoreEntry) = (average, count);
    }

    private static void SetComments(ServerHeroComment? mine, List<ServerHeroComment> newest, List<ServerHeroComment> mostLiked)
    {
        State.MyHeroComment = mine;
        State.SetHeroCommentOrderTimeList(newest);
        State.SetHeroCommentOrderLikeList(mostLiked);
    }
}
