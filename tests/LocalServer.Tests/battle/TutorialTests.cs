/*
 * Plays the tutorial battle as a new player and checks when its tutorials open, what they
 * highlight and what ends them. A test picks its tutorial by skipping the others: WinRounds leaves
 * one unread, wins the rounds before it and stops at the banner after which it is due, while
 * BeginSecondTutorial plays through the first tutorial to reach the second. GoOnAfterKill imitates
 * a killed game by forgetting the battle and entering it again from the kept run. A test that
 * needs special heroes or gold therefore edits the run, stores it with InterruptedRun.Keep and
 * only then calls GoOnAfterKill.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the first battle of a new player and its tutorials.</summary>
public sealed class TutorialTests() : BattleTests(nameof(UITutorialWindow), nameof(UIBattleHUD),
    nameof(UIBattleWaitingWindow), nameof(UIBattleStageShopWindow), nameof(UIToastMessageWindow))
{
    private const int TutorialBattle = 500;

    /// <summary>The cell on which the first hero is placed automatically.</summary>
    private const int FirstCell = 12;

    private UITutorialWindow Tutorial => Find<UITutorialWindow>()!;

    [Fact]
    public void The_game_speed_tutorial_opens_in_the_third_fight_and_the_highlighted_button_speeds_up_the_fight()
    {
        // Two rounds are won here, so the fight started below is the third.
        WinRounds(2, TutorialStartEventType.SpeedUp);
        Prepare();
        Battle.OnClick_BattleStart();
        // Closes any earlier message, so that the one checked below comes from the refused click.
        Find<UIToastMessageWindow>()!.BackWindow();
        Wait(1);
        Battle.OnClick_RefreshSaleCharacters(); // Refused with a message during a fight.
        Wait(2);
        Assert.True(Tutorial.IsTutorialProgress(TutorialStartEventType.SpeedUp));
        // Time stands still while the tutorial is open, but the message must have closed
        // nevertheless.
        Assert.Equal((0, false), (Client.World.Clock.TimeScale, Find<UIToastMessageWindow>()!.IsOpened));
        Tutorial.OnClick_HoleBtn();
        Wait(1);
        Assert.False(Tutorial.IsOpened);
        // Checks both the stored speed setting and the clock, because the button has to change the
        // two together.
        Assert.Equal((2, GameFixedConfig.USER_SPEED_UP_BATTLE_TIME_SCALE),
            (ClientLocalDataStore.Instance.BattleSpeedUpStep, Client.World.Clock.TimeScale));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(900, 1150)]
    public void The_tutorial_about_placing_heroes_highlights_exactly_the_cells_that_the_player_can_use(int width, int height)
    {
        SkipTutorials(ClientDataStore.Instance.GetTutorials()
            .Where(static step => step.EStartEventType != TutorialStartEventType.FirstBattle1).Select(static step => step.Id));
        EnterStage(TutorialBattle);
        ReadAndBuy();
        // The first hero goes to the board automatically, so the second purchase puts one on the
        // bench, where the demonstrated drag has to begin.
        Battle.OnClick_SaleSlot(1, default);
        // The window changes its size while the tutorial is already open, so the highlight has to
        // follow.
        Client.World.Service<Screen>().Resize(width, height);
        Wait(1);
        var (lit, cell, board) = (Tutorial.rectangleHole, Battle.pathGrid.NodeSize, Find<UIBattleWaitingWindow>()!);
        for (var i = 0; i < board.battleGroundSlotPos.Count; i++)
        {
            var place = Battle.GetBattleGroundPosition(i);
            // A cell reaches 0.5 of its size to each side of its centre, so points at 0.4 lie just
            // inside it.
            Assert.True(IsLit(place.X - 0.4f * cell, place.Y) && IsLit(place.X + 0.4f * cell, place.Y), $"cell {i}");
            // Seen from a cell in the first column, the board's right edge is GroundColumns - 0.5
            // cells away, so this point lies 0.1 cell beyond it. From the other columns it lies
            // still further out.
            Assert.False(IsLit(place.X + (BattleData.GroundColumns - 0.4f) * cell, place.Y), $"right of cell {i}");
        }

        // The hand that demonstrates the drag starts on the hero's cell, which is 108 canvas units wide.
        var hand = Tutorial.battleDragCharacterEventTween.From;
        var start = Vector2.Transform(new(hand.X, hand.Y), Tutorial.Object.ToWorld);
        var hero = CodeHelper.WorldToUIPosition(Battle.uiCamera, Battle.overUICamera, board.battleWaitingSlotPos[0]);
        // Dividing by the canvas scale turns the distance into canvas units, so the limit is the
        // same for all window sizes. The larger of the two parts must be below 54, half a cell:
        // (50, 10) passes and (60, 0) fails.
        var way = Vector2.Abs(start - new Vector2(hero.X, hero.Y)) / Tutorial.Object.ToWorld.M11;
        Assert.True(Math.Max(way.X, way.Y) < 54, $"{way}");

        // Converts a point of the board to the coordinates of the canvas above it, because the
        // highlighted rectangle is given in those.
        bool IsLit(float x, float y)
        {
            var place = CodeHelper.WorldToUIPosition(Battle.characterCamera, Battle.overUICamera, new(x, y, 0));
            return lit.Contains(new(place.X, place.Y));
        }
    }

    [Fact]
    public void The_speed_button_is_available_when_an_interrupted_tutorial_battle_continues()
    {
        // After three wins the run stands at round 4, which is also the round that must come back
        // after the kill.
        WinRounds(3, TutorialStartEventType.EnterLobby);
        GoOnAfterKill();
        Assert.Equal((4, true), (Run.currentRound, Find<UIBattleHUD>()!.speedUpBtn.Object.IsActive));
    }

    [Fact]
    public void The_heroes_that_a_tutorial_needs_are_on_sale_before_the_tutorial_starts()
    {
        // The banner of the second round stays open here, so the offers can be checked before the
        // tutorial starts and again afterwards.
        WinRounds(1, TutorialStartEventType.FirstBattle2, isLastShown: false);
        var heroes = Run.saleCharacters.ConvertAll(sale => sale.characterData.characterId);
        Assert.Equal(ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle2)!.SaleCharacterIdList, heroes);
        Assert.False(Tutorial.IsOpened);
        CloseBanner(BattleUIState.StartStageRound);
        Assert.True(Tutorial.IsTutorialProgress(TutorialStartEventType.FirstBattle2));
        Assert.Equal(heroes, Run.saleCharacters.ConvertAll(sale => sale.characterData.characterId));
    }

    /// <summary>The tutorial asks for the same heroes each time, so they must be available to buy and to merge.</summary>
    [Fact]
    public void The_tutorial_about_merging_heroes_still_works_after_the_game_is_killed_repeatedly()
    {
        BeginSecondTutorial();
        // Each pass ends with a kill after the merge, and the next one needs the same tutorial
        // from its beginning, with the same heroes to buy.
        for (var time = 0; time < 4; time++)
        {
            ReadAndBuy();
            Battle.OnDragged_BattleGroundSlot(0, FirstCell);
            // The merge takes time: after 0.6 seconds the tutorial still asks for it, and after
            // 1.2 seconds it has moved on to the next step.
            Wait(0.6f);
            Assert.Equal(TutorialNextRequirement.UpgradeBattleCharacter, Tutorial.GetCurrentRequirement());
            Wait(0.6f);
            Assert.Equal((true, TutorialNextRequirement.ClickFocusTarget), (Tutorial.IsOpened, Tutorial.GetCurrentRequirement()));
            GoOnAfterKill();
        }
    }

    /// <summary>The area for selling heroes is below the tutorial's text, where heroes are easily dropped.</summary>
    [Fact]
    public void Heroes_needed_by_the_current_tutorial_cannot_be_sold()
    {
        BeginSecondTutorial();
        ReadAndBuy();
        // Tries to sell both heroes of the pair, the one on the bench and the one on the board. If
        // either sale succeeded, the drag below would have nothing to merge and the tutorial would
        // not move on.
        Battle.OnDragEnd_Waiting_CharacterSellArea(0);
        Battle.OnDragEnd_Ground_CharacterSellArea(FirstCell);
        Battle.OnDragged_BattleGroundSlot(0, FirstCell);
        Wait(1.2f);
        Assert.Equal(TutorialNextRequirement.ClickFocusTarget, Tutorial.GetCurrentRequirement());
    }

    /// <summary>An interrupted first fight starts again without its tutorial, so the player can sell the heroes and buy others.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_tutorial_about_merging_can_be_completed_whichever_heroes_the_player_has(bool isOneOnBench)
    {
        WinRounds(1, TutorialStartEventType.FirstBattle2, isLastShown: false);
        var (run, asked) = (Run, ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle2)!.SaleCharacterIdList[0]);
        // Keeps two heroes and gives the squad one place, so that one fights and the other waits
        // on the bench. Neither is the fighting hero that the tutorial expects: that one gets the
        // asked id plus 1, and the waiting one gets the asked id or the asked id plus 2.
        run.battleCharacters = run.battleCharacters[..2];
        run.squadCapacity = 1;
        var (fighting, waiting) = (run.battleCharacters[0], run.battleCharacters[1]);
        (fighting.characterData.characterId, fighting.Grade) = (asked + 1, 1);
        (waiting.characterData.characterId, waiting.Grade) = (isOneOnBench ? asked : asked + 2, 1);
        (waiting.place, waiting.waitingPositionIndex, waiting.groundPositionIndex) = (BattleCharacterPlace.WaitingRoom, 0, -1);
        // The changes have to be stored before the kill, because the battle is entered again from
        // the stored run.
        InterruptedRun.Keep(TutorialBattle, run, Board.Feats);
        GoOnAfterKill();
        ReadAndBuy();
        // With the asked hero on the bench, the purchase makes a pair that the player still has to
        // merge. Without it no pair exists, and the tutorial must pass that step by itself.
        if (isOneOnBench)
        {
            Assert.Equal(TutorialNextRequirement.UpgradeBattleCharacter, Tutorial.GetCurrentRequirement());
            Battle.OnDragged_BattleCharacterSlot(0, 1);
            Wait(1.2f);
        }

        Assert.Equal((true, TutorialNextRequirement.ClickFocusTarget), (Tutorial.IsOpened, Tutorial.GetCurrentRequirement()));
    }

    [Fact]
    public void Buying_a_hero_does_not_end_the_tutorial_about_equipment()
    {
        WinRounds(1, TutorialStartEventType.FirstBattleGetEquipment);
        Assert.True(Tutorial.IsTutorialProgress(TutorialStartEventType.FirstBattleGetEquipment));
        // The purchase must leave the tutorial open; only putting on the equipment closes it.
        Battle.OnClick_BuyAllCharacter();
        Assert.True(Tutorial.IsOpened);
        DressAll();
        Assert.False(Tutorial.IsOpened);
    }

    [Fact]
    public void Clicking_the_offer_that_a_tutorial_highlights_buys_that_offer()
    {
        WinRounds(3, TutorialStartEventType.FirstBattleItemShop);
        Wait(5);
        Assert.True(Tutorial.IsTutorialProgress(TutorialStartEventType.FirstBattleItemShop));
        var gold = Run.battleGold;
        var price = Find<UIBattleStageShopWindow>()!.Object.GetComponentsInChildren<UIBattleStageShopSlot>()[0].buyBtn;
        // Taps the button's position on the screen instead of calling its handler, so that the
        // click has to get through the tutorial that lies over the shop.
        var place = price.Object.GetComponentInParents<Canvas>()!.Camera!.WorldToScreen(price.Object.Position);
        Client.World.Service<Input>().Tap(new(place.X, place.Y));
        Wait(1);
        Assert.False(Tutorial.IsOpened);
        Assert.True(Run.battleGold < gold);
    }

    /// <summary>The tutorial is due while the player is still clicking, but waits until the player pauses.</summary>
    [Theory]
    [InlineData(0.25f, 12)]
    [InlineData(0.8f, 12)]
    [InlineData(0.8f, 5)]
    public void Repeated_clicks_in_the_battle_shop_do_not_close_the_tutorial_about_the_squad_size(float rhythm, int offersBeforeNewOnes)
    {
        WinRounds(2, TutorialStartEventType.FirstBattle3, isLastShown: false);
        // The squad gets one place more than it has heroes on the board, for example 4 for three
        // heroes, and there are 100 gold to spend on the clicks. The edited run takes effect only
        // through Keep and the restart below.
        var run = Run;
        (run.squadCapacity, run.battleGold) = (run.battleCharacters.Count(static hero => hero.place == BattleCharacterPlace.BattleGround) + 1, 100);
        InterruptedRun.Keep(TutorialBattle, run, Board.Feats);
        GoOnAfterKill();
        var shop = Find<UIBattleWaitingWindow>()!;
        var sale = shop.Object.GetComponentsInChildren<UISaleCharacterSlot>();
        for (var click = 0; click < 12; click++)
        {
            // The first clicks go round the offers in turn, and the rest refresh them. With 12
            // nothing is refreshed; with 5, clicks 0 to 4 buy and clicks 5 to 11 refresh.
            Client.World.Tap(click < offersBeforeNewOnes ? sale[click % sale.Count] : shop.refreshCharacterBtn);
            Wait(rhythm);
        }

        // This is the pause for which the tutorial has been waiting.
        Wait(2);
        Assert.True(Tutorial.IsTutorialProgress(TutorialStartEventType.FirstBattle3) && Tutorial.IsOpened);
    }

    /// <summary>
    /// Skips all tutorials but the first two, plays the first round for real, and returns when the
    /// second tutorial is due.
    /// </summary>
    private void BeginSecondTutorial()
    {
        SkipTutorials(ClientDataStore.Instance.GetTutorials()
            .Where(static step => step.EStartEventType is not (TutorialStartEventType.FirstBattle1 or TutorialStartEventType.FirstBattle2))
            .Select(static step => step.Id));
        Train();
        EnterStage(TutorialBattle);
        ReadAndBuy();
        Battle.OnClick_SaleSlot(1, default);
        // Moves the second hero from the bench to cell 0. The first one stays on FirstCell, and
        // the empty bench takes the next purchase in slot 0, from where the tests drag it.
        Battle.OnDragged_BattleGroundSlot(0, 0);
        Battle.OnClick_BattleStart();
        Fight();
        CloseBanner(BattleUIState.Victory);
        CloseBanner(BattleUIState.StartStageRound);
    }

    private void GoOnAfterKill()
    {
        // Must be set before the scene is entered, because the kept run is taken up on entering.
        InterruptedRun.IsWanted = true;
        ForgetBattle();
        Enter(ClientDataStore.Instance.GetBattleScene(TutorialBattle)!.SceneName);
        CloseBanner(BattleUIState.StartStageRound);
    }

    private void ReadAndBuy()
    {
        Tutorial.OnClick_Blocker(); // Shows the whole text at once.
        // Leaves the text that is now complete, so that the purchase can follow.
        Tutorial.OnClick_Blocker();
        Battle.OnClick_SaleSlot(0, default);
    }

    /// <summary>
    /// Wins the given number of rounds. The player gets an additional item in each of them, so that one is still unused at the end.
    /// </summary>
    private void WinRounds(int count, TutorialStartEventType unknown, bool isLastShown = true)
    {
        // Leaves exactly one tutorial unread, so no other one can interrupt the rounds.
        var known = ClientDataStore.Instance.GetTutorials().FindAll(step => step.EStartEventType != unknown);
        SkipTutorials(known.Select(static step => step.Id));
        Train();
        EnterStage(TutorialBattle);
        for (var round = 1; round <= count; round++)
        {
            Prepare();
            Battle.SendCheat("AddBattleItem", [$"{ClientDataStore.Instance.GetBattleEquipmentGrade(0)[0].Id}"]);
            // The added item is unused, so the start can be held back by a question, and the fight
            // begins only after it is confirmed.
            if (!Battle.OnClick_BattleStart()) SayYes();
            Assert.Equal(BattleState.Clear, Fight());
            CloseBanner(BattleUIState.Victory);
            // With a count of 2 and isLastShown false, the start banner is closed after the first
            // round but is left to the caller after the second.
            if (round < count || isLastShown) CloseBanner(BattleUIState.StartStageRound);
        }
    }
}
