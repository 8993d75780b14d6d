/*
 * Taps repeatedly at one place while windows, banners and pictures there come and go, and checks
 * that this starts, buys or takes nothing by accident. `TapOn` plays the hasty player and goes on
 * until the view under the finger has settled. `TapAgain` then taps once after a pause, which must
 * work. Battles are checked on the server's player or the current run, and many purchases through
 * a `Till`, to whose address the client is connected and whose `Payments` are counted. Places are
 * coordinates on a 1920x1080 screen, or the middle of a button found beforehand.
 */
using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.LocalServer.Players;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Whoever taps something away, and taps on at the same place, pays for nothing, begins nothing and chooses nothing. But whoever still taps there after
/// a second means it.
/// </summary>
public sealed class OneTapTooManyTests : ModeTests
{
    public OneTapTooManyTests() : base("Window")
    {
        KnowLessons();
        // What the lobby greets with would lie over the rest.
        ClientLocalDataStore.Instance.LastNoticeTime = Client.World.Clock.UtcNow.ToLocalTime().Date;
        Start();
        // Closes windows for 15 seconds, twice a second, because some may open later than others.
        for (var i = 0; i < 30; i++, Wait(0.5f)) SceneParts.WindowsOf(Find<LobbyMain>()!).CloseAllWindow();
    }

    /// <summary>
    /// The server's own record, looked up anew at each use, so a battle counts here when the server
    /// knows of it.
    /// </summary>
    private Player Player => Server.Realm.Players.Find(1)!;

    /// <param name="x">Where, at 1920x1080, something comes after the victory that begins the next battle, or a card that is taken for good.</param>
    [Theory]
    [InlineData(SceneType.Stage, 910, 114)]
    [InlineData(SceneType.Stage, 910, 114, true)]
    [InlineData(SceneType.DailyDungeon, 738, 75)]
    [InlineData(SceneType.PvPBattleNormal, 500, 136)]
    [InlineData(SceneType.BattleGround, 670, 136)]
    [InlineData(SceneType.AlchemistDungeon, 960, 564)]
    public void The_end_of_a_battle_leads_into_no_other(SceneType mode, float x, float y, bool hasNewLevel = false)
    {
        // One point below the first threshold, so that the victory brings a new level. It comes
        // before `Arrange`, which signs in again for a stage and so loads the change.
        if (hasNewLevel) Server.Change(1, static player => player.Account.exp = ClientDataStore.Instance.GetAccountExpData()[0].Exp - 1);
        Arrange(mode);
        Begin(mode);
        Battle.SendCheat("ClearStage", []);
        TapOn(new(x, y));
        if (hasNewLevel) Assert.False(Find<UIAccountLevelUpWindow>()!.IsOpened);
        // No new battle has begun. In the alchemist's dungeon the choice of a card must also still
        // be open, which shows that none was taken.
        Assert.Equal((BattleKind.None, mode == SceneType.AlchemistDungeon), (Player.Battle.kind, Player.Modes.alchemist.isSelectableBuff));

        // Another place is meant, and so is the same one now. But no card is taken without a pause.
        if (Find<UIBattleStageClearResultWindow>() is { } result) Client.World.Tap(mode == SceneType.Stage ? result.nextBtn : result.nextDailyDungeonBtn);
        else TapAgain(new(x, y));
        // Gives the server time to react. Then a new battle must be under way, except in the
        // alchemist's dungeon, where the tap takes a card and begins nothing.
        Wait(1);
        Assert.Equal(mode == SceneType.AlchemistDungeon, Player.Battle.kind == BattleKind.None);
    }

    [Fact]
    public void Who_taps_on_the_loading_picture_begins_nothing_behind_it()
    {
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Battle.SendCheat("ClearStage", []);
        Wait(8);
        Battle.OnClick_BattleReturn(isRetreat: false);
        Client.World.StepUntil(() => Find<LobbyMain>() != null);
        Wait(2);
        // The same place as for the normal duel above, where a tap in the lobby could begin the
        // next battle.
        var (start, picture) = (new Vector2(500, 136), CommonObject.FindOrCreate().loadingWindow.Object);
        // Shows the loading picture by hand over a finished lobby. The tap is made while it is up,
        // and the 0.4 seconds let it arrive before the picture goes.
        picture.IsActive = true;
        Wait(0.1f);
        Client.World.Service<Input>().Tap(start);
        Wait(0.4f);
        picture.IsActive = false;
        // The taps go on after the picture has gone, which is when they could reach what lies
        // behind it.
        TapOn(start);
        Assert.Equal(BattleKind.None, Player.Battle.kind);
    }

    /// <param name="x">Where "Give it up" comes, or "Go on", which whoever insists on it gets.</param>
    [Theory]
    [InlineData(800, false)]
    [InlineData(1120, true)]
    public void A_run_is_not_given_up_by_tapping_through_the_title(float x, bool goesOn)
    {
        // Leaves a stage run interrupted, so that the game asks at the next sign-in whether to go
        // on with it.
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        ForgetBattle();
        ClientLocalDataStore.Instance.ClearSavedWindowTypeStack();
        Client.SignIn("fighter");
        CommonObject.FindOrCreate().LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
        // The pauses are 0.3, 0.65 and 1 second in turn, so 40 taps last about 25 seconds and meet
        // the title, the loading and the question at varying moments.
        for (var tap = 0; tap < 40; tap++, Wait(0.3f + tap % 3 * 0.35f)) Client.World.Service<Input>().Tap(new(x, 409));
        // The run must exist in both cases. At "Give it up" the question is still open in the
        // lobby, while at "Go on" the player has left it and is back in the battle.
        Assert.Equal((!goesOn, true), (Find<LobbyMain>() != null && Find<UIOptionalConfirmWindow>()!.IsOpened, HasRun));
    }

    /// <summary>It brings all that it is worth, every time.</summary>
    [Fact]
    public void Who_sweeps_again_need_not_wait()
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_BattleModeBtn(BattleMode.Stage), static it => it.OnClick_BattleChapter(1), static it => it.OnClick_SweepStageBtn(1, 1));
        // Set after the window has been opened, so what the client sends from here on goes to the
        // till.
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        // The place is worked out once, before anything covers the button.
        var sweep = Hand.MiddleOf(Find<UIStageSweepSettingWindow>()!.Object.GetComponentsInChildren<Button>().Find(static one => one.Object.Name == "needMaterialGroup")!);
        // Twelve taps, 0.8 seconds apart, must bring four sweeps. The other eight go to what
        // appears in between and pay nothing.
        for (var tap = 0; tap < 12; tap++, Wait(0.8f)) Client.World.Service<Input>().Tap(sweep);
        Assert.Equal(4, till.Payments.Count);
    }

    [Fact]
    public void What_a_box_brings_is_tapped_away_without_buying_another()
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods));
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        // Takes the first product that can be bought now and holds a random rune box.
        var box = Hand.MiddleOf(Find<UIShopWindow>()!.Object.GetComponentsInChildren<UIShopGoodsProduct>()
            .Find(static one => one.buyBtn.IsUsable && ClientDataStore.Instance.GetShopData(one.productId)!.ERewardType == RewardType.RuneRandomBox)!.buyBtn);
        // Taps at least three times, yet pays once: the first tap buys, and the others fall on
        // what the box brings.
        TapOn(box);
        Assert.Single(till.Payments);
        TapAgain(box);
        Assert.Equal(2, till.Payments.Count);
    }

    /// <param name="x">Where, at 1920x1080, something comes under the hand that would be bought or taken.</param>
    [Theory]
    [InlineData(StageRoundType.Battle, 1040, 60)]
    [InlineData(StageRoundType.Battle, 440, 1040)]
    [InlineData(StageRoundType.NormalShop, 1040, 390)]
    [InlineData(StageRoundType.SelectItem, 1040, 390)]
    [InlineData(StageRoundType.Roulette, 1040, 170)]
    public void Between_two_rounds_nothing_is_spent_or_taken(StageRoundType kind, float x, float y)
    {
        Train();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        // Looks through the first 20 rounds for one of the wanted kind. `First` throws if there is
        // none, so the test can't pass without having tried that kind.
        var round = Enumerable.Range(1, 20).Select(static one => ClientDataStore.Instance.GetStageRound(SceneType.Stage, one, false)!)
            .First(one => one.ERoundType == kind);
        Battle.SendCheat("SetBattleStageRound", [$"{round.Round}"]);
        Prepare();
        PressStart();
        while (Board.IsStartBattle()) Wait(0.1f);
        // Read when the fight is over but before the reward for the round is added, which is why
        // the reward is added in the comparison below.
        var gold = Run.battleGold;
        TapOn(new(x, y));
        // The next round has come, with exactly the reward on top of the gold and no item. A
        // purchase would lower the gold, and a prize would change one of the two.
        Assert.Equal((round.Round + 1, gold + round.RewardGold, 0), (Run.currentRound, Run.battleGold, Run.items.Count));
        TapAgain(new(x, y));
        // After the pause the same place works. It is enough if either the gold or the items have
        // changed, since the cases buy or take different things.
        Assert.NotEqual((gold + round.RewardGold, 0), (Run.battleGold, Run.items.Count));
    }

    /// <summary>Whoever has tapped the banners away elsewhere, or rests on the button, wants the next round, and presses too early at first.</summary>
    [Theory]
    [InlineData(0.2, false)]
    [InlineData(0.8, false)]
    [InlineData(0.8, true)]
    public void Who_goes_on_to_the_next_round_need_not_pause(float pace, bool rests)
    {
        Train();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Prepare();
        // The button is looked up before the fight, while the waiting window shows it.
        var start = Hand.MiddleOf(Find<UIBattleWaitingWindow>()!.startWaitingBattleBtn);
        PressStart();
        while (Find<UIBattleStateWindow>() is not { IsOpened: true }) Wait(0.1f);
        while (Find<UIBattleStateWindow>() is { IsOpened: true }) Tap(rests ? start : Client.World.Service<Screen>().Size / 2);
        // Taps for two seconds, which is three taps at a pace of 0.8. One of them must start the
        // fight even though there was no longer pause.
        for (var seconds = 0f; seconds < 2; seconds += pace) Tap(start);
        Assert.Equal((2, true), (Run.currentRound, Board.IsStartBattle()));

        // Waits after the tap, so the pace is also the time that the tap has to take effect before
        // the next look at the windows.
        void Tap(Vector2 place)
        {
            Client.World.Service<Input>().Tap(place);
            Wait(pace);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_of_automatic_dice_rolls_nothing_away(bool isByItself)
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_CharacterDiceStatusBtn(Store.characters[0].characterId));
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var window = Find<UICharacterDiceStatusWindow>()!;
        window.SetAutoDice(true);
        Wait(3);
        // Looked up while the automatic dice run, as this last button is the place where the
        // player would stop them.
        var end = Hand.MiddleOf(window.autoAssign.GetComponentsInChildren<Button>()[^1]);
        // In one case the dice have already stopped when the tapping begins; in the other the
        // first tap has to stop them.
        if (isByItself) window.SetAutoDice(false);
        TapOn(end);
        Assert.Empty(till.Payments);
        // After a pause the same place rolls the dice, and that is paid for once.
        TapAgain(end);
        Assert.Single(till.Payments);
    }

    [Fact]
    public void An_empty_place_for_an_artifact_leads_to_the_others_and_draws_none()
    {
        Server.Change(1, static player =>
        {
            // Keeps the first artifact and empties the places in the squads, so that there is an
            // empty place to tap and little to put into it.
            player.Roster.artifacts.RemoveRange(1, player.Roster.artifacts.Count - 1);
            player.Squads.artifacts.ForEach(static one => one.did = 0);
        });
        Client.SignIn("fighter");
        using var till = new Till(Server);
        // Leaves out the last step, which would begin the battle, so the stage window with the
        // squad stays open.
        Start(BattleWays.To(SceneType.Stage)[..^1]);
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var place = Hand.MiddleOf(Find<UIStageInfoWindow>()!.Object.GetComponentsInChildren<UIEditSquadPage>()[0].formationArtifactSlots[1]);
        TapOn(place);
        // The first tap has led to the window for editing the squad, where the button for drawing
        // lies under the same finger. It must be shown, or the test would prove nothing.
        Assert.True(Find<UIEditSquadWindow>()!.drawArtifactBtn.Object.IsShown);
        Assert.Empty(till.Payments);
        TapAgain(place);
        Assert.Single(till.Payments);
    }

    /// <summary>Only what costs something waits until the hand rests.</summary>
    [Fact]
    public void Who_taps_on_where_the_way_back_lies_gets_home()
    {
        EnterStage(1);
        Battle.SendCheat("ClearStage", []);
        // Here the taps are not held back: while they continue, one of them must already lead to
        // the lobby.
        TapOn(new(514, 114));
        Assert.NotNull(Find<LobbyMain>());
    }

    /// <summary>Only the one in front begins a battle.</summary>
    [Fact]
    public void The_windows_that_the_battle_was_begun_from_close_one_after_the_other()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Battle.SendCheat("ClearStage", []);
        TapOn(new(514, 114));
        Wait(3);
        var windows = SceneParts.WindowsOf(Find<LobbyMain>()!);
        Assert.IsType<UIStageInfoWindow>(windows.Top);
        // Goes on while one of the three windows is in front. It can't run for ever, since a tap
        // that leaves the same window in front fails the assertion.
        while (windows.Top is UIStageInfoWindow or UIChapterSelectWindow or UIBattleModeWindow)
        {
            var front = windows.Top;
            Client.World.Tap(front.Object.GetComponentsInChildren<Button>().Find(static one => one.Object.Name == "closeBtn")!);
            Wait(0.4f);
            Assert.NotSame(front, windows.Top);
        }
    }

    [Fact]
    public void News_of_a_level_and_what_a_sweep_has_brought_are_tapped_away_one_after_the_other()
    {
        // One point is missing for the next level, so a single sweep brings both the news of the
        // level and the reward.
        Server.Change(1, static player => player.Account.exp = ClientDataStore.Instance.GetAccountExpData()[0].Exp - 1);
        Client.SignIn("fighter");
        Start(static it => it.OnClick_BattleModeBtn(BattleMode.Stage), static it => it.OnClick_BattleChapter(1), static it => it.OnClick_SweepStageCountBtn(1, 1, 1));
        // Waits for the level window, and then two more seconds, so that the tapping begins with
        // it in full view.
        Client.World.StepUntil(() => Find<UIAccountLevelUpWindow>()!.IsOpened);
        Wait(2);
        TapOn(new(960, 144));
        // Both windows must have gone after one series of taps at the same place.
        Assert.Equal((false, false), (Find<UIAccountLevelUpWindow>()!.IsOpened, Find<UIRewardInfoWindow>()!.IsOpened));
    }

    /// <summary>It only celebrates; what could be bought next lies behind it.</summary>
    [Fact]
    public void A_new_look_is_tapped_away_where_it_was_bought()
    {
        Start(static it => it.OnClick_ShopBtn(), static it => it.OnClick_BuyProductId(1301));
        // The first tap buys the look, and the others of the same series have to close the
        // celebration without reaching the shop behind it.
        TapOn(Hand.MiddleOf(Find<UICharacterSkinPurchaseWindow>()!.buyBtn));
        Assert.Contains(Store.characterSkins, static one => one.skinId == 1);
        Assert.IsType<UIShopWindow>(SceneParts.WindowsOf(Find<LobbyMain>()!).Top);
    }

    /// <summary>Now in a hurry, now at an easy pace, until a second after he can see that nothing fades away any more.</summary>
    private void TapOn(Vector2 place)
    {
        // Unscaled time is used, so a battle that runs faster doesn't shorten the pauses of the
        // hand.
        var (clock, canvas, tap) = (Client.World.Clock, Client.World.Service<CanvasInput>(), 0);
        // `seen` is what lies under the finger, and `since` is when it last changed. If what goes
        // away has an opening effect, its length is added: after one of 0.5 seconds the tapping
        // lasts until 1.4 seconds after the change.
        var (seen, since) = (canvas.ObjectAt(place), clock.UnscaledTime);
        // Taps at least three times, then until nothing has changed for 0.9 seconds. The limit of
        // 40 taps stops it if the view never settles.
        while (tap < 3 || clock.UnscaledTime - since < 0.9 && tap < 40) // A tap arrives two frames later, after a tenth of a second.
        {
            Client.World.Service<Input>().Tap(place);
            // The gaps are 0.3, 0.65 and 1 second in turn. The place is looked at every 0.05
            // seconds in between, and something at least 1920 wide counts as a change at each
            // look, so the wait starts again until it is gone.
            for (var next = clock.UnscaledTime + 0.3 + tap++ % 3 * 0.35; clock.UnscaledTime < next; Wait(0.05f))
            {
                if (canvas.ObjectAt(place) is var now && now == seen && !(now?.Rect?.Width >= 1920)) continue;
                (seen, since) = (now, clock.UnscaledTime + (seen?.GetComponentInParents<OpenEffect>()?.Length ?? 0));
            }
        }
    }

    private void TapAgain(Vector2 place)
    {
        // Together with the 0.9 quiet seconds at the end of `TapOn` this makes more than a second,
        // after which a tap is meant.
        Wait(0.3f);
        Client.World.Service<Input>().Tap(place);
        // Leaves time for the tap to arrive and for its effect to show before the caller checks
        // it.
        Wait(0.5f);
    }
}
