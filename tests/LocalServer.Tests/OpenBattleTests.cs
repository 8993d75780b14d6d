/*
 * Covers battles that are open on the server but unknown to the client: they must not block later
 * battles, and their price is given back or counted for the retry. Lose creates such a battle by
 * dropping the response, and Entries sums up what the player can still spend on battles, so that a
 * charge or a refund shows as a difference. OpenAlchemistDungeon has to run before any alchemist
 * dungeon battle. One further test goes through the known requests and checks that the client
 * offers to send its pending report first.
 */
using Karvex.Battle;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks battles that the server has started although the client never received the response. Their price is refunded.</summary>
public sealed class OpenBattleTests : RichPlayer
{
    private const int AlchemistSquad = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
    private const int Gold = 304; // A product that costs 60 gems and has no purchase limit.

    [Fact]
    public void An_alchemist_dungeon_battle_can_be_won_even_if_the_response_to_an_earlier_start_request_was_lost()
    {
        OpenAlchemistDungeon();
        Lose(it => it.StartAlchemistDungeon());
        var reset = ClientDataStore.Instance.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon)!.Id;
        // The lost start has used the squad, so the dungeon is reset and confirmed again before
        // the second start.
        Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(reset));
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        // The token belongs to the second battle, which shows that the lost one has been replaced.
        Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(AlchemistSquad, 1, battle.token));
    }

    [Fact]
    public void A_battle_can_be_won_even_if_the_responses_to_two_earlier_start_requests_were_lost()
    {
        Lose(it => it.StartStageBattle(1, false, isRetry: true));
        Lose(it => it.StartStageBattle(2, false, isRetry: true));
        // Scene 2 was the last one started on the server, but the client may return to scene 1 and
        // win there.
        Win(Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true)));
    }

    [Fact]
    public void Attempts_are_refunded_if_the_response_to_a_battle_start_request_is_lost()
    {
        OpenAlchemistDungeon();
        // The raid among the starts below requires a guild.
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1); // New members have to wait a day for their first raid.
        Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        var before = Entries();
        // Each start draws on a different part of Entries, and each must be restored before the
        // next one is tried.
        foreach (var start in new Action<HttpServerConnector>[]
        {
            it => it.StartStageBattle(1, false, false), it => it.StartBattleGround(0), it => it.StartGuildRaid(1), StartAlchemist,
        })
        {
            Lose(start);
            // Proves that the server has charged the lost start; otherwise the refund below would
            // be checked against nothing.
            Assert.NotEqual(before, Entries());
            // Asking for the account is what gives the price of a battle back that the client does
            // not know.
            Assert.Equal(default, Client.Ask(it => it.GetAccount()));
            Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
            Assert.Equal(before, Entries());
        }

        // Here the response arrives and the client has noted a running battle. The same account
        // request must then leave the price paid, since the battle can still be finished.
        InterruptedRun.Begin(ClientDataStore.Instance.GetBattleScene(Get<StartAlchemistDungeonDungeonResponse>(StartAlchemist).stageBattle!.sceneId)!);
        Client.Ask(it => it.GetAccount());
        Assert.NotEqual(before, Entries());

        static void StartAlchemist(HttpServerConnector server)
        {
            ClientLocalDataStore.Instance.LastSelectedPresetId = AlchemistSquad;
            server.StartAlchemistDungeon();
        }
    }

    [Fact]
    public void The_entry_cost_of_an_unfinished_battle_saved_by_an_earlier_version_is_refunded()
    {
        var before = Entries();
        Lose(it => it.StartStageBattle(1, false, false));
        // Recreates a saved battle that is marked as paid but names neither purse nor price, so
        // the refund cannot rely on those two fields.
        Server.Change(1, static player => (player.Battle.isPaid, player.Battle.purse, player.Battle.price) = (true, EntryPayment.None, 0));
        Assert.NotEqual(before, Entries());
        Assert.Equal(default, Client.Ask(it => it.GetAccount()));
        Assert.Equal(before, Entries());
    }

    [Fact]
    public void Switching_squads_before_an_alchemist_dungeon_battle_refunds_the_attempt_of_the_previous_squad()
    {
        OpenAlchemistDungeon(squads: 2);
        foreach (var squad in new[] { AlchemistSquad, AlchemistSquad + 1 })
        {
            ClientLocalDataStore.Instance.LastSelectedPresetId = squad;
            Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon());
        }

        // The second start gives the first squad its attempt back and charges the second squad.
        // Without the refund both would have 3.
        Assert.Equal([4, 3], Robin.Modes.alchemistFormations.Take(2).Select(static one => one.entranceCount));
    }

    [Fact]
    public void The_client_sends_a_pending_battle_report_before_any_request_that_would_end_the_battle()
    {
        OpenAlchemistDungeon();
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        var hasAsked = false;
        // Notes that the client wanted to send its report first, and returns false because no
        // report is sent here.
        Client.Connector.trySendReport = () => !(hasAsked = true);
        var faults = new List<string>();
        foreach (var kind in SentKinds.All.Where(static kind => kind.Path != "/account/deleteAccount"))
            foreach (var battle in new[] { BattleKind.AlchemistDungeon, BattleKind.GuildRaid })
            {
                // The battle is set up again for every request, since the previous one may have
                // ended it. The empty answer makes it visible whether the request itself was a
                // report.
                Server.Change(1, player =>
                {
                    (player.Battle.kind, player.Battle.token, player.Reported.answer) = (battle, "open", []);
                    player.Modes.alchemistFormations.ForEach(static squad => squad.locked = true);
                });
                // Read before the request, because the request may make the player leave the
                // guild.
                var guild = Robin.Account.guildId;
                hasAsked = false;
                Client.Ask(kind.Send);
                // Only members of the guild can report its raid.
                var isOpen = (Robin.Battle.kind, Robin.Battle.token) == (battle, "open")
                    && (battle != BattleKind.GuildRaid || Robin.Account.guildId == guild);
                var isReport = Robin.Reported.answer.Length > 0;
                // A request is at fault only if the battle is gone, no report was answered and the
                // client did not offer to send one first.
                if (!isOpen && !isReport && !hasAsked) faults.Add($"{kind.Path} ends a battle of the kind {battle}");
            }

        faults.MustBeNone();
    }

    public static TheoryData<string, Action<OpenBattleTests>> Pastimes => new()
    {
        { "nothing", static _ => { } },
        { "a look at the duels", static it => it.Get<GetPvPStatusResponse>(server => server.GetPvPStatus(PvPType.Normal)) },
        { "a stronger hero", static it => it.Get<LevelUpCharacterResponse>(server => server.LevelUpCharacter(Store.battleSquad[0].characterId)) },
        {
            "many purchases", static it =>
            {
                // 17 purchases cost 1,020 gems and put many requests between the lost start and
                // the retry.
                for (var i = 0; i < 17; i++) it.Get<BuyShopProductResponse>(server => server.BuyShopProduct(Gold, 1));
            }
        },
    };

    [Theory]
    [MemberData(nameof(Pastimes))]
    public void Retrying_a_battle_start_after_a_lost_response_does_not_charge_the_player_again(string pastime, Action<OpenBattleTests> pass)
    {
        Lose(it => it.StartStageBattle(1, false, false));
        // Taken after the lost start has been charged, so equal points after the retry mean that
        // it was free.
        var points = Points;
        pass(this);
        // The result window of another battle sends isRetry when it starts this battle.
        var again = Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true));
        Assert.True(points == Points, $"After {pastime} it is paid again");
        Win(again);
        Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false));
        // A further start after the victory is a new battle and must cost points again.
        Assert.True(Points < points);
    }

    private Player Robin => Server.Realm.Players.Find(1)!;

    private int Points => Robin.Account.entrancePoint;

    /// <summary>
    /// The four numbers are the entrance points and the attempts of daily dungeons, alchemist
    /// squads and guild raids. As a tuple they are compared by value.
    /// </summary>
    private (int, int, int, int) Entries() => (Points, Robin.Modes.dailyDungeons.Sum(static one => one.entranceCount),
        Robin.Modes.alchemistFormations.Sum(static one => one.entranceCount),
        Server.Realm.Guilds.All.Sum(static guild => guild.memberRaids.Sum(static one => one.entranceCount)));

    private void OpenAlchemistDungeon(int squads = 1)
    {
        // Fills squads of 8 one after the other with different characters. Place 9, for example,
        // becomes slot 2 of the second squad, from 9 / 8 = 1 and 9 % 8 + 1 = 2.
        for (var place = 0; place < 8 * squads; place++)
            Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(
                AlchemistSquad + place / 8, place % 8 + 1, Store.characters[place].characterId, FormationUpdateType.InventoryToFormation));
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        // Selects the first squad; a test that wants another one changes this before it starts the
        // battle.
        ClientLocalDataStore.Instance.LastSelectedPresetId = AlchemistSquad;
    }

    private void Win(StartStageBattleResponse started) => Get<ClearStageBattleResponse>(it => it.ClearStageBattle(
        started.stageBattle!, StageBattleMode.NormalMode, true, 1, 20, 0, [], 1));

    private void Lose(Action<HttpServerConnector> start)
    {
        // Dropping is switched off again right after the request, so that the following ones are
        // answered. The expected error shows that the client did not receive the response.
        Server.SimulatedFailures.IsResponseDropped = true;
        Assert.NotEqual(default, Client.Ask(start));
        Server.SimulatedFailures.IsResponseDropped = false;
    }
}
