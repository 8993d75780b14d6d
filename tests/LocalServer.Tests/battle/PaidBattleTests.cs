using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Ends the program at every moment between the click that starts a battle and the start of its first fight.</summary>
public sealed class PaidBattleTests : InterruptedBattleTests
{
    private readonly Dictionary<string, string> moments = [];

    public static TheoryData<SceneType> CostlyModes => [.. Enum.GetValues<SceneType>().Where(static mode => mode.IsPaidAtStart())];

    [Theory]
    [MemberData(nameof(CostlyModes))]
    public void A_battle_that_was_paid_for_can_be_fought_even_if_the_game_is_closed_before_the_fight_begins(SceneType mode)
    {
        Arrange(mode);
        // The raid attempts of the day are granted when the player first opens the raids.
        if (mode == SceneType.GuildRaidBoss) Client.Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        var before = Entries();
        Client.World.On(FramePhase.Deliver, LookAtDisk);
        Begin(mode);
        Wait(5);
        // Wait, because runs are saved in the background.
        Client.World.StepUntil(() => moments.Count == (mode.IsFoughtBySavedFormation() ? 2 : 3));
        if (!Board.IsStartBattle()) StartFight();
        Assert.True(Board.IsStartBattle());
        var paid = Entries();
        Assert.True(paid < before);
        foreach (var settings in moments.Values.ToList())
        {
            Restart(settings);
            if (InterruptedRun.SceneId == 0) Begin(mode);
            else GoOn();
            Assert.Equal((paid, mode), (Entries(), ClientDataStore.Instance.GetBattleSceneByName(Client.World.Scenes.Active.Name)!.ESceneType));
            if (mode.IsFoughtBySavedFormation()) Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
        }
    }

    public static TheoryData<SceneType> PreparedModes
    {
        get
        {
            var modes = new TheoryData<SceneType>();
            foreach (SceneType mode in Modes)
                if (!mode.IsFoughtBySavedFormation()) modes.Add(mode);
            return modes;
        }
    }

    /// <summary>A restart must neither offer other heroes nor refund gold, and must not lose any preparation.</summary>
    [Theory]
    [MemberData(nameof(PreparedModes))]
    public void Restarting_the_game_before_a_fight_changes_nothing_on_the_preparation_screen(SceneType mode)
    {
        Arrange(mode);
        Begin(mode);
        Wait(3); // A window that closes saves the run, too.
        Battle.OnClick_BuyAllCharacter();
        Battle.OnDragged_BattleGroundSlot(0, 5);
        Battle.OnClick_RefreshSaleCharacters();
        EndProgram();
        Battle.OnClick_OpenEquipmentShop();
        Battle.OnClick_RefreshBattleItemShop();
        EndProgram();

        void EndProgram()
        {
            var prepared = Prepared();
            Restart();
            GoOn();
            Battle = Find<BattleMain>()!;
            Assert.Equal(prepared, Prepared());
        }
    }

    /// <summary>Players who dislike the prizes must not get others by restarting the program.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Restarting_the_game_does_not_change_the_roulette_prizes(bool isLeft)
    {
        Begin(SceneType.BattleGround);
        Wait(3);
        var prizes = PrizesOnWheel();
        if (isLeft) Find<UIBattleRouletteWindow>()!.BackWindow();
        Wait(1);
        Restart();
        GoOn();
        Assert.Equal(prizes, PrizesOnWheel());
    }

    /// <summary>
    /// If the response to the start was lost, there is no battle to continue, and the player begins a new trial at the first stage.
    /// </summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void A_trial_battle_started_before_the_weekly_reset_continues_in_the_same_room(bool isHeard, int room)
    {
        Server.Change(1, static player => player.Modes.trial.clearedStageId = 3);
        Client.SignIn("fighter");
        BorrowSquad();
        var way = BattleWays.To(SceneType.TrialDungeon);
        Start(way[..^1]);
        Server.SimulatedFailures.IsResponseDropped = !isHeard;
        way[^1](Find<LobbyMain>()!);
        Wait(3);
        Server.SimulatedFailures.IsResponseDropped = false;
        Assert.Equal(4, Server.Realm.Players.Find(1)!.Battle.subId);
        Now += TimeSpan.FromDays(7);
        Restart();
        if (isHeard) GoOn();
        else
        {
            BorrowSquad();
            Start(way);
        }

        Assert.Equal((room, room), (Server.Realm.Players.Find(1)!.Battle.subId, ClientLocalDataStore.Instance.SelectedTrialStageId));
    }

    /// <summary>The wheel can be spun before the player has any heroes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_grade_upgrade_won_before_the_player_has_heroes_is_applied_to_the_first_hero(bool comesByTicket)
    {
        Begin(SceneType.BattleGround);
        Wait(3);
        Battle.OnDrawn_Roulette(ClientDataStore.Instance.GetBattleRouletteData().First(
            static prize => ClientDataStore.Instance.GetStageShopProduct(prize.ItemId)?.EProductType == StageShopProductType.RandomIncreaseGrade));
        Wait(3);
        if (comesByTicket)
        {
            RunOf(Battle).AddBattleItem(ClientDataStore.Instance.GetBattleItem(BattleItemType.SummonTicket, 1)!.Id);
            Battle.OnItemSlotDragEnd_CharacterSellArea(RunOf(Battle).Items[0].uid);
        }
        else Battle.OnClick_BuyAllCharacter();

        Assert.Equal(1, RunOf(Battle).BattleCharacters.Count(static hero => hero.Grade == 2));
    }

    public static TheoryData<Action<PaidBattleTests>> WaysToGiveUp => new()
    {
        // The lobby hasn't asked about the interrupted battle yet, so it asks when the player starts another battle.
        it =>
        {
            it.Find<LobbyMain>()!.OnClick_StartBattle(SceneOf(SceneType.BattleGround));
            it.Find<UIOptionalConfirmWindow>()!.OnClick_Cancel();
            it.Client.World.StepUntil(() => it.Find<BattleMain>() != null);
        },
        it =>
        {
            ClientLocalDataStore.Instance.Reset();
            it.Client.SignIn("fighter");
            it.Begin(SceneType.BattleGround);
        },
    };

    /// <summary>If giving up were free, players who dislike the heroes on sale could get others for the same attempt.</summary>
    [Theory]
    [MemberData(nameof(WaysToGiveUp))]
    public void Giving_up_a_battle_before_its_first_fight_still_uses_up_the_attempt(Action<PaidBattleTests> giveUp)
    {
        Begin(SceneType.BattleGround);
        Wait(3);
        var paid = Entries();
        Restart();
        giveUp(this);
        Assert.Equal(paid - 1, Entries());
    }

    private List<(string, int, string, float, int)> PrizesOnWheel()
    {
        Find<BattleMain>()!.OnClick_OpenRouletteBtn();
        return Find<UIBattleRouletteWindow>()!.drawnRouletteData.ConvertAll(
            static prize => (prize.ItemType, prize.ItemId, prize.StatusType, prize.StatusValue, prize.Count));
    }

    private string Prepared()
    {
        var run = RunOf(Find<BattleMain>()!);
        return $"{run.BattleGold} gold, on offer {string.Join(' ', run.SaleCharacters.Select(static sale => sale.characterData.characterId))}"
            + $" and {string.Join(' ', run.ShopSelectedBattleItems.Select(static offer => offer.battleItem.Id))}, there "
            + string.Join(' ', run.BattleCharacters.Select(
                static hero => (hero.characterData.characterId, hero.waitingPositionIndex, hero.groundPositionIndex, hero.Grade)));
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData RunOf(BattleMain main);

    /// <summary>
    /// Collects the different states of the settings file between the payment and the start of the fight. If the program is killed during this
    /// time, it finds one of them after the restart.
    /// </summary>
    private void LookAtDisk()
    {
        if (Server.Realm.Players.Find(1)!.Battle.kind == Players.BattleKind.None || Board.IsStartBattle() || !File.Exists(Settings)) return;
        var settings = File.ReadAllText(Settings);
        var kept = JsonNode.Parse(settings)!;
        moments.TryAdd($"{kept["Integers"]!["LastBattleSceneId"]} {kept["Texts"]!["BattleData"]?.ToString().Length > 0}", settings);
    }

    private void StartFight()
    {
        Prepare();
        for (var slot = 0; !HasRun && slot < 8; slot++) Battle.OnDragged_BattleGroundSlot(slot, slot);
        PressStart();
    }

    private int Entries()
    {
        var player = Server.Realm.Players.Find(1)!;
        return player.Account.entrancePoint + player.Modes.dailyDungeons.Sum(static one => one.entranceCount)
            + player.Modes.alchemistFormations.Sum(static one => one.entranceCount) + player.Modes.pvp.Sum(static one => one.entranceCount)
            + Server.Realm.Guilds.All.Sum(static guild => guild.memberRaids.Sum(static one => one.entranceCount));
    }
}
