/*
 * Plays stage runs through the handlers that the battle's buttons use, with cheats to skip rounds.
 * The usual path is EnterStage, Prepare to place units, the start button, Fight, and then closing
 * the result banner and the banner of the next round; Run and Board supply the state to check.
 * Tests of an interrupted run note the state, call ForgetBattle, set IsStartedSaveBattle and enter
 * the stage again, in this order. Two accessors open offers directly, without playing up to the
 * round that brings them.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class StageRunTests() : BattleTests(nameof(UIBattleStageShopWindow), nameof(UIBattleItemSelectWindow), nameof(UIToastMessageWindow))
{
    [Fact]
    public void Clearing_a_stage_is_recorded_and_can_raise_the_account_level()
    {
        Train();
        // One point below the first threshold, so even the smallest experience reward raises the
        // level.
        Server.Change(1, player => player.Account.exp = ClientDataStore.Instance.GetAccountExpData()[0].Exp - 1);
        EnterStage(1);
        // Each pass is one round. The banner to close depends on the outcome, and the run
        // disappears after the last round, which ends the loop.
        while (HasRun)
        {
            Prepare();
            Assert.True(Battle.OnClick_BattleStart());
            CloseBanner(Fight() == BattleState.Clear ? BattleUIState.Victory : BattleUIState.Fail);
            CloseBanner(BattleUIState.StartStageRound);
        }

        var record = TestClient.Store.battleScenes.Find(scene => scene.sceneId == 1)!;
        Assert.Equal((20, 1), (record.clearedRound, record.worldDifficulty));
        Assert.NotEmpty(TestClient.Store.stageBattleMissions);

        // The rewards have been replaced by now, because the shop's response to the first clear contains none.
        Assert.Empty(TestClient.Store.GetChangeHavingResult());
        // The level-up window follows the end of the result animation, which is reported here by
        // hand.
        Battle.OnEnd_ClearResultDirection();
        Assert.True(Client.World.Scenes.FindComponent<UIAccountLevelUpWindow>(includeHidden: true)!.IsOpened);
    }

    /// <summary>
    /// An offer of 0 means that none is expected: SingleOrDefault returns 0 for an empty list and
    /// throws if there are several offers.
    /// </summary>
    [Theory]
    [InlineData(1, 2301)]
    [InlineData(2, 0)]
    [InlineData(3, 2302)]
    public void The_first_clear_of_certain_stages_starts_a_special_offer(int stage, int offer)
    {
        Server.MakeRich(1);
        // Forgets this stage and the later ones, so that the cheat below counts as a first clear,
        // while records of earlier stages remain. The sign-in brings this to the client.
        Server.Change(1, player => player.Progress.scenes.RemoveAll(scene => scene.sceneId >= stage));
        Client.SignIn("fighter");
        EnterStage(stage);
        Battle.SendCheat("ClearStage", []);
        Wait(2);
        Assert.Equal(offer, TestClient.Store.shopOutbreakProducts.Select(static product => product.productId).SingleOrDefault());
    }

    [Fact]
    public void Drums_announce_a_fight_but_not_a_refused_start()
    {
        EnterStage(1);
        // No unit has been placed yet, so this start is refused and must not play the drums.
        Battle.OnClick_BattleStart();
        Assert.NotEqual("Tribal Win 1", Battle.uiAudioEffectSource!.Clip?.Name);
        Prepare();
        Battle.OnClick_BattleStart();
        Assert.Equal((true, "Tribal Win 1"), (Board.IsStartBattle(), Battle.uiAudioEffectSource.Clip?.Name));
    }

    [Fact]
    public void Damage_numbers_appear_when_units_are_hit()
    {
        EnterStage(1);
        Prepare();
        Battle.OnClick_BattleStart();
        // The condition is the check itself: a floating text has to appear that can be read as a
        // whole number.
        Client.World.StepUntil(() => Client.World.Scenes.FindComponent<UI.UIDamageFloater>() is { } number && int.TryParse(number.textMesh.Text, out _));
    }

    [Fact]
    public void A_hero_from_the_bench_cannot_join_a_fight_that_has_already_begun()
    {
        EnterStage(1);
        Battle.OnClick_BuyAllCharacter();
        // Remembers the hero's cell before it goes to the bench. The later drag then aims at a
        // cell that was left free, so an occupied target can't be the reason for its failure.
        var cell = Run.battleCharacters[0].groundPositionIndex;
        Battle.OnDragEndGround_OverWaitingCharacterSlot(cell, 0);
        Battle.OnClick_BattleStart();
        // Starting with a hero on the bench raises a question, which has to be answered before the
        // fight begins.
        SayYes();
        Assert.True(Board.IsStartBattle());
        var fighters = Board.GetAlivePlayersSameTeam(TeamType.Blue);
        Battle.OnDragged_BattleGroundSlot(0, cell);
        Assert.Equal(fighters, Board.GetAlivePlayersSameTeam(TeamType.Blue));
    }

    /// <summary>The first difficulty lowers the level of all monsters in the first stages, but no level may fall below 1.</summary>
    [Fact]
    public void The_monsters_in_the_first_stage_are_level_1()
    {
        EnterStage(1);
        Assert.All(Board.GetAlivePlayersSameTeam(TeamType.Red), static enemy => Assert.Equal(1, enemy.CreateInfo.level));
    }

    [Fact]
    public void Each_lost_round_costs_a_life_and_is_repeated_until_no_lives_are_left()
    {
        EnterStage(1);
        // Buying from a single slot keeps the squad small, so that the run is lost before the last
        // round, as the range check at the end requires.
        Battle.OnClick_SaleSlot(0, default);
        var (lives, round) = (Run.gameLifeCount, 0);
        while (HasRun)
        {
            // Holds the values from before the fight. The differences below rely on Run returning
            // another object after the round instead of updating this one.
            var before = Run;
            DressAll();
            Battle.OnClick_BattleStart();
            var isWon = Fight() == BattleState.Clear;
            CloseBanner(isWon ? BattleUIState.Victory : BattleUIState.Fail);
            // A victory moves the run on by one round and keeps the lives, (1, 0). A defeat keeps
            // the round and takes a life, (0, -1). After the last defeat there is no run left to
            // compare.
            if (HasRun)
                Assert.Equal((isWon ? 1 : 0, isWon ? 0 : -1), (Run.currentRound - before.currentRound, Run.gameLifeCount - before.gameLifeCount));
            if (HasRun) Assert.True(Run.battleGold > before.battleGold);
            // Counted separately from the game, so that the final defeat, which the comparison
            // above can't see, is included too.
            if (!isWon) lives--;
            round = before.currentRound;
            CloseBanner(BattleUIState.StartStageRound);
        }

        Assert.Equal(0, lives);
        Assert.InRange(round, 1, 19);
        // The last round played was lost, so the record ends one before it: a run lost in round 5
        // has cleared 4. A run lost in round 1 may have no record, which counts as 0.
        Assert.Equal(round - 1, TestClient.Store.battleScenes.Find(scene => scene.sceneId == 1)?.clearedRound ?? 0);
    }

    /// <summary>The gold for the lost round doesn't help as long as new heroes have to stay on the bench.</summary>
    [Fact]
    public void After_a_lost_round_the_game_suggests_enlarging_the_squad_before_the_next_fight()
    {
        EnterStage(1);
        Battle.OnClick_SaleSlot(0, default);
        // Plays until the first defeat, closing the banners in between, so that the next purchase
        // happens right after a lost round.
        for (var isWon = true; isWon;)
        {
            DressAll();
            Battle.OnClick_BattleStart();
            isWon = Fight() == BattleState.Clear;
            CloseBanner(isWon ? BattleUIState.Victory : BattleUIState.Fail);
            CloseBanner(BattleUIState.StartStageRound);
        }

        Battle.OnClick_BuyAllCharacter();
        // The start is held back by a confirmation window, whose text shows that the reason is the
        // room left in the squad.
        Assert.False(Battle.OnClick_BattleStart());
        Assert.Equal(TextManagerExtension.GetText("RoomLeftToBattleStartDesc"), Find<UICommonConfirmWindow>()!.messageText.Text);
    }

    [Theory]
    [InlineData(false, "NothingOnSale")]
    [InlineData(true, "NothingOnSaleBehindLock")]
    public void Buying_from_an_empty_battle_shop_explains_when_new_heroes_will_be_offered(bool isLocked, string text)
    {
        EnterStage(1);
        for (var round = 0; round < 4; round++) GoOn(); // Earns gold.
        Battle.OnChange_CharacterSaleLock(isLocked);
        // The first call buys what is on offer, and the second finds nothing left, which triggers
        // the message.
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_BuyAllCharacter();
        Assert.Equal(TextManagerExtension.GetText(text), Find<UIToastMessageWindow>()!.messageText.Text);
        GoOn();
        // A locked shop keeps its sold-out slots in the next round, so each is still marked as
        // purchased. An unlocked one has been refilled, so at least one is not.
        Assert.Equal(isLocked, Run.saleCharacters.TrueForAll(static sale => sale.isPurchased));

        void GoOn()
        {
            Battle.SendCheat("ClearRound", []);
            Wait(1);
        }
    }

    [Fact]
    public void The_stage_shop_offers_no_pet_products_to_players_without_a_pet()
    {
        Start(static lobby => lobby.onClick_PetReleaseBtn(1, 0));
        EnterStage(1);
        // Makes sure that the release in the lobby took effect. With a pet on the board, the
        // following checks would say nothing.
        Assert.Empty(Board.GetPet(TeamType.Blue));
        // The products are drawn at random, so a single draw could lack a pet product by chance.
        for (var i = 0; i < 30; i++)
        {
            OpenStall(Battle, 1);
            Assert.DoesNotContain(Find<UIBattleStageShopWindow>()!.productInfos,
                static offer => offer.product.EProductType == StageShopProductType.PetSkillCount);
        }
    }

    [Fact]
    public void The_stage_shop_sells_only_equipment_at_twice_the_price_in_the_2x_stage_mode()
    {
        // Has to be set before the stage is entered, since the run starts in the mode selected at
        // that time.
        ClientLocalDataStore.Instance.StageBattleMode = StageBattleMode.TwoXMode;
        EnterStage(1);
        // The table holds the normal price. If it is 100, each offer in the window must cost 200.
        var usual = ClientDataStore.Instance.GetStageShopProducts(StageShopCategory.Normal, 1)
            .Find(static row => row.EProductType == StageShopProductType.BattleEquipment)!;
        OpenStall(Battle, 1);
        var offers = Find<UIBattleStageShopWindow>()!.productInfos;
        Assert.Equal(GameFixedConfig.MAX_STAGE_SHOP_PRODUCT_COUNT, offers.Count);
        Assert.All(offers, offer => Assert.Equal((usual.EProductType, 2 * usual.Gold), (offer.product.EProductType, offer.product.Gold)));
    }

    /// <summary>
    /// Calls the method of this name on the instance passed first. The name is matched at run time,
    /// so renaming the method still compiles but makes this call throw.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "SelectRandomStageShopProduct")]
    private static extern void OpenStall(BattleMain main, int grade);

    /// <summary>
    /// The last value is the bench's opacity after the first toggle. At 2560 by 1080, a ratio of
    /// about 2.37, the bench stays visible; at 1.78 and 1.33 it is hidden.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 0)]
    [InlineData(1024, 768, 0)]
    [InlineData(2560, 1080, 1)]
    public void The_bench_is_either_fully_visible_or_hidden_during_a_fight(int width, int height, float seen)
    {
        Client.World.Service<Engine.Screen>().Resize(width, height);
        EnterStage(1);
        Battle.OnClick_SaleSlot(0, default);
        var bench = Find<UI.BattleUI>()!.bench;
        Assert.Equal(1, bench.Alpha);
        Battle.OnClick_ToggleWaitingBtn();
        Wait(1);
        // The comparison is exact, so a bench that is still half transparent after the wait fails
        // the test.
        Assert.Equal(seen, bench.Alpha);
        Battle.OnClick_ToggleWaitingBtn();
        Wait(1);
        Assert.Equal(1, bench.Alpha);
    }

    [Fact]
    public void Damage_increases_over_time_in_a_fight_that_does_not_end()
    {
        EnterStage(1);
        Prepare();
        Battle.OnClick_BattleStart();
        Resist(60);
        // The rate must still be 1 after the first 60 seconds and exceed 1.5 after 60 more, so the
        // increase has to begin late in the fight.
        Assert.Equal(1, Board.PvpDamageUpRate);
        Resist(60);
        Assert.True(Board.PvpDamageUpRate > 1.5f);

        // Renews the shields of both teams every tenth of a second of game time, so that neither
        // side is beaten before the time is up.
        void Resist(float seconds)
        {
            for (var end = Client.World.Clock.Time + seconds; Client.World.Clock.Time < end; Wait(0.1f))
                foreach (var unit in Board.GetAlivePlayers()) unit.AddShield(1, 100_000);
        }
    }

    [Fact]
    public void An_interrupted_battle_run_continues_with_its_complete_state()
    {
        // The run has to win its first round, because the test closes the victory banner and
        // expects to continue in round 2.
        Train();
        EnterStage(1);
        Prepare();
        Battle.OnClick_BattleStart();
        Fight();
        CloseBanner(BattleUIState.Victory);
        CloseBanner(BattleUIState.StartStageRound);
        Prepare();
        var left = Run;
        var foes = Board.KillMonsterCount;
        // Set by hand because the fight produces neither. A newly started run would have both off,
        // so finding them on later proves that they were restored.
        Board.Feats.hasLostRound = Board.Feats.hasCalledGuardian = true;
        // Gives the run an occasion to be stored with the new flags. It must not alter units or
        // gold, which are compared with the state taken before.
        Prepare();

        ForgetBattle();
        ClientLocalDataStore.Instance.IsStartedSaveBattle = true;
        EnterStage(1);
        Assert.Equal((2, left.battleGold, left.gameLifeCount), (Run.currentRound, Run.battleGold, Run.gameLifeCount));
        Assert.Equal(Places(left), Places(Run));
        Assert.True(foes > 0);
        Assert.Equal((foes, true, true), (Board.KillMonsterCount, Board.IsRoundFail, Board.IsUsePetSkill));
        // Matches the stored heroes with the units on the board by uid, since the board could show
        // another grade than the run data.
        Assert.All(Run.battleCharacters, hero => Assert.Equal(hero.Grade, Board.GetPlayer(hero.uid)!.BattleGrade));
        Battle.OnClick_BattleStart();
        Assert.Equal(BattleState.Clear, Fight());

        // Check that the saved run doesn't continue in another battle.
        ForgetBattle();
        // Asks to continue again, but in stage 2. The run saved for stage 1 must be ignored, so
        // the round is 1 and the last stage becomes 2.
        ClientLocalDataStore.Instance.IsStartedSaveBattle = true;
        Enter("BattleStage_02");
        Assert.Equal((1, 2), (Run.currentRound, ClientLocalDataStore.Instance.GetLastBattleSceneId()));
    }

    [Fact]
    public void A_battle_run_saved_by_an_earlier_version_can_be_continued()
    {
        EnterStage(1);
        Prepare();
        var (device, left) = (ClientLocalDataStore.Instance, Run);
        var text = device.GetBattleDataStr();
        ForgetBattle();
        // Cuts the saved text before the dues and closes the object again: {"a":1,"dues":{}}
        // becomes {"a":1}. The slice throws if the text has no such entry, so the test can't pass
        // with uncut data.
        device.SaveBattleData(text[..text.IndexOf(",\"dues\"", StringComparison.Ordinal)] + "}");
        device.IsStartedSaveBattle = true;
        EnterStage(1);
        Assert.Equal(Places(left), Places(Run));
    }

    [Fact]
    public void A_purchased_grade_upgrade_is_granted_exactly_once_even_if_the_game_is_restarted()
    {
        EnterStage(1);
        Prepare();
        var (device, run) = (ClientLocalDataStore.Instance, Run);
        ForgetBattle();
        // Writes an upgrade that is owed but not yet granted into the saved run, as if the game
        // had stopped right after the purchase.
        run.dues.stars = 1;
        device.SaveBattleData(GeneralJson.Write(run));
        // Both starts are compared with the same original sum. If the grades add up to 3, the
        // result must be 4 each time; granting the upgrade twice would give 5.
        for (var start = 0; start < 2; start++)
        {
            device.IsStartedSaveBattle = true;
            EnterStage(1);
            Assert.Equal(run.battleCharacters.Sum(static hero => hero.Grade) + 1, Run.battleCharacters.Sum(static hero => hero.Grade));
            ForgetBattle();
        }
    }

    [Fact]
    public void Restarting_the_game_does_not_allow_an_offered_item_to_be_exchanged_twice()
    {
        EnterStage(1);
        Prepare();
        OpenItems(Battle, 1);
        Battle.OnClick_BattleItemChangeSlot(1, Choice.selectedItems[1].Id);
        // Taken after the exchange, so the restarted game has to show the new item and not the one
        // it replaced.
        var offers = Choice.selectedItems.ConvertAll(static item => item.Id);

        ForgetBattle();
        ClientLocalDataStore.Instance.IsStartedSaveBattle = true;
        EnterStage(1);
        Assert.Equal(offers, Choice.selectedItems.ConvertAll(static item => item.Id));
        // The button of the exchanged middle slot stays off after the restart, while the other two
        // can still be used.
        Assert.Equal([true, false, true], Choice.Object.GetComponentsInChildren<UIBattleItemSelectSlot>().Select(static slot => slot.changeBtn.IsLit()));
    }

    private UIBattleItemSelectWindow Choice => Find<UIBattleItemSelectWindow>()!;

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "OpenSelectItemShop")]
    private static extern void OpenItems(BattleMain main, int grade);

    [Fact]
    public void Restarting_the_game_does_not_change_the_items_that_enemies_drop()
    {
        EnterStage(1);
        // Looks up the first round in which enemies carry random items, so the test doesn't depend
        // on a fixed round number.
        var round = Enumerable.Range(1, 20).First(one =>
            ClientDataStore.Instance.GetStageRound(SceneType.Stage, one, false) is { ERoundType: StageRoundType.RandomItem });
        Battle.SendCheat("SetBattleStageRound", [$"{round}"]);
        Prepare();
        // Restarts the game four times and notes the dropped items in order. The list is built at
        // once, because a lazy query would repeat the restarts whenever it is read.
        var seen = Enumerable.Range(0, 4).Select(_ =>
        {
            ForgetBattle();
            ClientLocalDataStore.Instance.IsStartedSaveBattle = true;
            EnterStage(1);
            Prepare();
            return string.Join(' ', Board.GetAlivePlayersSameTeam(TeamType.Red).SelectMany(foe => foe.CreateInfo.dropItems).Select(item => item.Id));
        }).ToList();
        // Four rounds without drops would also be identical, so there must be something to
        // compare.
        Assert.NotEmpty(seen[0]);
        Assert.Single(seen.Distinct());
    }

    [Fact]
    public void A_battle_report_that_did_not_reach_the_server_can_be_sent_again()
    {
        EnterStage(1);
        var connector = CommonObject.FindOrCreate().serverConnector;
        // Points the client to a port where no server is expected to answer, so the report of the
        // clear is lost.
        connector.SetIpAddress("http://127.0.0.1:1");
        Battle.SendCheat("ClearStage", []);
        Wait(2);
        Assert.Empty(TestClient.Store.battleScenes);
        // The address has to be restored before the confirmation, which sends the report again.
        connector.SetIpAddress(Server.Address);
        Client.World.Scenes.FindComponent<UIOptionalConfirmWindow>()!.OnClick_Confirm();
        Wait(1);
        Assert.Equal(20, TestClient.Store.battleScenes.Find(scene => scene.sceneId == 1)!.clearedRound);
    }

    [Fact]
    public void A_battle_that_the_player_has_left_is_released_from_memory()
    {
        var battle = FightAndLeave();
        GC.Collect();
        Assert.False(battle.IsAlive);
    }

    /// <summary>This is a separate method, so that the test itself keeps no reference to the battle.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference FightAndLeave()
    {
        EnterStage(1);
        Prepare();
        Battle.OnClick_BattleStart();
        Fight();
        // Taken while the battle is still the current one, because Start then leaves it. A weak
        // reference doesn't keep its target alive, so the collection can show whether something
        // else does.
        var battle = new WeakReference(Battle);
        Start();
        return battle;
    }

    /// <summary>
    /// Tuples compare by their values, so the units of two runs can be equal although they are
    /// different objects. The order of the units counts as well.
    /// </summary>
    private static IEnumerable<(int, int, int, int)> Places(StoredBattleData run) => run.battleCharacters.Select(
        hero => (hero.characterData.characterId, hero.Grade, hero.waitingPositionIndex, hero.groundPositionIndex));
}
