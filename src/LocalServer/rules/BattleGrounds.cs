using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>
/// The battleground, a weekly contest for the highest score. Use this class only within <see cref="Realm.RunAlone"/>, because it reads other players'
/// state.
/// </summary>
internal static class BattleGrounds
{
    private const int Shown = 50;
    private const int Unranked = -1;

    /// <summary>The score that a player gets for an enemy defeated in the first round.</summary>
    private const int FallenEnemy = 1000;

    /// <summary>
    /// A computer player defeats one enemy for every <see cref="PowerForEnemy"/> points of battle power above <see cref="PowerWithoutScore"/>.
    /// </summary>
    private const int PowerForEnemy = 80, PowerWithoutScore = 10_000;

    /// <summary>Ends the week. Players get their reward when they open the battleground, or by mail a week later.</summary>
    public static void EndWeek(Call call, List<Player> players, long weekEnd)
    {
        var ranking = new Ranking(Scores(call, call.Realm.Players.Cards, weekEnd).Select(static one => (long)one.Score));
        foreach (var player in players)
        {
            if (TakeReward(call, player) is { } row) RankingRewards.Send(call, player, "Mail_BattleGround", row);
            var (modes, best) = (player.Modes, player.Modes.battleGround.bestScore);
            if (best > 0) modes.battleGroundBefore = new ServerPrevBattleGroundRanking { score = best, rank = ranking.PlaceOf(best) };
            modes.battleGround.bestScore = 0;
        }
    }

    /// <summary>Marks the player's reward for the last week as claimed.</summary>
    /// <returns>The row in the reward table, or null if there is no reward or it was already claimed.</returns>
    public static ClientRankingReward? TakeReward(Call call, Player player)
    {
        var before = player.Modes.battleGroundBefore;
        if (before is not { reward: false, score: > 0 }) return null;
        before.reward = true;
        var everybody = call.Realm.ComputerPlayers.All.Count + call.Realm.Players.Count;
        return RankingRewards.Find(call.Data.GetBattleGroundRankingReward(), before.rank, everybody);
    }

    public static ServerBattleGroundRankingInfo Ranking(Call call)
    {
        var (account, best) = (call.Player.Account, call.Player.Modes.battleGround.bestScore);
        var scores = Scores(call, Everybody.Cards(call), ServerCalendar.EndOfWeek(call.Time)).ToList();
        var rank = best > 0 ? 1 + scores.Count(one => one.Person.Id != call.Player.Id && one.Score > best) : Unranked;
        return new ServerBattleGroundRankingInfo
        {
            myRank = rank,
            myScore = best,
            myRankInfo = new() { nickName = account.nickName, profilePortraitId = account.profilePortraitId, score = best, ranking = rank },
            topRankers = [.. scores.OrderByDescending(one => one.Score).Take(Shown).Select(one => new ServerBattleGroundTopRanker
            {
                nickName = one.Person.NameFor(call), profilePortraitId = one.Person.PortraitId, score = one.Score,
            })],
        };
    }

    private static IEnumerable<(Person Person, int Score)> Scores(Call call, IEnumerable<PlayerCard> cards, long weekEnd)
    {
        foreach (var card in cards)
            if (card.groundScore > 0) yield return (Person.Of(card, call.Realm.Players), card.groundScore);
        foreach (var computer in call.Realm.ComputerPlayers.All) yield return (computer, ScoreOf(computer, weekEnd));
    }

    /// <summary>Returns the score of a computer player. The strongest gets no more than a player who loses in the last round.</summary>
    private static int ScoreOf(Person computer, long weekEnd) =>
        (computer.PowerIn(weekEnd) - PowerWithoutScore) / PowerForEnemy * FallenEnemy;
}
