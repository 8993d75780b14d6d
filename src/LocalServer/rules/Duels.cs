/*
 * Keeps one status per duel mode in the player's data, with the score, the attempts and the counts
 * of wins and losses. Renew creates these statuses and refills them, so it must have run before a
 * lookup through Of, which otherwise refuses the request. A duel uses an attempt through PayEntry,
 * and Finish later turns its result into a score change and a record. EndWeek ranks players and
 * computer players together, mails the rewards and resets the counts for the next week.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Manages the scores, attempts and rewards in both duel modes. Every week has a new ranking.</summary>
internal static class Duels
{
    private const int FirstScore = 1000;
    /// <summary>
    /// Written to both the remaining extra attempts and their maximum, so it also sets the limit
    /// that the status reports.
    /// </summary>
    private const int ExtraEntries = 5;
    private const int Records = 20;

    private static readonly PvPType[] types = [PvPType.Normal, PvPType.TotalWar];

    public static ServerPvPStatus Of(Call call, PvPType type) => call.Player.Modes.pvp.Find(one => one.pvpType == (int)type) ?? throw new Refusal();

    /// <summary>
    /// Every kind except TotalWar is treated as the normal duel mode, so callers must pass a duel
    /// kind.
    /// </summary>
    public static ServerPvPStatus Of(Call call, BattleKind kind) => Of(call, kind == BattleKind.TotalWar ? PvPType.TotalWar : PvPType.Normal);

    public static BattleKind KindOf(PvPType type) => type == PvPType.TotalWar ? BattleKind.TotalWar : BattleKind.PvP;

    /// <summary>Refills the attempts and the formation changes in both duel modes. Called on a player's first request of a day.</summary>
    public static void Renew(Call call)
    {
        foreach (var type in types)
        {
            var status = call.Player.Modes.pvp.Find(one => one.pvpType == (int)type);
            // Only a new status gets the first score. An existing one keeps its score and counts,
            // because the daily refill must not touch the weekly ranking.
            if (status == null) call.Player.Modes.pvp.Add(status = new ServerPvPStatus { pvpType = (int)type, score = FirstScore });
            // The attempts are set, not added, so unused ones don't carry over to the next day.
            status.entranceCount = call.Data.GetGameConfigValueInt("MaxPvPEntranceCount");
            status.additionalEntranceCount = status.additionalEntranceCountMax = ExtraEntries;
            status.setFormationCount = call.Data.GetGameConfigValueInt("MaxPvPSetFormationCount");
        }
    }

    /// <summary>Uses up an attempt. Free attempts are used first, then extra attempts, which cost gems.</summary>
    public static (EntryPayment Payment, int Price) PayEntry(Call call, BattleKind kind)
    {
        var status = Of(call, kind);
        if (status.entranceCount > 0)
        {
            status.entranceCount--;
            // The payment kind and the amount together describe what was taken: one free attempt
            // here, or the gem price for an extra attempt below.
            return (EntryPayment.Duel, 1);
        }

        Refusal.Unless(status.additionalEntranceCount > 0, ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
        var gems = call.Prices.ExtraDuel;
        call.Goods.PayGem(gems);
        status.additionalEntranceCount--;
        return (EntryPayment.ExtraDuel, gems);
    }

    /// <summary>Mails the rewards to all players who have fought, and moves their scores halfway back to the initial score.</summary>
    public static void EndWeek(Call call, List<Player> players)
    {
        // Clears last week's results for all players, including those who didn't fight, so that
        // nobody keeps an outdated result.
        players.ForEach(static one => one.Modes.pvpBefore.Clear());
        foreach (var type in types)
        {
            // Built once per mode, before the loop below changes any status. A card without a
            // score in this mode counts as 0.
            var ranking = new Ranking(call.Realm.Players.Cards.Select(card => (long)card.scores.GetValueOrDefault(type))
                .Concat(call.Realm.ComputerPlayers.All.Select(one => (long)one.Scores[type])));
            foreach (var player in players)
                if (player.Modes.pvp.Find(one => one.pvpType == (int)type) is { } status && status.HasFought())
                    EndWeek(call, player, status, ranking.PlaceOf(status.score));
        }
    }

    /// <summary>
    /// The result and the reward use the old score, so both must come before the reset. A score of
    /// 1300 then becomes 1150, and one of 800 becomes 900.
    /// </summary>
    private static void EndWeek(Call call, Player player, ServerPvPStatus status, int rank)
    {
        var type = (PvPType)status.pvpType;
        player.Modes.pvpBefore.Add(new ServerPrevPvPStatus { pvpType = status.pvpType, score = status.score, rank = rank });
        if (call.Data.GetPvpWeekendReward(type, rank, status.score) is { } reward) Send(call, player, type, reward);
        (status.score, status.winCount, status.loseCount) = ((status.score + FirstScore) / 2, 0, 0);
    }

    /// <summary>
    /// EndWeek zeroes both counts, so this stays false until the next win or loss.
    /// </summary>
    public static bool HasFought(this ServerPvPStatus status) => status.winCount + status.loseCount > 0;

    public static int RankOf(Call call, PvPType type)
    {
        var own = Of(call, type).score;
        // Only strictly higher scores count, so equal scores share a place: with 1200, 1100 and
        // 1100, both players with 1100 are second.
        return 1 + Everybody.All(call).Count(one => one.Id != call.Player.Id && one.Scores.GetValueOrDefault(type) > own);
    }

    /// <summary>Records the result of a duel and returns the change in the player's score. Victories over stronger opponents earn more.</summary>
    public static int Finish(Call call, PvPType type, PvPResult result, int rivalId)
    {
        const float MaxScoreChange = 40;
        var (status, rival) = (Of(call, type), Everybody.Find(call, (ulong)rivalId));
        var rivalScore = rival?.Scores.GetValueOrDefault(type, FirstScore) ?? FirstScore;
        // The expected result is 0.5 for equal scores, so a win gives 20 points and a loss takes
        // 20. Against a rival with 400 points more it is about 0.09: a win gives 36 and a loss
        // takes only 4.
        var expected = 1 / (1 + MathF.Pow(10, (rivalScore - status.score) / 400f));
        var reached = result switch { PvPResult.Win => 1f, PvPResult.Draw => 0.5f, _ => 0f };
        // The lower limit keeps the score from falling below 0: a player with 10 points who would
        // lose 20 loses 10, and that smaller change is also what is recorded and returned.
        var change = Math.Max(-status.score, (int)MathF.Round(MaxScoreChange * (reached - expected)));
        status.score += change;
        if (result == PvPResult.Win) status.winCount++;
        if (result == PvPResult.Lose) status.loseCount++;
        Record(call, rival, type, result, status.score, change);
        return change;
    }

    /// <summary>Returns the player's recent duels, with the names of computer players in the player's current language.</summary>
    public static List<ServerPvPRecentRecord> RecordsOf(Call call)
    {
        var records = call.Player.Modes.pvpRecords;
        // Only computer players are renamed, in the saved records themselves. Other opponents keep
        // the name stored when the duel ended.
        foreach (var record in records)
            if (call.Realm.ComputerPlayers.Find(record.opponentId) is { } rival) record.nickName = rival.NameFor(call);
        return records;
    }

    private static void Record(Call call, Person? rival, PvPType type, PvPResult result, int score, int change)
    {
        var records = call.Player.Modes.pvpRecords;
        // The newest record comes first. If the rival can't be found, the record is still added,
        // with id 0 and an empty name.
        records.Insert(0, new ServerPvPRecentRecord
        {
            opponentId = (ulong)(rival?.Id ?? 0),
            accountId = (ulong)call.Player.Id,
            nickName = rival?.NameFor(call) ?? "",
            exp = rival?.Exp ?? 0,
            profilePortraitId = rival?.PortraitId ?? 0,
            battleTime = call.Time,
            result = (int)result,
            pvpType = (int)type,
            currentScore = score,
            changeScore = change,
        });
        // One record is added per call, so removing the one at this index, the oldest, is enough
        // to keep the limit.
        if (records.Count > Records) records.RemoveAt(Records);
    }

    private static void Send(Call call, Player to, PvPType type, ClientPvpWeekendRewardBase reward)
    {
        var title = type == PvPType.TotalWar ? "Mail_TotalWar" : "Mail_Duel";
        Mailbox.Send(to, call.Now, title, reward.ERewardType1, reward.RewardId1, reward.RewardCount1);
        Mailbox.Send(to, call.Now, title, reward.ERewardType2, reward.RewardId2, reward.RewardCount2);
    }
}
