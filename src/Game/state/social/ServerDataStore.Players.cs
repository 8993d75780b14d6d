/*
 * Stores what the player sees of others in chat, hero reviews and the battle power ranking. Hero
 * comments are held in two lists, one by time and one by likes, and GetCharacterComments picks one
 * of them by sort type and filters it by hero. Nothing here sorts: the order is the one in which
 * the lists were set. ChangeHeroScoreComment updates both lists, so that the two views show the
 * same text.
 */
using System.Diagnostics.CodeAnalysis;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.Global;

/// <summary>Data about other players: blocked chat users, comments on heroes, and rankings.</summary>
public sealed partial class ServerDataStore
{
    public List<ServerChatBlockUser> GetChatBlockUsers() => chatBlockUsers;

    public void SetChatBlockUsers(List<ServerChatBlockUser> users) => chatBlockUsers = users;

    public void RemoveChatBlockUser(ulong blockId) => chatBlockUsers.RemoveAll(user => user.blockId == blockId);

    public ServerOtherAccount GetOtherAccountInfo() => otherAccount;

    public void SetOtherAccount(ServerOtherAccount? account) => otherAccount = account ?? new();

    /// <summary>
    /// Assigning null resets the score to a new, empty record, so null never reaches the field
    /// through this setter.
    /// </summary>
    [AllowNull]
    public ServerHeroScore MyHeroScore { get => myHeroScore; set => myHeroScore = value ?? new(); }

    [AllowNull]
    public ServerHeroComment MyHeroComment { get => myHeroComment; set => myHeroComment = value ?? new(); }

    public float AvgHeroScore { get => avgHeroScore; set => avgHeroScore = value; }

    public int TotalHeroScoreEntry { get => totalHeroScoreEntry; set => totalHeroScoreEntry = value; }

    public void SetHeroCommentOrderTimeList(List<ServerHeroComment> comments) => heroCommentDataOrderTime = comments;

    public void SetHeroCommentOrderLikeList(List<ServerHeroComment> comments) => heroCommentDataOrderLike = comments;

    /// <summary>Replaces the comment in the lists that already contain it.</summary>
    public void ChangeHeroScoreComment(ServerHeroComment? comment)
    {
        if (comment == null) return;
        ReplaceComment(heroCommentDataOrderTime, comment);
        ReplaceComment(heroCommentDataOrderLike, comment);
    }

    /// <summary>
    /// The result is a new list in the order of the chosen source, but it shares the comment
    /// records with it. An unlisted sort type gives an empty list.
    /// </summary>
    public List<ServerHeroComment> GetCharacterComments(int characterId, CharacterScoreSortType sortType) => sortType switch
    {
        CharacterScoreSortType.RecentTime => heroCommentDataOrderTime.FindAll(one => one.characterId == characterId),
        CharacterScoreSortType.LikeCount => heroCommentDataOrderLike.FindAll(one => one.characterId == characterId),
        _ => [],
    };

    public List<ServerBattlePowerRanking> GetBattlePowerRanking() => battlePowerRankings;

    public void SetBattlePowerRankings(List<ServerBattlePowerRanking> rankings) => battlePowerRankings = rankings;

    public int GetMyBattlePowerRanking() => myBattlePowerRank;

    public void SetMyBattlePowerRank(int rank) => myBattlePowerRank = rank;

    /// <summary>
    /// A comment is identified by its author and hero together, because one account can comment on
    /// several heroes. The new comment takes over the old one's index, so a comment at index 3
    /// stays there even if its likes have changed.
    /// </summary>
    private static void ReplaceComment(List<ServerHeroComment> comments, ServerHeroComment comment)
    {
        var index = comments.FindIndex(one => one.accountId == comment.accountId && one.characterId == comment.characterId);
        if (index >= 0) comments[index] = comment;
    }
}
