using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>Simulates a guild member, who checks in with the guild every day and fights the guild's bosses.</summary>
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

        if (day == joined) return; // There is nothing to do on the day of joining.
        home.Try("/guild/attendGuild", new AttendGuildRequest());
        for (var boss = 1; boss <= Bosses; boss++) FightBoss(boss, day);
    }

    /// <summary>Fights the boss in a real battle once a week. On all other days, reports the same damage without a battle.</summary>
    private void FightBoss(int boss, int day)
    {
        if (day % Days == boss || damage[boss - 1] == 0) damage[boss - 1] = ventures.Raid(boss);
        home.Try("/guild/getGuildRaid", new GetGuildRaidRequest());
        while (home.Try("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = boss }))
            home.Try("/guild/FinishGuildRaid", new FinishGuildRaidRequest { bossId = boss, damage = damage[boss - 1] });
    }
}
