using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>Life in a guild that he has found: he greets the others every day and fights their bosses.</summary>
internal sealed class Fellowship(Home home, Ventures ventures)
{
    private const int Days = 7, Bosses = 2;

    private readonly int[] damage = new int[Bosses];
    private int joined;

    public void Visit(int day)
    {
        if (home.Account.guildId == 0)
        {
            var guilds = home.Ask<GetGuildResponse>("/guild/getGuild", new GetGuildRequest()).recommendGuilds;
            home.Try("/guild/joinGuild", new JoinGuildRequest { guildId = guilds[0].id });
            joined = day;
        }

        if (day == joined) return; // The first day has nothing for him yet.
        home.Try("/guild/attendGuild", new AttendGuildRequest());
        for (var boss = 1; boss <= Bosses; boss++) FightBoss(boss, day);
    }

    /// <summary>Once a week it is fought out. The other fights go as that one went.</summary>
    private void FightBoss(int boss, int day)
    {
        if (day % Days == boss || damage[boss - 1] == 0) damage[boss - 1] = ventures.Raid(boss);
        home.Try("/guild/getGuildRaid", new GetGuildRaidRequest());
        while (home.Try("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = boss }))
            home.Try("/guild/FinishGuildRaid", new FinishGuildRaidRequest { bossId = boss, damage = damage[boss - 1] });
    }
}
