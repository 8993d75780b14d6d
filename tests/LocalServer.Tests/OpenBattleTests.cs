using Karvex.Battle;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

/// <summary>What becomes of a battle that the server has begun, and of what it has cost, when the client has not heard of it.</summary>
public sealed class OpenBattleTests : RichPlayer
{
    private const int Cellar = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
    private const int Gold = 304; // For 60 gems, as often as one likes.

    [Fact]
    public void After_the_cellar_has_begun_anew_its_next_battle_is_the_one_that_can_be_won()
    {
        OpenCellar();
        Lose(it => it.StartAlchemistDungeon());
        var reset = ClientDataStore.Instance.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon)!.Id;
        Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(reset));
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(Cellar, 1, battle.token));
    }

    [Fact]
    public void After_two_lost_starts_the_first_one_begins_a_battle_that_can_be_won()
    {
        Lose(it => it.StartStageBattle(1, false, isRetry: true));
        Lose(it => it.StartStageBattle(2, false, isRetry: true));
        Win(Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true)));
    }

    [Fact]
    public void What_nobody_has_seen_is_given_back_with_the_account()
    {
        OpenCellar();
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1); // New members wait so long for their first raid.
        Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        var before = Entries();
        foreach (var start in new Action<HttpServerConnector>[]
        {
            it => it.StartStageBattle(1, false, false), it => it.StartBattleGround(0), it => it.StartGuildRaid(1), StartInCellar,
        })
        {
            Lose(start);
            Assert.NotEqual(before, Entries());
            Assert.Equal(default, Client.Ask(it => it.GetAccount()));
            Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
            Assert.Equal(before, Entries());
        }

        InterruptedRun.Begin(ClientDataStore.Instance.GetBattleScene(Get<StartAlchemistDungeonDungeonResponse>(StartInCellar).stageBattle!.sceneId)!);
        Client.Ask(it => it.GetAccount());
        Assert.NotEqual(before, Entries());

        static void StartInCellar(HttpServerConnector server)
        {
            ClientLocalDataStore.Instance.LastSelectedPresetId = Cellar;
            server.StartAlchemistDungeon();
        }
    }

    [Fact]
    public void A_battle_that_an_earlier_version_has_opened_gives_back_its_price()
    {
        var before = Entries();
        Lose(it => it.StartStageBattle(1, false, false));
        Server.Change(1, static player => (player.Battle.isPaid, player.Battle.purse, player.Battle.price) = (true, EntryPurse.None, 0));
        Assert.NotEqual(before, Entries());
        Assert.Equal(default, Client.Ask(it => it.GetAccount()));
        Assert.Equal(before, Entries());
    }

    [Fact]
    public void Another_squad_in_place_of_one_that_has_struck_no_blow_pays_for_itself()
    {
        OpenCellar(squads: 2);
        foreach (var squad in new[] { Cellar, Cellar + 1 })
        {
            ClientLocalDataStore.Instance.LastSelectedPresetId = squad;
            Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon());
        }

        Assert.Equal([4, 3], Robin.Modes.alchemistFormations.Take(2).Select(static one => one.entranceCount));
    }

    [Fact]
    public void Whatever_ends_an_open_battle_lets_its_kept_report_go_first()
    {
        OpenCellar();
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        var hasAsked = false;
        Client.Connector.trySendReport = () => !(hasAsked = true);
        var faults = new List<string>();
        foreach (var kind in SentKinds.All.Where(static kind => kind.Path != "/account/deleteAccount"))
            foreach (var battle in new[] { BattleKind.AlchemistDungeon, BattleKind.GuildRaid })
            {
                Server.Change(1, player =>
                {
                    (player.Battle.kind, player.Battle.token, player.Reported.answer) = (battle, "open", []);
                    player.Modes.alchemistFormations.ForEach(static squad => squad.locked = true);
                });
                var guild = Robin.Account.guildId;
                hasAsked = false;
                Client.Ask(kind.Send);
                // Only members of its guild can tell of a raid.
                var isOpen = (Robin.Battle.kind, Robin.Battle.token) == (battle, "open")
                    && (battle != BattleKind.GuildRaid || Robin.Account.guildId == guild);
                var isReport = Robin.Reported.answer.Length > 0;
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
                for (var i = 0; i < 17; i++) it.Get<BuyShopProductResponse>(server => server.BuyShopProduct(Gold, 1));
            }
        },
    };

    [Theory]
    [MemberData(nameof(Pastimes))]
    public void Whatever_comes_between_a_lost_start_is_paid_once(string pastime, Action<OpenBattleTests> pass)
    {
        Lose(it => it.StartStageBattle(1, false, false));
        var points = Points;
        pass(this);
        // From the end of another battle it is asked for as a second try.
        var again = Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true));
        Assert.True(points == Points, $"After {pastime} it is paid again");
        Win(again);
        Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false));
        Assert.True(Points < points);
    }

    private Player Robin => Server.Realm.Players.Find(1)!;

    private int Points => Robin.Account.entrancePoint;

    private (int, int, int, int) Entries() => (Points, Robin.Modes.dailyDungeons.Sum(static one => one.entranceCount),
        Robin.Modes.alchemistFormations.Sum(static one => one.entranceCount),
        Server.Realm.Guilds.All.Sum(static guild => guild.memberRaids.Sum(static one => one.entranceCount)));

    private void OpenCellar(int squads = 1)
    {
        for (var place = 0; place < 8 * squads; place++)
            Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(
                Cellar + place / 8, place % 8 + 1, Store.characters[place].characterId, FormationUpdateType.InventoryToFormation));
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        ClientLocalDataStore.Instance.LastSelectedPresetId = Cellar;
    }

    private void Win(StartStageBattleResponse started) => Get<ClearStageBattleResponse>(it => it.ClearStageBattle(
        started.stageBattle!, StageBattleMode.NormalMode, true, 1, 20, 0, [], 1));

    private void Lose(Action<HttpServerConnector> start)
    {
        Server.Trials.IsAnswerDropped = true;
        Assert.NotEqual(default, Client.Ask(start));
        Server.Trials.IsAnswerDropped = false;
    }
}
