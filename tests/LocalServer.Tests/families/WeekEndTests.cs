/*
 * Tests what the server mails when a week, a guild raid or a summon ends. Robin is player 1 and
 * plays through the client, while Marion is a Peer that sends her requests directly to the server.
 * A test sets up results with real requests or Server.Change, moves Now past the end, and sends a
 * request that lets the server settle what is due. Mails reads a mailbox directly from the
 * server's state, so that looking at it sends no request and can't cause a settlement itself.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Weekly rewards reach every player exactly once, even players who don't come back.</summary>
public sealed class WeekEndTests : RichPlayer
{
    /// <summary>
    /// Both players get the same damage and battleground score, so that their mails differ only by
    /// their duel scores.
    /// </summary>
    private const int Boss = 1, Damage = 50_000_000, Score = 9_000_000;

    private readonly Peer marion;

    /// <summary>Marion fights in the same guild as Robin, but then stays away for months.</summary>
    public WeekEndTests()
    {
        marion = new Peer(Server.Address, "Marion");
        Server.MakeRich(marion.Id);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(70)]
    public void Every_player_receives_the_weekly_rewards_of_all_competitive_modes(int days)
    {
        // Comes first because it moves the clock by a day. The scores are then set within the week
        // that is about to end.
        FightForGuild();
        Server.Change(1, player => SetScores(player, duels: 1300));
        Server.Change(marion.Id, player => SetScores(player, duels: 5000));
        // New mails are added at the end, so skipping this many leaves those of the week's end.
        var before = (Robin: Mails(1).Count, Marion: Mails(marion.Id).Count);

        Now += TimeSpan.FromDays(days);
        Get<GetShopResponse>(it => it.GetShop()); // Any first request of the new week will do.
        // 1300 duel points are worth 150 gems, and Marion's 5000 are worth 1500. The raid pays
        // both the same. The result for 70 days equals that for 7, because only one of those weeks
        // had any results.
        Assert.Equal(["Mail_Duel Gem 150", "Mail_Duel Item 300", "Mail_GuildRaid Gem 1000", "Mail_GuildRaid Item 1000"], Mails(1).Skip(before.Robin));
        // Marion has sent no request since the raid, so Robin's request alone must have settled
        // her rewards.
        Assert.Equal(["Mail_Duel Gem 1500", "Mail_Duel Item 3000", "Mail_GuildRaid Gem 1000", "Mail_GuildRaid Item 1000"],
            Mails(marion.Id).Skip(before.Marion));

        // Robin opens the battleground and claims his reward at once. Marion gets hers by mail.
        Get<GetBattleGroundResponse>(it => it.GetBattleGround());
        Get<RewardBattleGroundRankingResponse>(it => it.RewardBattleGroundRanking());
        // Two more weeks with requests for duels and raids must not repeat the rewards that were
        // already paid.
        for (var week = 0; week < 2; week++)
        {
            Now += TimeSpan.FromDays(7);
            Get<GetPvPStatusResponse>(it => it.GetPvPStatus(PvPType.Normal));
            Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        }

        // Still the four mails from above, because a battleground reward that was claimed isn't
        // mailed as well.
        Assert.Equal(4, Mails(1).Count - before.Robin);
        Assert.Equal(["Mail_BattleGround Gem 1000", "Mail_BattleGround Item 40"], Mails(marion.Id).Skip(before.Marion + 4));
        Now += TimeSpan.FromDays(100);
        // Four mails for duels and raid and two for the battleground make 6. This time Marion asks
        // for herself, which must not add or remove any even after 100 days.
        Assert.Equal(6, marion.Ask<GetMailResponse>("/lobby/getMails", new { }).mails.Count(mail => mail.titleNameKeys is not ("Mail_Welcome" or "Mail_Quest")));
    }

    [Fact]
    public void The_battleground_reward_is_based_on_the_rank_shown_before_the_week_ended()
    {
        Server.Change(1, static player => player.Modes.battleGround.bestScore = 900_000);
        // Has to be read before the week ends, as it is the ranking that the reward must match.
        var seen = Get<GetBattleGroundResponse>(it => it.GetBattleGround()).rankingInfo!;
        Now += TimeSpan.FromDays(7);
        var next = Get<GetBattleGroundResponse>(it => it.GetBattleGround());
        Assert.Equal(seen.myRank, next.prevRanking!.rank);
        // The new week has its own ranking. The sequences are compared item by item, so one
        // different score is enough.
        Assert.NotEqual(seen.topRankers.Select(static one => one.score), next.rankingInfo!.topRankers.Select(static one => one.score));
    }

    [Fact]
    public void Weekly_rewards_arrive_on_time_after_a_wrong_clock_is_corrected()
    {
        Now += TimeSpan.FromDays(100);
        // Lets the server settle weeks that lie in the future from the corrected clock's point of
        // view.
        Get<GetShopResponse>(it => it.GetShop());
        Now -= TimeSpan.FromDays(100);
        Server.Change(1, player => SetScores(player, duels: 1300));
        Get<GetShopResponse>(it => it.GetShop());
        // Counted after the first request with the corrected clock, so that mails caused by the
        // correction itself aren't taken for weekly rewards.
        var before = Mails(1).Count;
        Get<GetShopResponse>(it => it.GetShop());
        Assert.Equal(before, Mails(1).Count);
        Now += TimeSpan.FromDays(7);
        Get<GetShopResponse>(it => it.GetShop());
        Assert.Contains(Mails(1).Skip(before), mail => mail.StartsWith("Mail_Duel"));
    }

    [Fact]
    public void Players_who_leave_a_guild_still_get_its_raid_reward_even_if_the_guild_has_no_members_left()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        // Remembered now, because the account no longer refers to the guild after leaving it.
        var left = Store.account.guildId;
        Now += TimeSpan.FromDays(1);
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(Boss));
        Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(Boss, Damage));
        Get<LeaveGuildResponse>(it => it.LeaveGuild());
        // Robin was the only member. The empty guild is no longer offered to players, although its
        // raid still has to be paid.
        Assert.DoesNotContain(Get<GetGuildResponse>(it => it.GetGuild()).recommendGuilds, one => one.id == left);
        Now += TimeSpan.FromDays(7);
        Get<GetShopResponse>(it => it.GetShop());
        Assert.Contains("Mail_GuildRaid Gem 1000", Mails(1));
        // The guild is gone once the reward has been mailed. If it were removed earlier, the
        // raid's result would be lost with it.
        Assert.Null(Server.Realm.Guilds.Find(left));
    }

    [Fact]
    public void An_unclaimed_reward_of_a_custom_summon_is_mailed_even_if_the_player_has_deselected_the_hero()
    {
        const int WishedHero = 3;
        var custom = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(static one => one is { drawType: (int)CommonDrawType.Character, isCustom: true })!;
        Get<SetCustomSummonCharacterResponse>(it => it.SetCustomSummonCharacter(CommonDrawType.Character, custom.id, WishedHero));
        // Sets the count directly instead of summoning 100 times.
        Server.Change(1, player => player.Trade.summonCounts = [new() { pickupId = custom.id, summonCount = 100 }]);
        // Deselects the hero before the summon ends, yet the mail must still contain hero 3.
        Get<InitCustomSummonCharacterResponse>(it => it.InitCustomSummonCharacter(CommonDrawType.Character, custom.id));
        Now += TimeSpan.FromDays(40);
        Assert.Equal(WishedHero, Get<GetMailResponse>(it => it.GetMail()).mails.Find(one => one.titleNameKeys == "Mail_Summon")!.rewardId);
    }

    [Theory]
    [InlineData(CommonDrawType.Character)]
    [InlineData(CommonDrawType.Pet)]
    public void The_unclaimed_reward_of_a_featured_summon_is_mailed_once_after_the_summon_ends(CommonDrawType type)
    {
        // Kept for the whole test, because the same request returns another summon after the clock
        // has moved.
        var featured = Featured();
        // 25 times 10 summons make 250. The default error code means that the server accepted the
        // request.
        for (var i = 0; i < 25; i++)
            Assert.Equal(default, Client.Ask(type == CommonDrawType.Pet
                ? it => it.DrawPet(type, DrawCountType.Count10, featured.id)
                : it => it.DrawCharacter(type, DrawCountType.Count10, featured.id)));
        Now += TimeSpan.FromDays(40);
        // Makes sure that the summon has really ended, since no mail would be due otherwise.
        Assert.NotEqual(featured.did, Featured().did);
        // Single throws if there is no such mail, and also if there are two.
        var mail = Get<GetMailResponse>(it => it.GetMail()).mails.FindAll(one => one.titleNameKeys == "Mail_Summon").Single();
        Assert.Equal((featured.did, 20), (mail.rewardId, mail.rewardCount));

        var cards = Cards();
        Get<RewardMailResponse>(it => it.RewardMail([mail.id]));
        Assert.Equal(cards + 20, Cards());
        // The answer must have told the client everything that changed, so its store has to match
        // one that is loaded anew.
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
        Now += TimeSpan.FromDays(40);
        Assert.DoesNotContain(Get<GetMailResponse>(it => it.GetMail()).mails, one => one.titleNameKeys == "Mail_Summon");

        ClientPickupRotation Featured() =>
            Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one.drawType == (int)type && !one.isCustom)!;
        int Cards() => type == CommonDrawType.Pet ? Store.GetPet(featured.did)!.card : Store.GetCharacter(featured.did)!.card;
    }

    [Fact]
    public void Summons_without_a_featured_hero_do_not_count_towards_the_reward_of_a_featured_summon()
    {
        // The same 250 summons as in the test above, but with 0 in place of a featured summon's
        // id.
        for (var i = 0; i < 25; i++)
            Assert.Equal(default, Client.Ask(static it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count10, 0)));
        Now += TimeSpan.FromDays(40);
        Assert.DoesNotContain(Get<GetMailResponse>(it => it.GetMail()).mails, static one => one.titleNameKeys == "Mail_Summon");
    }

    /// <summary>Lets both players fight for Robin's guild. New members have to wait a day for their first raid.</summary>
    private void FightForGuild()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        // Robin's store knows the guild's id from the answer to its creation, so Marion can join
        // only after that.
        marion.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
        Now += TimeSpan.FromDays(1);
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(Boss));
        Get<FinishGuildRaidResponse>(it => it.FinishGuildRaid(Boss, Damage));
        marion.Ask<StartGuildRaidResponse>("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = Boss });
        marion.Ask<FinishGuildRaidResponse>("/guild/FinishGuildRaid", new FinishGuildRaidRequest { bossId = Boss, damage = Damage });
    }

    /// <summary>
    /// Changes duels and battleground together, so a test that calls this also sets up a
    /// battleground result. The player must already have a record for normal duels.
    /// </summary>
    private static void SetScores(Players.Player player, int duels)
    {
        var status = player.Modes.pvp.Find(one => one.pvpType == (int)PvPType.Normal)!;
        (status.score, status.winCount, player.Modes.battleGround.bestScore) = (duels, 1, Score);
    }

    /// <summary>Returns the player's mails, except those with rewards for quests.</summary>
    private List<string> Mails(int player) => Server.Realm.Players.Find(player)!.Trade.mails.FindAll(static mail => mail.titleNameKeys != "Mail_Quest")
        .ConvertAll(static mail => $"{mail.titleNameKeys} {(RewardType)mail.rewardType} {mail.rewardCount}");
}
