using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class SeasonPasses
{
    public static ServerSeasonPassReward? Of(Call call, SeasonPassType type) =>
        call.Player.Tasks.passRewards.Find(pass => pass.SeasonPassType == type);

    /// <summary>Adds the points of finished but unclaimed quests to the season pass that each quest belongs to.</summary>
    public static void Collect(Call call, List<ClientSeasonPassQuest> quests)
    {
        foreach (var row in quests.Where(call.Quests.IsWaiting))
        {
            call.Player.Tasks.passQuests.Find(one => one.id == row.Id)!.rewarded = 1;
            if (Of(call, row.SeasonPassType) is { } pass) pass.questPoint = Counts.Sum(pass.questPoint, row.RewardCount);
        }
    }

    /// <summary>Replaces the player's season passes when the season changes. The player has one pass of each type.</summary>
    public static void Renew(Call call)
    {
        foreach (var type in new[] { SeasonPassType.Season, SeasonPassType.Stage })
        {
            var season = call.Data.GetSeasonPassReward()
                .Find(row => row.SeasonPassType == type && row.StartDateTime <= call.Now && call.Now < row.EndDateTime);
            if (Of(call, type) is { } pass)
            {
                // The window shows the time left, so an update that changes a season's dates must also change the pass.
                if (season != null && pass.seasonId == season.Id) SetDates(pass, season);
                // Keep the pass if no season is running and the pass's season hasn't begun, because this means that the clock is or was wrong.
                if (pass.seasonId == (season?.Id ?? 0) || (season == null && call.Time < pass.startDate)) continue;
                SendUncollectedRewards(call, pass);
            }

            call.Player.Tasks.passRewards.RemoveAll(one => one.SeasonPassType == type);
            call.Player.Tasks.passRewards.Add(Begin(type, season));
            call.Player.Tasks.passQuests.RemoveAll(one => one.SeasonPassType == type);
            if (season != null) call.Player.Tasks.passQuests.AddRange(call.Data.GetSeasonPassQuest(type).Select(row => Begin(row, season)));
        }

        // If the clock is wrong, a season can end and start again. Players who bought its pass keep it, because it is sold only once.
        foreach (var pass in call.Player.Tasks.passRewards.Where(pass => HasBought(call, pass.seasonId))) pass.isBuyPremium = 1;
    }

    private static bool HasBought(Call call, int seasonId)
    {
        var product = call.Data.GetSeasonPassProduct(seasonId);
        return call.Player.Trade.buyCounts.Exists(one => one.buyCount > 0 && one.productId == product);
    }

    /// <summary>Mails everything that the player has earned in the season but not collected.</summary>
    private static void SendUncollectedRewards(Call call, ServerSeasonPassReward pass)
    {
        Collect(call, call.Data.GetSeasonPassQuest(pass.SeasonPassType));
        var steps = new SeasonPassSteps(call.Data, pass);
        Mailbox.SendUncollected(call, "Mail_SeasonPass", steps.Waiting);
        pass.normalStep = steps.Free.Where(steps.IsWaiting).Select(static row => row.Step).Append(pass.normalStep).Max();
        Mailbox.Send(call.Player, call.Now, "Mail_SeasonPass", RewardType.Gold, 0, steps.SurplusGold, Mailbox.DaysForUncollected);
    }

    private static ServerSeasonPassReward Begin(SeasonPassType type, ClientSeasonPassReward? season)
    {
        var pass = new ServerSeasonPassReward { passType = (int)type, seasonId = season?.Id ?? 0 };
        if (season != null) SetDates(pass, season);
        return pass;
    }

    private static void SetDates(ServerSeasonPassReward pass, ClientSeasonPassReward season) =>
        (pass.startDate, pass.endDate) = (ServerCalendar.Stamp(season.StartDateTime), ServerCalendar.Stamp(season.EndDateTime));

    private static ServerSeasonPassQuest Begin(ClientSeasonPassQuest row, ClientSeasonPassReward season) => new()
    {
        id = row.Id,
        seasonId = season.Id,
        passType = (int)row.SeasonPassType,
        startDate = ServerCalendar.Stamp(season.StartDateTime),
        endDate = ServerCalendar.Stamp(season.EndDateTime),
    };
}
