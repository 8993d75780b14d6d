using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class SeasonPasses
{
    public static ServerSeasonPassReward? Of(Call call, SeasonPassType type) =>
        call.Player.Tasks.passRewards.Find(pass => pass.SeasonPassType == type);

    /// <summary>One record for each kind of pass. A new season begins with nothing.</summary>
    public static void Renew(Call call)
    {
        foreach (var type in new[] { SeasonPassType.Season, SeasonPassType.Stage })
        {
            var season = call.Data.GetSeasonPassReward()
                .Find(row => row.SeasonPassType == type && row.StartDateTime <= call.Now && call.Now < row.EndDateTime);
            if (Of(call, type) is { } pass && pass.seasonId == (season?.Id ?? 0)) continue;
            call.Player.Tasks.passRewards.RemoveAll(one => one.SeasonPassType == type);
            call.Player.Tasks.passRewards.Add(Begin(type, season));
            call.Player.Tasks.passQuests.RemoveAll(one => one.SeasonPassType == type);
            if (season != null) call.Player.Tasks.passQuests.AddRange(call.Data.GetSeasonPassQuest(type).Select(row => Begin(row, season)));
        }
    }

    private static ServerSeasonPassReward Begin(SeasonPassType type, ClientSeasonPassReward? season) => new()
    {
        passType = (int)type,
        seasonId = season?.Id ?? 0,
        startDate = season == null ? 0 : ServerCalendar.Stamp(season.StartDateTime),
        endDate = season == null ? 0 : ServerCalendar.Stamp(season.EndDateTime),
    };

    private static ServerSeasonPassQuest Begin(ClientSeasonPassQuest row, ClientSeasonPassReward season) => new()
    {
        id = row.Id,
        seasonId = season.Id,
        passType = (int)row.SeasonPassType,
        startDate = ServerCalendar.Stamp(season.StartDateTime),
        endDate = ServerCalendar.Stamp(season.EndDateTime),
    };
}
