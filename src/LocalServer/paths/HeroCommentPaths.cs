/*
 * Stores each player's ratings, comments and likes in that player's own Opinions and merges them
 * with generated opinions of computer players whenever a hero is shown. The set and like handlers
 * check the hero, change the requesting player's Opinions, and then read everything again through
 * Scores or All, so that the answer includes the change. Averages and like totals are computed on
 * each request and aren't stored. A comment is identified by its author and hero together, which
 * works because SetComment keeps at most one per pair.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>
/// Handles the ratings and comments that players give to heroes. The client requests them whenever the player opens a hero's window.
/// </summary>
internal static class HeroCommentPaths
{
    private const int LongestComment = 120;
    /// <summary>
    /// Limits the two comment lists separately: up to 50 of the newest and up to 50 of the most
    /// liked, which may overlap.
    /// </summary>
    private const int Shown = 50;
    private const int BestScore = 5;
    /// <summary>
    /// Prefix of the text keys. OfComputers appends a number that starts at 1, for example
    /// HeroComment_5.
    /// </summary>
    private const string Comments = "HeroComment_";
    private const int CommentsOfComputers = 4;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetHeroScoreRequest, GetHeroScoreResponse>("/character/getHeroScore", Get);
        routes.AddShared<SetHeroScoreRequest, SetHeroScoreResponse>("/character/setHeroScore", SetScore);
        routes.AddShared<SetHeroCommentRequest, SetHeroCommentResponse>("/character/setHeroComment", SetComment);
        routes.AddShared<LikeHeroCommentRequest, LikeHeroCommentResponse>("/character/likeHeroComment", Like);
    }

    private static GetHeroScoreResponse Get(Call call, GetHeroScoreRequest request)
    {
        var (hero, opinions) = (request.characterId, call.Player.Opinions);
        Refusal.Unless(call.Data.GetCharacterData(hero) != null);
        // Scores puts the computer players' ratings before the real ones. For example, computer
        // player 4 rates hero 10 like this: 4 * 7 + 10 * 5 = 78, 78 % 11 = 1, 1 % 3 = 1, and 3 + 1
        // gives 4 stars. Average throws on an empty list, so these ratings also cover heroes that
        // no player has rated.
        var (scores, comments) = (Scores(call, hero), All(call, hero));
        return new GetHeroScoreResponse
        {
            myHeroScore = opinions.scores.Find(one => one.characterId == hero) ?? new() { accountId = call.Player.Id, characterId = hero },
            myHeroComment = opinions.comments.Find(one => one.characterId == hero) ?? new() { accountId = call.Player.Id, characterId = hero },
            heroCommentsOrderTime = ByTime(comments),
            heroCommentsOrderLike = ByLikes(comments),
            avgScore = (float)scores.Average(),
            totalEntry = scores.Count,
            characterId = hero,
        };
    }

    /// <summary>Saves the player's rating of a hero. Players can change a rating once a day.</summary>
    private static SetHeroScoreResponse SetScore(Call call, SetHeroScoreRequest request)
    {
        Refusal.Unless(call.Data.GetCharacterData(request.characterId) != null && request.score is >= 1 and <= BestScore);
        call.Player.Identity.isCritic = true;
        var own = call.Player.Opinions.scores;
        var score = own.Find(one => one.characterId == request.characterId);
        // Compares days instead of elapsed hours, so a rating can be changed as soon as
        // ServerCalendar counts a new day. A first rating has no earlier entry and passes.
        Refusal.If(
            score != null && ServerCalendar.DayOf(score.scoreUpdated) == ServerCalendar.DayOf(call.Time),
            ServerErrorCode.NOT_INIT_TIME_SET_HERO_SCORE);
        // The list and the variable hold the same object, so the values assigned next also reach
        // the stored entry, and Scores below already counts them.
        if (score == null) own.Add(score = new ServerHeroScore { accountId = call.Player.Id, characterId = request.characterId });
        (score.score, score.scoreUpdated) = (request.score, call.Time);
        var scores = Scores(call, request.characterId);
        return new SetHeroScoreResponse { myHeroScore = score, totalEntry = scores.Count, avgScore = (float)scores.Average() };
    }

    /// <summary>Saves the player's comment on a hero. An empty comment deletes the previous one.</summary>
    private static SetHeroCommentResponse SetComment(Call call, SetHeroCommentRequest request)
    {
        Refusal.Unless(call.Data.GetCharacterData(request.characterId) != null);
        // Must come before the check, so that the length limit and the later test for an empty
        // comment both see the cleaned text.
        request.comment = CodeHelper.DropInvisible(request.comment);
        Names.CheckLine(call.Data, request.comment, LongestComment);
        call.Player.Identity.isCritic = true;
        var own = call.Player.Opinions.comments;
        // Keeps at most one comment per hero and player. Likes refer to the author and hero, not
        // to the text, so they carry over to a rewritten comment.
        own.RemoveAll(one => one.characterId == request.characterId);
        var comment = new ServerHeroComment
        {
            accountId = call.Player.Id,
            characterId = request.characterId,
            nickName = call.Player.Account.nickName,
            comment = request.comment,
            commentUpdated = call.Time,
        };
        // An empty comment isn't stored, but the object is still returned as myHeroComment, so the
        // client gets a blank one instead of null.
        if (!string.IsNullOrWhiteSpace(request.comment)) own.Add(comment);
        var comments = All(call, request.characterId);
        return new SetHeroCommentResponse
        {
            heroCommentsOrderTime = ByTime(comments),
            heroCommentsOrderLike = ByLikes(comments),
            myHeroComment = comment,
        };
    }

    private static LikeHeroCommentResponse Like(Call call, LikeHeroCommentRequest request)
    {
        var likes = call.Player.Opinions.likes;
        Refusal.Unless(call.Data.GetCharacterData(request.characterId) != null);
        // All includes the comments of computer players, so those can be liked too.
        Refusal.Unless(All(call, request.characterId).Exists(one => one.accountId == request.accountId));
        call.Player.Identity.isCritic = true;
        // Liking the same comment again changes nothing and still succeeds. The like is saved with
        // the player who gives it, not with the comment.
        if (!likes.Exists(one => (one.accountId, one.characterId) == (request.accountId, request.characterId)))
            likes.Add(new Opinions.Like { accountId = request.accountId, characterId = request.characterId });
        // Reads the comments again, so the returned copy includes the like that was just added.
        return new LikeHeroCommentResponse { heroComment = All(call, request.characterId).Find(one => one.accountId == request.accountId) };
    }

    private static List<ServerHeroComment> ByTime(List<ServerHeroComment> comments) =>
        [.. comments.OrderByDescending(one => one.commentUpdated).Take(Shown)];

    /// <summary>
    /// Comments with equal likes are ordered from newest to oldest.
    /// </summary>
    private static List<ServerHeroComment> ByLikes(List<ServerHeroComment> comments) =>
        [.. comments.OrderByDescending(one => one.likeCount).ThenByDescending(one => one.commentUpdated).Take(Shown)];

    /// <summary>
    /// Returns the ratings, comments and likes of all players. Adds the requesting player, whose first comment may not be saved yet.
    /// </summary>
    private static List<Opinions> Everyones(Call call) => [.. call.Realm.Players.Critics.Union([call.Player]).Select(player => player.Opinions)];

    /// <summary>Returns all ratings of a hero. Each computer player gives the hero a fixed rating of three to five stars.</summary>
    private static List<int> Scores(Call call, int hero) =>
    [
        .. call.Realm.ComputerPlayers.All.Select(one => 3 + (one.Id % 11 * 7 + hero * 5) % 11 % 3),
        .. Everyones(call).SelectMany(one => one.scores).Where(one => one.characterId == hero).Select(one => one.score),
    ];

    /// <summary>
    /// Builds new comment objects for the answer, so the totals and the requesting player's own
    /// mark are never written into the stored comments. Otherwise likes would be added again on
    /// each request.
    /// </summary>
    private static List<ServerHeroComment> All(Call call, int hero)
    {
        var everyones = Everyones(call);
        // Groups the likes by the comment's author. A lookup returns an empty group for an unknown
        // key, so a comment without likes adds 0.
        var likes = everyones.SelectMany(one => one.likes).Where(one => one.characterId == hero).ToLookup(one => one.accountId);
        var own = call.Player.Opinions.likes;
        return [.. OfComputers(call, hero).Concat(everyones.SelectMany(one => one.comments).Where(one => one.characterId == hero))
            .Select(one => new ServerHeroComment
            {
                accountId = one.accountId,
                characterId = hero,
                nickName = one.nickName,
                comment = one.comment,
                commentUpdated = one.commentUpdated,
                likeCount = one.likeCount + likes[one.accountId].Count(),
                isAlreadyLikeMe = own.Exists(like => (like.accountId, like.characterId) == (one.accountId, hero)),
            })];
    }

    /// <summary>
    /// Generates four comments by arithmetic instead of storing them. The same hero keeps the same
    /// authors, texts and base likes while the player and text lists stay unchanged.
    /// </summary>
    private static IEnumerable<ServerHeroComment> OfComputers(Call call, int hero)
    {
        var (people, texts) = (call.Realm.ComputerPlayers.All, call.Realm.Texts);
        for (var i = 0; i < CommentsOfComputers; i++)
        {
            var person = people[(hero * 11 + i * 7) % people.Count];
            // Text numbers start at 1. With 12 texts, hero 10 uses (40 to 43) % 12 + 1, which is
            // texts 5 to 8. Math.Max prevents a division by zero when there are no texts.
            var text = 1 + (hero * CommentsOfComputers + i) % Math.Max(1, texts.CountOf(Comments));
            // The date falls 1 to 30 days before today and moves along with it. The minus applies
            // before the remainder, which keeps its sign in C#: hero 10 with i = 0 gives -10 - 1,
            // so 11 days ago. Its base likes are 1, 4, 7 and 1.
            yield return new ServerHeroComment
            {
                accountId = person.Id,
                characterId = hero,
                nickName = person.NameFor(call),
                comment = texts.Get(Comments + text, call.Player.Identity.language),
                commentUpdated = ServerCalendar.Stamp(call.Now.Date.AddDays(-(hero + i * 5) % 30 - 1)),
                likeCount = (hero + i * 3) % 9,
            };
        }
    }
}
