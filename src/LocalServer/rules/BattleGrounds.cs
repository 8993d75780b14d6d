using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Rules;

/// <summary>The score contest of a week. For requests that run alone.</summary>
internal static class BattleGrounds
{
    private const int Shown = 50;
    private const int Unranked = -1;

    /// <summary>With a new week the old result waits for its reward.</summary>
    public static void Renew(Call call)
    {
        var modes = call.Player.Modes;
        if (ServerCalendar.WeekOf(modes.battleGroundSeason) == ServerCalendar.WeekOf(call.Time)) return;
        var best = modes.battleGround.bestScore;
        if (modes.battleGroundSeason != 0 && best > 0)
            modes.battleGroundBefore = new ServerPrevBattleGroundRanking { score = best, rank = RankOf(call, best) };
        (modes.battleGround.bestScore, modes.battleGroundSeason) = (0, call.Time);
    }

    public static ServerBattleGroundRankingInfo Ranking(Call call)
    {
        var (account, best) = (call.Player.Account, call.Player.Modes.battleGround.bestScore);
        var rank = best > 0 ? RankOf(call, best) : Unranked;
        return new ServerBattleGroundRankingInfo
        {
            myRank = rank,
            myScore = best,
            myRankInfo = new() { nickName = account.nickName, profilePortraitId = account.profilePortraitId, score = best, ranking = rank },
            topRankers = [.. Scores(call).OrderByDescending(one => one.Score).Take(Shown).Select(
                one => new ServerBattleGroundTopRanker { nickName = one.Person.Name, profilePortraitId = one.Person.PortraitId, score = one.Score })],
        };
    }

    private static int RankOf(Call call, int score) => 1 + Scores(call).Count(one => one.Person.Id != call.Player.Id && one.Score > score);

    private static IEnumerable<(Person Person, int Score)> Scores(Call call)
    {
        foreach (var computer in call.Realm.ComputerPlayers.All) yield return (computer, computer.BattlePower.battlePower / 20);
        foreach (var id in call.Realm.Players.Ids)
        {
            var player = call.Realm.Players.Find(id)!;
            var isRunning = ServerCalendar.WeekOf(player.Modes.battleGroundSeason) == ServerCalendar.WeekOf(call.Time);
            if (player.HasAccount && isRunning && player.Modes.battleGround.bestScore is > 0 and var best) yield return (Person.Of(player), best);
        }
    }
}
