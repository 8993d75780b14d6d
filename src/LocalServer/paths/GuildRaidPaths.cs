/*
 * Answers the client's guild raid requests: showing the raids, starting and finishing boss
 * battles, and ranking guilds. Add registers the handlers, and those that show or change raids get
 * their guild from Raids.Open. A battle spans two requests: Start opens it with the boss id as its
 * subId, and Finish closes it and accepts the result only for that same boss. The class keeps no
 * state of its own.
 */
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class GuildRaidPaths
{
    /// <summary>
    /// Highest damage that Finish accepts for one battle, inclusive: 100,000,000 passes, while
    /// 100,000,001 and negative values are refused.
    /// </summary>
    private const int GreatestDamage = 100_000_000;
    private const int Ranked = 50;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetGuildRaidRequest, GetGuildRaidResponse>("/guild/getGuildRaid", Get);
        routes.Add<GetGuildRaidBossRequest, GetGuildRaidBossResponse>(
            "/guild/getGuildRaidBoss", (call, request) => new() { formation = SavedFormations.Of(call.Player, request.saveBattleMode) });
        routes.AddShared<StartSetRaidFormationRequest, StartSetRaidFormationResponse>("/guild/startSetFormation", StartFormation);
        routes.AddShared<StartGuildRaidRequest, StartGuildRaidResponse>("/guild/startGuildRaid", Start);
        routes.AddReport<FinishGuildRaidRequest, FinishGuildRaidResponse>("/guild/FinishGuildRaid", Finish, isAlone: true);
        routes.AddShared<GetGuildRaidRankingRequest, GetGuildRaidRankingResponse>("/guild/getGuildRaidRanking", GetRanking);
    }

    private static GetGuildRaidResponse Get(Call call, GetGuildRaidRequest request)
    {
        var guild = Raids.Open(call);
        return new GetGuildRaidResponse { guildRaids = guild.raids, guildMemberRaids = Raids.OwnFirst(call, guild) };
    }

    private static StartSetRaidFormationResponse StartFormation(Call call, StartSetRaidFormationRequest request)
    {
        var guild = Raids.Open(call);
        // Requires a count above zero for this boss, but doesn't lower the count here.
        Refusal.Unless(Raids.Own(call, guild, request.bossId).setFormationCount > 0);
        return new StartSetRaidFormationResponse { bossId = request.bossId, guildMemberRaids = Raids.OwnFirst(call, guild) };
    }

    private static StartGuildRaidResponse Start(Call call, StartGuildRaidRequest request)
    {
        var guild = Raids.Open(call);
        // Looks up the scene first, so a boss without one is refused before Raids.Start and
        // Battles.Open are called.
        var scene = call.Data.GetBattleScene().Find(row => row.ESceneType == SceneType.GuildRaidBoss && row.SubId == request.bossId)
            ?? throw new Refusal();
        Raids.Start(call, guild, request.bossId);
        Battles.Open(call, BattleKind.GuildRaid, scene.Id, presetId: 0, subId: request.bossId);
        return new StartGuildRaidResponse { guildRaids = guild.raids, guildMemberRaids = Raids.OwnFirst(call, guild), bossId = request.bossId };
    }

    private static FinishGuildRaidResponse Finish(Call call, FinishGuildRaidRequest request)
    {
        // Checked before Battles.Close, so a refused damage value doesn't reach the step that
        // closes the battle.
        Refusal.Unless(request.damage is >= 0 and <= GreatestDamage);
        Refusal.Unless(Battles.Close(call, BattleKind.GuildRaid).subId == request.bossId);
        // Must stay above the guild check: a player who has lost the guild still gets the reward,
        // and only the guild's part is skipped.
        Raids.Reward(call, request.bossId, request.damage);
        // The player may have been removed from the guild during the battle.
        if (call.Player.Account.guildId == 0) return new FinishGuildRaidResponse { damage = request.damage };
        var guild = Raids.Open(call);
        Raids.Finish(call, guild, request.bossId, request.damage);
        return new FinishGuildRaidResponse { guildRaids = guild.raids, guildMemberRaids = Raids.OwnFirst(call, guild), damage = request.damage };
    }

    /// <summary>
    /// Computes the damage of all guilds for the week of the call, then sorts and keeps the top 50.
    /// Guilds without damage aren't filtered out, and ties keep their order from Guilds.All because
    /// the sort is stable.
    /// </summary>
    private static GetGuildRaidRankingResponse GetRanking(Call call, GetGuildRaidRankingRequest request) => new()
    {
        guildRaidRanking =
        [
            .. call.Realm.Guilds.All.Select(guild => new ServerGuildRaidRanking
            {
                name = ComputerGuilds.NameFor(call, guild.card),
                damage = Raids.DamageOf(call, guild, ServerCalendar.EndOfWeek(call.Time)),
                emblemInfo = guild.card.emblemInfo,
                memberCount = guild.card.memberCount,
                maxMemberCount = guild.card.maxMemberCount,
            }).OrderByDescending(static one => one.damage).Take(Ranked),
        ],
    };
}
