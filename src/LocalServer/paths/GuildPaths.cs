/*
 * Handles a guild from its founding to the departure of its members, and also searches and
 * recommendations. Guilds live in call.Realm.Guilds and are shared by all players, so Card makes a
 * personal copy before names or texts are adapted to one player. Join either enters an open guild
 * directly or leaves an application through Apply, which guild officers answer in
 * GuildMemberPaths. Create and Configure share CheckLook for the greeting, emblem and join type.
 * Membership does the actual entering and leaving.
 */
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests for founding, finding, joining and leaving a guild.</summary>
internal static class GuildPaths
{
    private const int LongestName = 16;
    private const int LongestGreeting = 80;
    /// <summary>
    /// Limits both the search results and the recommendations.
    /// </summary>
    private const int Recommended = 10;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetGuildRequest, GetGuildResponse>("/guild/getGuild", Get);
        routes.AddShared<CreateGuildRequest, CreateGuildResponse>("/guild/createGuild", Create);
        routes.AddShared<JoinGuildRequest, JoinGuildResponse>("/guild/joinGuild", Join);
        routes.AddShared<LeaveGuildRequest, LeaveGuildResponse>("/guild/leaveGuild", Leave);
        routes.AddShared<ConfigGuildRequest, ConfigGuildResponse>("/guild/ConfigGuild", Configure);
        routes.AddShared<SearchGuildRequest, SearchGuildResponse>(
            "/guild/searchGuild", (call, request) => new() { guilds = Find(call, request.name) });
        routes.AddShared<RefreshRecommendGuildRequest, RefreshRecommendGuildResponse>(
            "/guild/refreshRecommendGuild", (call, _) => new() { recommendGuilds = Recommend(call) });
    }

    /// <summary>
    /// Returns a copy of a guild's card for the player. Computer players' guilds get a translated name and greeting, and can be joined immediately.
    /// </summary>
    public static ServerGuild Card(Call call, ServerGuild card)
    {
        // Writing the card as JSON and reading it back gives a separate object. Without this, the
        // translated name and greeting would end up in the shared card and reach players with
        // other languages.
        var copy = Storage.Json.Read<ServerGuild>(Storage.Json.Write(card));
        copy.name = ComputerGuilds.NameFor(call, card);
        // Uses the same test as Join, so a guild shown as open can really be entered without an
        // application.
        if (IsOpen(call, card)) copy.joinType = (int)GuildJoinType.GuildJoin_Immediately;
        // The greetings of computer players' guilds are saved as text keys.
        if (card.greeting.StartsWith(ComputerGuilds.GreetingKey))
            copy.greeting = call.Realm.Texts.Get(card.greeting, call.Player.Identity.language);
        return copy;
    }

    /// <summary>Whether players can join without applying. Computer players never answer applications, so their guilds are always open.</summary>
    private static bool IsOpen(Call call, ServerGuild card) =>
        card.joinType == (int)GuildJoinType.GuildJoin_Immediately || call.Realm.ComputerPlayers.Find((ulong)card.leaderId) != null;

    private static GetGuildResponse Get(Call call, GetGuildRequest request)
    {
        // A guildId of 0 means that the player has no guild. The response then has an empty guild
        // instead of null, along with guilds to join.
        if (call.Player.Account.guildId == 0) return new GetGuildResponse { guild = new ServerGuild(), recommendGuilds = Recommend(call) };
        var guild = Membership.OwnGuild(call);
        // The ranking is 1 plus the number of guilds with more exp, so equal guilds share a rank:
        // guilds with 500, 300 and 300 exp get ranks 1, 2 and 2.
        return new GetGuildResponse
        {
            guild = Card(call, guild.card),
            guildMembers = Membership.Look(call, guild),
            guildApplications = Membership.ApplicationsFor(call, guild),
            myGuildRanking = 1 + call.Realm.Guilds.Cards.Count(one => one.exp > guild.card.exp),
        };
    }

    private static CreateGuildResponse Create(Call call, CreateGuildRequest request)
    {
        Membership.NeedFree(call, call.Player, ServerErrorCode.ALREADY_EXIST_GUILD);
        Names.CheckLine(call.Data, request.name, LongestName);
        // Spaces at the ends don't count here, so a single letter between spaces has length 1 and
        // is refused.
        Refusal.Unless(request.name.Trim().Length >= 2, ServerErrorCode.INVALID_MIN_CHARACTER_COUNT_NICKNAME);
        // Compares without regard to case, and also with the names of computer players' guilds,
        // which ComputerGuilds checks separately.
        Refusal.If(
            call.Realm.Guilds.Cards.Any(one => one.name.Equals(request.name, StringComparison.OrdinalIgnoreCase))
            || ComputerGuilds.HaveName(call.Realm.Texts, request.name),
            ServerErrorCode.DUPLICATED_GUILD_NAME);
        CheckLook(call, request.greeting, request.emblemInfo, request.joinType);
        // The payment comes after all checks on the name and look, so a refused name or emblem
        // costs no gems, and before the guild is created.
        call.Goods.PayGem(call.Prices.NewGuild);
        var guild = call.Realm.Guilds.Create(request.name);
        (guild.card.greeting, guild.card.emblemInfo, guild.card.joinType) = (request.greeting, request.emblemInfo, request.joinType);
        (guild.card.leaderId, guild.card.maxMemberCount) = (call.Player.Id, Membership.MostMembers);
        // The founder enters like any other member, only with the rank of leader. This comes after
        // the card is filled, so Enter already finds the leader and the member limit on it.
        Membership.Enter(call, guild, call.Player.Id, GuildPositionType.Guild_Leader);
        return new CreateGuildResponse { guild = guild.card, guildMembers = Membership.Look(call, guild) };
    }

    private static JoinGuildResponse Join(Call call, JoinGuildRequest request)
    {
        Membership.NeedFree(call, call.Player, ServerErrorCode.ALREADY_EXIST_GUILD);
        // The pattern also rejects a guild without members, so an abandoned guild counts as not
        // existing.
        var guild = call.Realm.Guilds.Find(request.guildId) is { members.Count: > 0 } found ? found : throw new Refusal(ServerErrorCode.NOT_EXIST_GUILD);
        // Comes before the test for open guilds, so a full guild takes no applications either.
        Refusal.Unless(guild.members.Count < guild.card.maxMemberCount, ServerErrorCode.EXCEED_GUILD_MEMBER_COUNT);
        // A guild that isn't open only records an application. The player stays without a guild
        // until an officer accepts it.
        if (!IsOpen(call, guild.card))
        {
            Apply(call, guild);
            return new JoinGuildResponse { isApplication = true };
        }

        Membership.Enter(call, guild, call.Player.Id, GuildPositionType.Guild_Normal);
        // Comes after Enter, so that the account sent to the player already contains the guild.
        call.Goods.TellAccount();
        return new JoinGuildResponse { guild = Card(call, guild.card), guildMembers = Membership.Look(call, guild) };
    }

    private static void Apply(Call call, Guild guild)
    {
        var account = call.Player.Account;
        // Removes the player's earlier application, so a guild holds at most one from each player
        // and applying again starts a new period. Expired applications of others are cleared at
        // the same time.
        guild.applications.RemoveAll(one => one.accountId == call.Player.Id || one.expireTime <= call.Time);
        // Name, portrait and exp are stored as they are now, so the guild sees them as they were
        // when the player applied. The application expires after 7 days.
        guild.applications.Add(new ServerGuildApplication
        {
            guildId = guild.card.id,
            accountId = call.Player.Id,
            applicationTime = call.Time,
            expireTime = ServerCalendar.Stamp(call.Now.AddDays(7)),
            name = account.nickName,
            profilePortraitId = account.profilePortraitId,
            accountExp = account.exp,
        });
    }

    private static LeaveGuildResponse Leave(Call call, LeaveGuildRequest request)
    {
        var guild = Membership.OwnGuild(call);
        // The leader can leave only as the last member. With others still in the guild, it would
        // be left without its leader.
        Refusal.If(
            guild.card.leaderId == call.Player.Id && guild.members.Count > 1, ServerErrorCode.DONT_LEAVE_GUILD_LEADER_MEMBER_EXIST);
        Membership.Leave(call, guild, call.Player.Id);
        call.Goods.TellAccount(); // Sends the account, which no longer contains the guild.
        return new LeaveGuildResponse();
    }

    private static ConfigGuildResponse Configure(Call call, ConfigGuildRequest request)
    {
        Refusal.Unless(Membership.RankOf(Membership.Own(call)).CanConfig(), ServerErrorCode.NOT_GUILD_AUTHORITY);
        CheckLook(call, request.greeting, request.emblemInfo, request.joinType);
        // This is the guild's saved card, not a copy from Card, so the assignment below changes it
        // for everyone.
        var card = Membership.OwnGuild(call).card;
        (card.greeting, card.emblemInfo, card.joinType) = (request.greeting, request.emblemInfo, request.joinType);
        return new ConfigGuildResponse { greeting = request.greeting, emblemInfo = request.emblemInfo, joinType = request.joinType };
    }

    private static void CheckLook(Call call, string greeting, string emblem, int joinType)
    {
        // Control characters, which include line breaks and tabs, get an error code of their own
        // before the general text check.
        Refusal.If(greeting.Any(char.IsControl), ServerErrorCode.INVALID_CHARACTER_IN_GREETING);
        Names.CheckLine(call.Data, greeting, LongestGreeting, ServerErrorCode.EXCEED_GUILD_GREETING_CHARACTER_COUNT);
        // The join type arrives as a plain number, and a cast accepts any number, so undefined
        // values have to be refused here.
        Refusal.Unless(Enum.IsDefined((GuildJoinType)joinType));
        // An emblem is a pattern id and a background id joined by @. The text 3@12 means pattern 3
        // and background 12, while 3 alone or 3@12@5 doesn't split into exactly two parts and is
        // refused.
        var isEmblem = emblem.Split('@') is [var pattern, var background]
            && HasPart(call, GuildEmblemImageType.Pattern, pattern) && HasPart(call, GuildEmblemImageType.Background, background);
        Refusal.Unless(isEmblem, ServerErrorCode.INVALID_GUILD_EMBLEM_INFO);
    }

    /// <summary>
    /// Compares ids as text, so nothing has to be parsed: letters or an empty part simply match no
    /// row. The layer must fit too, so a background's id isn't accepted as a pattern.
    /// </summary>
    private static bool HasPart(Call call, GuildEmblemImageType layer, string id) =>
        call.Data.GetEmblemData().Exists(row => row.EImageType == layer && row.Id.ToString() == id);

    /// <summary>
    /// Searches the names that this player sees, including translated ones. Shorter names come
    /// first because they are closer to the search text: a search for fox lists Fox before Foxes.
    /// An empty text is contained in every name and returns the ten shortest.
    /// </summary>
    private static List<ServerGuild> Find(Call call, string name) =>
        [.. call.Realm.Guilds.Cards.Select(card => (Name: ComputerGuilds.NameFor(call, card), Card: card))
            .Where(one => one.Name.Contains(name, StringComparison.OrdinalIgnoreCase))
            .OrderBy(one => one.Name.Length).ThenBy(one => one.Name).Take(Recommended).Select(one => Card(call, one.Card))];

    private static List<ServerGuild> Recommend(Call call)
    {
        // Leaves out full guilds, then removes random ones until ten are left: of 12 open guilds,
        // 2 go. Those that stay keep the order of their ids. With ten or fewer, nothing is
        // removed.
        var open = call.Realm.Guilds.Cards.Where(one => one.memberCount < one.maxMemberCount).OrderBy(one => one.id).ToList();
        while (open.Count > Recommended) open.Remove(call.Chance.Pick(open));
        return open.ConvertAll(one => Card(call, one));
    }
}
