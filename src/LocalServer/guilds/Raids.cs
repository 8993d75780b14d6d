using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Guilds;

/// <summary>The rules of guild raids: bosses that the members of a guild fight together for a week.</summary>
internal static class Raids
{
    private const int EntriesPerDay = 2;

    /// <summary>The weekly damage of a computer player per point of battle power. Real players need two or three battles to deal as much.</summary>
    private const int DamageForPower = 30;
    private static readonly TimeSpan longestBattle = TimeSpan.FromMinutes(10);

    /// <summary>Ranks the guilds, mails the rewards to everyone who has dealt damage, even to former members, and resets the raids.</summary>
    public static void EndWeek(Call call, long weekEnd)
    {
        var guilds = call.Realm.Guilds.All.OrderByDescending(guild => DamageOf(call, guild, weekEnd)).ToList();
        var ranking = new Ranking(guilds.Select(guild => DamageOf(call, guild, weekEnd)));
        HashSet<int> paid = [];
        // Players who have fought for several guilds get only the best reward.
        foreach (var guild in guilds.Where(guild => guild.raids.Count > 0))
        {
            var rank = ranking.PlaceOf(DamageOf(call, guild, weekEnd));
            if (RankingRewards.Find(call.Data.GetGuildRaidRankingRewardData(), rank, ranking.Count) is { } row)
                foreach (var fighter in guild.memberRaids.Where(one => one.damage > 0).Select(one => one.memberId))
                    if (paid.Add(fighter) && call.Other((ulong)fighter) is { } player) RankingRewards.Send(call, player, "Mail_GuildRaid", row);
            guild.raids.Clear();
            guild.memberRaids.Clear();
            guild.card.totalDamage = 0;
        }
    }

    /// <summary>Returns the damage that the guild has dealt during the week, including the damage of its computer players.</summary>
    public static long DamageOf(Call call, Guild guild, long weekEnd) =>
        guild.card.totalDamage + DamageOfComputers(call, guild.members, weekEnd);

    /// <summary>Returns the player's guild with this week's records for all raid bosses. On a new day, refills the members' attempts.</summary>
    public static Guild Open(Call call)
    {
        var guild = Membership.OwnGuild(call);
        GiveBack(call, guild);
        var (bosses, weekEnd) = (call.Data.GetGuildRaids(), ServerCalendar.EndOfWeek(call.Time));
        if (guild.raids.Count == 0)
            guild.raids = [.. bosses.Select((row, i) => new ServerGuildRaid { bossId = row.Id, damage = (int)DamageOfComputers(call, FightersOf(i), weekEnd) })];
        foreach (var boss in bosses)
            if (Find(guild, call.Player.Id, boss.Id) == null) guild.memberRaids.Add(Begin(call, boss.Id));
        if (ServerCalendar.DayOf(guild.raidDay) != ServerCalendar.DayOf(call.Time))
        {
            guild.raidDay = call.Time;
            guild.memberRaids.ForEach(one => (one.entranceCount, one.setFormationCount) = (one.entranceCountMax, ChangesPerDay(call)));
        }

        return guild;

        // Assigns the members to the bosses in turn, starting with a different boss each week.
        IEnumerable<ServerGuildMember> FightersOf(int boss) =>
            guild.members.Where((_, place) => (place + ServerCalendar.WeekOf(call.Time).DayOfYear / 7) % bosses.Count == boss);
    }

    /// <summary>Refunds the attempt for a raid battle that was never fought.</summary>
    /// <remarks>
    /// <see cref="Rules.BattleEntries.GiveBack"/> can't refund the attempt itself, because guilds must only be changed within
    /// <see cref="Realm.RunAlone"/>. It saves the boss's id, and this method refunds the attempt later.
    /// </remarks>
    private static void GiveBack(Call call, Guild guild)
    {
        var contacts = call.Player.Contacts;
        if (contacts.unfoughtBoss != 0 && Find(guild, call.Player.Id, contacts.unfoughtBoss) is { } own)
            (own.entranceCount, contacts.raided) = (own.entranceCount + 1, 0);
        contacts.unfoughtBoss = 0;
    }

    public static ServerGuildMemberRaid Own(Call call, Guild guild, int bossId) => Find(guild, call.Player.Id, bossId) ?? throw new Refusal();

    /// <summary>Returns all raid records, the player's own first, because the client uses the first record of each boss.</summary>
    public static List<ServerGuildMemberRaid> OwnFirst(Call call, Guild guild) =>
        [.. guild.memberRaids.OrderByDescending(one => one.memberId == call.Player.Id)];

    /// <summary>Uses up one of the player's daily formation changes for this boss. Refuses the request if none is left.</summary>
    public static void TakeChange(Call call, SavedFormationBattleMode formation) =>
        Refusal.Unless(Own(call, Open(call), formation.GetRaidBossId()).setFormationCount-- > 0);

    /// <summary>Starts a battle against a boss. Refuses the request if another member has been fighting this boss for less than ten minutes.</summary>
    public static void Start(Call call, Guild guild, int bossId)
    {
        Refusal.Unless(GuildRights.TakesPart(Membership.Own(call), call.Now), ServerErrorCode.CANT_STARTED_TODAY_REG_TIME);
        WeeklyModes.NeedOpen(call);
        var raid = guild.raids.Find(one => one.bossId == bossId) ?? throw new Refusal();
        var isFought = raid.battleState != 0 && raid.lastBattleMemberId != call.Player.Id
            && call.Other((ulong)raid.lastBattleMemberId) is { Battle: { kind: Players.BattleKind.GuildRaid } battle }
            && battle.subId == bossId && Math.Abs(call.Time - battle.started) < longestBattle.TotalMilliseconds;
        Refusal.If(isFought, ServerErrorCode.ALREADY_STARED_GUILD_RAID);
        (raid.battleState, raid.lastBattleMemberId) = (1, call.Player.Id);
    }

    public static void UseEntry(Call call, int bossId)
    {
        var guild = Open(call);
        var own = Own(call, guild, bossId);
        Refusal.Unless(own.entranceCount > 0, ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
        own.entranceCount--;
        if (!guild.memberRaids.Exists(one => one.memberId == own.memberId && one.entranceCount > 0)) call.Player.Contacts.raided = call.Time;
    }

    public static void Finish(Call call, Guild guild, int bossId, int damage)
    {
        var (raid, own) = (guild.raids.Find(one => one.bossId == bossId) ?? throw new Refusal(), Own(call, guild, bossId));
        raid.battleState = 0;
        raid.damage = Counts.Sum(raid.damage, damage);
        own.damage = Counts.Sum(own.damage, damage);
        guild.card.totalDamage += damage;
    }

    /// <summary>Gives two rewards: one that depends on the damage and, if there was any damage, a fixed one for the boss.</summary>
    public static void Reward(Call call, int bossId, int damage)
    {
        var rows = call.Data.GetGuildRaidRewards();
        // The rows are sorted by damage, highest first.
        var band = rows.Find(row => damage >= row.MinScore) ?? rows[^1];
        call.Goods.Give(band.RewardTypes, band.RewardIds, band.RewardCounts);
        if (damage > 0 && call.Data.GetGuildRaid(bossId) is { } boss) call.Goods.Give(boss.ERewardType, boss.RewardId, boss.RewardCount);
    }

    private static long DamageOfComputers(Call call, IEnumerable<ServerGuildMember> members, long weekEnd) =>
        members.Sum(one => (long)(call.Realm.ComputerPlayers.Find(one.memberId)?.PowerIn(weekEnd) ?? 0)) * DamageForPower;

    private static int ChangesPerDay(Call call) => call.Data.GetGameConfigValueInt("MaxGuildRaidSetFormationCount");

    private static ServerGuildMemberRaid? Find(Guild guild, int memberId, int bossId) =>
        guild.memberRaids.Find(one => one.memberId == memberId && one.bossId == bossId);

    private static ServerGuildMemberRaid Begin(Call call, int bossId) => new()
    {
        memberId = call.Player.Id,
        bossId = bossId,
        entranceCount = EntriesPerDay,
        entranceCountMax = EntriesPerDay,
        setFormationCount = ChangesPerDay(call),
    };
}
