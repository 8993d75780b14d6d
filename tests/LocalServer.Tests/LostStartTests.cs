/*
 * Checks that a battle start whose answer was lost neither blocks the next battle nor costs the
 * player twice. Lose sends a start and has the server drop its answer, so that server and client
 * disagree about the open battle. The tests then do something else or start again, and finish the
 * battle they were given to show that the server accepts it. Server-side values are read directly
 * from the player with id 1.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Starts of battles whose answer the client has not heard.</summary>
public sealed class LostStartTests : RichPlayer
{
    private const int Cellar = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
    private const int Gold = 304; // For 60 gems, as often as one likes.

    [Fact]
    public void After_the_cellar_has_begun_anew_its_next_battle_is_the_one_that_can_be_won()
    {
        for (var slot = 1; slot <= 8; slot++)
            Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(
                Cellar, slot, Store.characters[slot].characterId, FormationUpdateType.InventoryToFormation));
        // The squad has to be filled before it is confirmed, and confirmed before its battle
        // starts.
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        // StartAlchemistDungeon takes no squad as an argument, so the squad is selected here
        // beforehand.
        ClientLocalDataStore.Instance.LastSelectedPresetId = Cellar;
        Lose(it => it.StartAlchemistDungeon());
        var reset = ClientDataStore.Instance.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon)!.Id;
        Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(reset));
        // The reset by the advertisement makes a new confirmation necessary before the next start.
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        // The token comes from the second start, so the battle of the lost one must no longer be
        // the open one.
        Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(Cellar, 1, battle.token));
    }

    [Fact]
    public void After_two_lost_starts_the_first_one_begins_a_battle_that_can_be_won()
    {
        Lose(it => it.StartStageBattle(1, false, isRetry: true));
        Lose(it => it.StartStageBattle(2, false, isRetry: true));
        // The last start the server saw was for scene 2, yet a start of scene 1 must give a battle
        // that can be won.
        Win(Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true)));
    }

    public static TheoryData<string, Action<LostStartTests>> Pastimes => new()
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
    public void Whatever_comes_between_a_lost_start_is_paid_once(string pastime, Action<LostStartTests> pass)
    {
        Lose(it => it.StartStageBattle(1, false, false));
        // Measured after the lost start, so the price of that start is already taken off.
        var points = Points;
        pass(this);
        // From the end of another battle it is asked for as a second try.
        var again = Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true));
        Assert.True(points == Points, $"After {pastime} it is paid again");
        Win(again);
        Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false));
        // Once the battle is won, a new start costs points again; only the repeated one was free.
        Assert.True(Points < points);
    }

    private int Points => Server.Realm.Players.Find(1)!.Account.entrancePoint;

    private void Win(StartStageBattleResponse started) => Get<ClearStageBattleResponse>(it => it.ClearStageBattle(
        started.stageBattle!, StageBattleMode.NormalMode, true, 1, 20, 0, [], 1));

    private void Lose(Action<HttpServerConnector> start)
    {
        // The flag is set for this one request only. The client must report an error, which proves
        // that the answer really was lost.
        Server.Trials.IsAnswerDropped = true;
        Assert.NotEqual(default, Client.Ask(start));
        Server.Trials.IsAnswerDropped = false;
    }
}
