/*
 * Checks guild membership, ranks, search, attendance and raids with several players on one server.
 * Client acts as account 1, named Robin, while Peer objects send raw requests by path as other
 * accounts; both change the same guilds, so the order of their requests matters. Ask on Client
 * returns the error code, with the default value meaning success. Raid and attendance rules depend
 * on how long a member has belonged to the guild, so tests move Now between joining and fighting.
 */
namespace Karvex.LocalServer.Tests;

public sealed class GuildTests : RichPlayer
{
    /// <summary>
    /// A second player, created anew for each test on that test's server.
    /// </summary>
    private readonly Peer peer;

    public GuildTests() => peer = new Peer(Server.Address, "Marion");

    [Fact]
    public void Players_can_create_and_join_guilds_and_appoint_a_new_leader()
    {
        // With this join type, a join request becomes an application that somebody with the right
        // to do so must accept.
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Accept, "1@1"));
        var guild = Get<GetGuildResponse>(it => it.GetGuild()).guild!;
        Assert.Equal(guild.id, Client.FreshStore().account.guildId);
        Assert.True(peer.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id }).isApplication);
        var other = new Peer(Server.Address, "Wren");
        other.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        // Accepts Marion alone. Wren's application stays open for the checks that follow.
        Get<AcceptGuildApplicationResponse>(it => it.AcceptGuildApplication(peer.Id, true));
        // Applications are only shown to members who may accept them.
        Assert.Equal([other.Id], Get<GetGuildMemberResponse>(it => it.GetGuildMember()).guildApplications.Select(static one => one.accountId));
        Assert.Empty(peer.Ask<GetGuildMemberResponse>("/guild/getGuildMember", new { }).guildApplications);
        // All applications end when the player joins a guild, even if the player leaves it again.
        var open = Server.Realm.Guilds.Cards.First(one => one.joinType == (int)GuildJoinType.GuildJoin_Immediately);
        // Wren enters a different guild that admits players at once, which must withdraw the
        // application to this one.
        other.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = open.id });
        var members = Get<GetGuildMemberResponse>(it => it.GetGuildMember());
        Assert.Equal(["Robin", "Marion"], members.guildMembers.Select(static one => one.memberName));
        Assert.Empty(members.guildApplications);
        other.Ask<LeaveGuildResponse>("/guild/leaveGuild", new { });
        Assert.Empty(Get<GetGuildMemberResponse>(it => it.GetGuildMember()).guildApplications);
        // A leader cannot leave while Marion is still a member; leadership has to be handed over
        // first.
        Refused(ServerErrorCode.DONT_LEAVE_GUILD_LEADER_MEMBER_EXIST, it => it.LeaveGuild());

        // Leadership can pass to an aide but not to an ordinary member, hence the two appointments
        // in this order.
        Refused(ServerErrorCode.DO_NOT_APPOINT_GUILD_LEADER_NOT_AIDE, it => it.AppointGuildPosition((ulong)peer.Id, GuildPositionType.Guild_Leader));
        Get<AppointGuildPositionResponse>(it => it.AppointGuildPosition((ulong)peer.Id, GuildPositionType.Guild_Aide));
        Get<AppointGuildPositionResponse>(it => it.AppointGuildPosition((ulong)peer.Id, GuildPositionType.Guild_Leader));
        // The handover took the leader's rights from the client, which can now leave the guild.
        Refused(ServerErrorCode.NOT_GUILD_AUTHORITY, it => it.BanishGuildMember((ulong)peer.Id));
        Get<LeaveGuildResponse>(it => it.LeaveGuild());
        Assert.Equal(0, Store.account.guildId);
        // The clock has not moved since leaving, so the waiting time before joining again is still
        // running.
        Refused(ServerErrorCode.NOT_GUILD_REJOIN_TIME, it => it.JoinGuild(guild.id));
    }

    [Fact]
    public void A_guild_gets_a_new_leader_when_the_account_of_the_old_leader_is_deleted()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        var aide = new Peer(Server.Address, "Wren");
        // Marion joins before Wren. As Wren is the one made aide, the test can tell succession by
        // rank from succession by time of joining.
        foreach (var member in new[] { peer, aide })
            member.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
        Get<AppointGuildPositionResponse>(it => it.AppointGuildPosition((ulong)aide.Id, GuildPositionType.Guild_Aide));
        Assert.Equal(default, Client.Ask(it => it.DeleteAccount()));
        // The member with the highest rank becomes the leader.
        foreach (var (leader, members) in new[] { (aide, 2), (peer, 1) })
        {
            // The first pass sees the guild after Robin's deletion: Wren leads two members. The
            // pass ends by deleting Wren, so the second finds Marion alone as leader. The order of
            // the pairs must follow this succession.
            var left = leader.Ask<GetGuildResponse>("/guild/getGuild", new { });
            Assert.Equal((members, leader.Id), (left.guildMembers.Count, left.guild!.leaderId));
            Assert.Equal((int)GuildPositionType.Guild_Leader, left.guildMembers.Find(one => one.memberId == (ulong)leader.Id)!.position);
            leader.Ask<HttpResponse>("/account/deleteAccount", new { });
        }
    }

    [Theory]
    [InlineData(GuildPositionType.Guild_Aide, 2, ServerErrorCode.EXCEED_GUILD_AIDE_COUNT)]
    [InlineData(GuildPositionType.Guild_Guard, 3, ServerErrorCode.EXCEED_GUILD_GUARD_COUNT)]
    public void The_number_of_members_with_a_high_rank_is_limited(GuildPositionType rank, int most, ServerErrorCode refusal)
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        // Runs one step past the limit. For aides, where most is 2, the members with i = 0 and 1
        // are appointed and the one with i = 2 is refused.
        for (var i = 0; i <= most; i++)
        {
            var member = new Peer(Server.Address, $"Wren{i}");
            member.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
            Assert.Equal(i < most ? default : refusal, Client.Ask(it => it.AppointGuildPosition((ulong)member.Id, rank)));
        }
    }

    [Fact]
    public void A_raid_boss_that_another_member_is_fighting_cannot_be_attacked_for_ten_minutes()
    {
        const int Boss = 1;
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        peer.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
        // Members may not fight on the day they join, so a day must pass before either player can
        // start a raid.
        Now += TimeSpan.FromDays(1);
        peer.Ask<StartGuildRaidResponse>("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = Boss });
        Now += TimeSpan.FromMinutes(9);
        // Nine minutes after Marion's start the boss is still held. The next step brings the total
        // to eleven, past the limit of ten.
        Refused(ServerErrorCode.ALREADY_STARED_GUILD_RAID, it => it.StartGuildRaid(Boss));
        Now += TimeSpan.FromMinutes(2);
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(Boss));
    }

    [Fact]
    public void Players_removed_from_their_guild_during_a_raid_battle_still_get_the_reward_for_it()
    {
        const int Boss = 1, Damage = 50_000_000;
        // Here Marion leads the guild and the client is the member who gets removed.
        var guild = peer.Ask<CreateGuildResponse>(
            "/guild/createGuild", new CreateGuildRequest { name = "Lantern", emblemInfo = "1@1", joinType = 1 }).guild!;
        // The first pass finishes the battle while the client has no guild, and the reward is
        // paid. The second finishes it after the client has joined another guild, and the report
        // is refused.
        foreach (var isInNextGuild in new[] { false, true })
        {
            Get<JoinGuildResponse>(it => it.JoinGuild(guild.id));
            Now += TimeSpan.FromDays(1);
            Get<StartGuildRaidResponse>(it => it.StartGuildRaid(Boss));
            // Member 1 is the client, whose battle has started but is not finished yet.
            peer.Ask<BanishGuildMemberResponse>("/guild/banishGuildMember", new BanishGuildMemberRequest { memberId = 1 });
            peer.Ask<StartGuildRaidResponse>("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = Boss }); // The boss is free again.
            // Also lets the ten-minute hold of Marion's battle run out before the next pass starts
            // the same boss.
            Now += TimeSpan.FromDays(1);
            var coins = Store.GetItemStackCount(ItemType.GuildCoin);
            if (isInNextGuild)
            {
                // Excludes the guild that the player was removed from, since returning there would
                // test something else.
                Get<JoinGuildResponse>(it => it.JoinGuild(Server.Realm.Guilds.Cards.First(one => one.id != guild.id).id));
                Refused(ServerErrorCode.INVALID_REQUEST, it => it.FinishGuildRaid(Boss, Damage));
                continue;
            }

            Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(Boss, Damage));
            Assert.True(Store.GetItemStackCount(ItemType.GuildCoin) > coins);
        }
    }

    [Fact]
    public void An_exact_match_comes_first_in_the_guild_search()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Owls", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        // The query is in lower case, so matching ignores case. Both names contain it, but the one
        // that equals it must come first.
        Assert.Equal(["Owls", "Attic Owls"], Get<SearchGuildResponse>(it => it.SearchGuild("owls")).guilds.Select(static one => one.name));
    }

    [Fact]
    public void Guilds_of_computer_players_have_a_name_in_each_language_that_nobody_else_can_take()
    {
        // The client has not chosen Korean, yet the Korean name of a computer guild is still
        // taken.
        Refused(ServerErrorCode.DUPLICATED_GUILD_NAME, it => it.CreateGuild("다락방 부엉이", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        // This request tells the server Marion's language, and the searches and ranking that
        // follow depend on it.
        peer.Ask<GetContentsAlarmResponse>("/lobby/getContentsAlarm", new GetContentsAlarmRequest { language = (int)SystemLanguage.Korean });
        Assert.Equal("다락방 부엉이", Assert.Single(Search("부엉이")).name);
        // A guild founded by a player keeps its one name in all languages, so it is found under
        // that name here too.
        Assert.Equal("Lantern", Assert.Single(Search("lantern")).name);
        Assert.Contains("다락방 부엉이",
            peer.Ask<GetGuildRaidRankingResponse>("/guild/getGuildRaidRanking", new { }).guildRaidRanking.Select(static one => one.name));

        List<ServerGuild> Search(string name) => peer.Ask<SearchGuildResponse>("/guild/searchGuild", new SearchGuildRequest { name = name }).guilds;
    }

    [Fact]
    public void New_guild_members_can_check_in_and_join_raids_from_their_second_day()
    {
        // A recommended guild already has computer players as members, whose attendance and damage
        // serve as a comparison below.
        var guild = Get<GetGuildResponse>(it => it.GetGuild()).recommendGuilds[0];
        Get<JoinGuildResponse>(it => it.JoinGuild(guild.id));
        Refused(ServerErrorCode.DO_NOT_ACTIVE_GUILD_JOIN_DAY, it => it.AttendGuild());
        var newcomers = Get<GetGuildMemberResponse>(it => it.GetGuildMember()).guildMembers
            .Where(static one => one.attendanceState == GuildAttendanceState.UnableToAttend);
        // Account 1 is the sole newcomer; the other members joined earlier and are not blocked.
        Assert.Equal([1ul], newcomers.Select(static one => one.memberId));
        Refused(ServerErrorCode.CANT_STARTED_TODAY_REG_TIME, it => it.StartGuildRaid(1));
        // The notification dot must agree with the refusal above and stay off while the player
        // cannot fight.
        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isGuildRaid);

        Now += TimeSpan.FromDays(1);
        Assert.True(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isGuildRaid);
        // Remembers the time, because the clock jumps to the end of the week for one check and
        // must return before the attendance and raid steps.
        var today = Now;
        Now = new(2026, 3, 8, 14, 30, 0); // Half an hour before the end of the week.
        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isGuildRaid);
        Now = today;
        Assert.Equal(GuildAttendanceState.NotAttend, Attendance());
        Get<AttendGuildResponse>(it => it.AttendGuild());
        Assert.Equal(GuildAttendanceState.AlreadyAttended, Attendance());
        Refused(ServerErrorCode.NOT_PASSED_ATTENDANCE_TIME, it => it.AttendGuild());
        var raids = Get<GetGuildRaidResponse>(it => it.GetGuildRaid()).guildRaids;
        var boss = raids[0].bossId;
        // The other members are computer players, and have already dealt damage.
        var before = Damage();
        Assert.All(raids, static raid => Assert.True(raid.damage > 0));
        // The guild's ranking value must equal the sum over its bosses. The cast to long keeps
        // large totals from exceeding the int range.
        Assert.Equal(before, raids.Sum(static raid => (long)raid.damage));
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(boss));
        // Two rewards are expected: the boss's own, and the one from the first score band whose
        // minimum does not exceed 5000.
        var (own, band) = (ClientDataStore.Instance.GetGuildRaid(boss)!, ClientDataStore.Instance.GetGuildRaidRewards().Find(static row => 5000 >= row.MinScore)!);
        var (gold, items) = (Store.account.gold, Store.GetItemStackCount(own.RewardId));
        var finished = Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(boss, 5000));
        Assert.Equal((1, 5000), ((int)finished.guildMemberRaids[0].memberId, finished.guildMemberRaids[0].damage));
        // The item total joins the boss's own count and the band's item count, while gold comes
        // from the band alone.
        Assert.Equal((own.RewardCount + CountOf(RewardType.Item), CountOf(RewardType.Gold)),
            (Store.GetItemStackCount(own.RewardId) - items, Store.account.gold - gold));
        ReportsAgain(it => it.FinishGuildRaid(boss, 5000));
        // A different score for a finished battle is refused, so a result cannot be raised
        // afterwards.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.FinishGuildRaid(boss, 6000));
        // The damage rises by 5000 once, although that score was reported more than once. The
        // first value makes sure that the guild had damage to begin with.
        Assert.Equal((true, 5000), (before > 0, Damage() - before));
        // The notification dot stays until all raids of the day are fought.
        foreach (var next in (int[])[boss, raids[1].bossId, raids[1].bossId])
        {
            // One fight against the first boss is already done. This list adds one more against it
            // and two against the second, so the dot is checked after one, two and three fights
            // and must be gone after the fourth.
            Assert.True(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isGuildRaid);
            Get<StartGuildRaidResponse>(it => it.StartGuildRaid(next));
            Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(next, 1));
        }

        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isGuildRaid);
        // Adds fights from a second day, so that the week ends with more damage than the first
        // day's total.
        Now += TimeSpan.FromDays(1);
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(boss));
        Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(boss, 1));
        // This is seven days after the first raid day, so a new week has begun. Ranking and bosses
        // must agree on the new total, which differs from the earlier one.
        Now += TimeSpan.FromDays(6);
        var anew = Get<GetGuildRaidResponse>(it => it.GetGuildRaid()).guildRaids.Sum(static raid => (long)raid.damage);
        Assert.Equal(anew, Damage());
        Assert.NotEqual(before, anew);

        GuildAttendanceState Attendance() =>
            Get<GetGuildMemberResponse>(it => it.GetGuildMember()).guildMembers.Find(static one => one.memberId == 1)!.attendanceState;

        // Pairs the two parallel lists by index. The band must contain the type: otherwise IndexOf
        // gives -1 and the lookup throws.
        int CountOf(RewardType type) => band.RewardCounts[band.RewardTypes.IndexOf(type)];

        // Finds the guild in the ranking by name, so the name on the card must be the one that the
        // client is shown.
        long Damage()
        {
            var own = Server.Realm.Guilds.CardOf(Store.account.guildId).name;
            return Get<GetGuildRaidRankingResponse>(it => it.GetGuildRaidRanking()).guildRaidRanking.Find(one => one.name == own)!.damage;
        }
    }
}
