using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The score contest of a week. For requests that run alone.</summary>
internal static class BattleGrounds
{
    private const int Shown = 50;
    private const int Unranked = -1;

    /// <summary>What one is worth in the first round.</summary>
    private const int FallenEnemy = 1000;

    /// <summary>With a new week the old result waits for its reward.</summary>
    public static void Renew(Call call)
    {
        var modes = call.Player.Modes;
        if (ServerCalendar.WeekOf(modes.battleGroundSeason) == ServerCalendar.WeekOf(call.Time)) return;
        var best = modes.battleGround.bestScore;
        if (best > 0)
        {
            var rank = RankOf(call, best, ServerCalendar.WeekOf(modes.battleGroundSeason));
            modes.battleGroundBefore = new ServerPrevBattleGroundRanking { score = best, rank = rank };
            modes.battleGroundSeasonBefore = modes.battleGroundSeason;
        }

        (modes.battleGround.bestScore, modes.battleGroundSeason) = (0, call.Time);
    }

    public static ServerBattleGroundRankingInfo Ranking(Call call)
    {
        var (account, best) = (call.Player.Account, call.Player.Modes.battleGround.bestScore);
        var week = ServerCalendar.WeekOf(call.Time);
        var rank = best > 0 ? RankOf(call, best, week) : Unranked;
        return new ServerBattleGroundRankingInfo
        {
            myRank = rank,
            myScore = best,
            myRankInfo = new() { nickName = account.nickName, profilePortraitId = account.profilePortraitId, score = best, ranking = rank },
            topRankers = [.. Scores(call, week).OrderByDescending(one => one.Score).Take(Shown).Select(
                one => new ServerBattleGroundTopRanker { nickName = one.Person.Name, profilePortraitId = one.Person.PortraitId, score = one.Score })],
        };
    }

    private static int RankOf(Call call, int score, DateTime week) =>
        1 + Scores(call, week).Count(one => one.Person.Id != call.Player.Id && one.Score > score);

    private static IEnumerable<(Person Person, int Score)> Scores(Call call, DateTime week)
    {
        foreach (var computer in call.Realm.ComputerPlayers.All) yield return (computer, computer.BattlePower.battlePower / 100 * FallenEnemy);
        foreach (var card in Everybody.Cards(call))
            if (ScoreIn(card, week) is > 0 and var best) yield return (Person.Of(card, call.Realm.Players), best);
    }

    /// <summary>A player who has come since the week's end keeps that week's score as the former one.</summary>
    private static int ScoreIn(PlayerCard card, DateTime week) =>
        ServerCalendar.WeekOf(card.groundSeason) == week ? card.groundScore
        : ServerCalendar.WeekOf(card.groundSeasonBefore) == week ? card.groundScoreBefore
        : 0;
}
