/*
 * Plays the first night up to the round in which a certain lesson is due, and checks what the
 * lesson allows, blocks or changes. WinRounds does the preparation: it marks the other lessons as
 * known, enters the stage and wins the given number of rounds, so a test continues on the board of
 * the round after them. Windows are then used through their click handlers or, in one test,
 * through a real touch.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>A guest's first battle, in which the lessons come.</summary>
public sealed class LessonTests() : BattleTests(nameof(UITutorialWindow), nameof(UIBattleHUD),
    nameof(UIBattleWaitingWindow), nameof(UIBattleStageShopWindow), nameof(UIToastMessageWindow))
{
    private const int FirstNight = 500;

    private UITutorialWindow Lesson => Find<UITutorialWindow>()!;

    [Fact]
    public void The_speed_lesson_comes_in_the_third_fight_and_its_button_makes_it_faster()
    {
        // Two rounds are won here, so the start below begins the third fight.
        WinRounds(2, TutorialStartEventType.SpeedUp);
        Prepare();
        Battle.OnClick_BattleStart();
        Find<UIToastMessageWindow>()!.BackWindow();
        Wait(1);
        Battle.OnClick_RefreshSaleCharacters(); // Not now, says a message.
        Wait(2);
        Assert.True(Lesson.IsTutorialProgress(TutorialStartEventType.SpeedUp));
        // The message raised by the refresh must be gone when the lesson opens, and the game
        // stands still until the player reacts.
        Assert.Equal((0, false), (Client.World.Clock.TimeScale, Find<UIToastMessageWindow>()!.IsOpened));
        Lesson.OnClick_HoleBtn();
        Wait(1);
        Assert.False(Lesson.IsOpened);
        // Checks both the stored step and the running clock, because the button has to change the
        // two together.
        Assert.Equal((2, GameFixedConfig.USER_SPEED_UP_BATTLE_TIME_SCALE),
            (ClientLocalDataStore.Instance.BattleSpeedUpStep, Client.World.Clock.TimeScale));
    }

    [Fact]
    public void Fights_can_be_made_faster_when_an_interrupted_first_night_goes_on()
    {
        // Only the lobby lesson stays unknown, so the speed lesson counts as seen and the button
        // must be there without it. Three rounds are won, hence round 4 after the return.
        WinRounds(3, TutorialStartEventType.EnterLobby);
        InterruptedRun.IsWanted = true;
        ForgetBattle();
        Enter(ClientDataStore.Instance.GetBattleScene(FirstNight)!.SceneName);
        Assert.Equal((4, true), (Run.currentRound, Find<UIBattleHUD>()!.speedUpBtn.Object.IsActive));
    }

    [Fact]
    public void The_heroes_of_a_lesson_are_on_sale_before_it_begins()
    {
        // Leaves the banner of round 2 open. The lesson waits for that banner to close, so the
        // offers can be read before it begins and compared again afterwards.
        WinRounds(1, TutorialStartEventType.FirstBattle2, isLastShown: false);
        var heroes = Run.saleCharacters.ConvertAll(sale => sale.characterData.characterId);
        Assert.Equal(ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle2)!.SaleCharacterIdList, heroes);
        Assert.False(Lesson.IsOpened);
        CloseBanner(BattleUIState.StartStageRound);
        Assert.True(Lesson.IsTutorialProgress(TutorialStartEventType.FirstBattle2));
        Assert.Equal(heroes, Run.saleCharacters.ConvertAll(sale => sale.characterData.characterId));
    }

    [Fact]
    public void Who_buys_a_hero_amid_the_lesson_about_equipment_still_has_to_put_it_on()
    {
        WinRounds(1, TutorialStartEventType.FirstBattleGetEquipment);
        Assert.True(Lesson.IsTutorialProgress(TutorialStartEventType.FirstBattleGetEquipment));
        Battle.OnClick_BuyAllCharacter();
        Assert.True(Lesson.IsOpened);
        DressAll();
        Assert.False(Lesson.IsOpened);
    }

    [Fact]
    public void A_touch_on_an_offer_that_the_lesson_lights_up_buys_it()
    {
        WinRounds(3, TutorialStartEventType.FirstBattleItemShop);
        Wait(5);
        Assert.True(Lesson.IsTutorialProgress(TutorialStartEventType.FirstBattleItemShop));
        var gold = Run.battleGold;
        var price = Find<UIBattleStageShopWindow>()!.Object.GetComponentsInChildren<UIBattleStageShopSlot>()[0].buyBtn;
        // A tap needs screen coordinates, so the button's world position goes through the camera
        // of its canvas. Unlike a direct call of the click handler, the touch also fails if the
        // lesson's window lies in its way.
        var place = price.Object.GetComponentInParents<Canvas>()!.Camera!.WorldToScreen(price.Object.Position);
        Client.World.Service<Input>().Tap(new(place.X, place.Y));
        Wait(1);
        Assert.False(Lesson.IsOpened);
        Assert.True(Run.battleGold < gold);
    }

    /// <summary>With a piece of equipment to spare.</summary>
    private void WinRounds(int count, TutorialStartEventType unknown, bool isLastShown = true)
    {
        // Leaves only the lessons of one start event unknown, so that no other lesson interrupts
        // the rounds.
        var known = ClientDataStore.Instance.GetTutorials().FindAll(step => step.EStartEventType != unknown);
        KnowLessons(known.Select(static step => step.Id));
        Train();
        EnterStage(FirstNight);
        for (var round = 1; round <= count; round++)
        {
            Prepare();
            // Given after Prepare, which therefore cannot use the piece up in the same round.
            Battle.SendCheat("AddBattleItem", [$"{ClientDataStore.Instance.GetBattleEquipmentGrade(0)[0].Id}"]);
            // A start that returns false is waiting for a confirmation.
            if (!Battle.OnClick_BattleStart()) SayYes();
            Assert.Equal(BattleState.Clear, Fight());
            CloseBanner(BattleUIState.Victory);
            // With isLastShown false, the banner after the last win stays open for the caller to
            // close.
            if (round < count || isLastShown) CloseBanner(BattleUIState.StartStageRound);
        }
    }
}
