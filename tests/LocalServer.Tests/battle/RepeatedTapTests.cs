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
/// Players who tap to close something and keep tapping at the same place must not buy, start or choose anything by accident. Taps that continue for
/// more than a second are intended, and must work unless their effect is permanent.
/// </summary>
public sealed class RepeatedTapTests : ModeTests
{
    public RepeatedTapTests() : base("Window")
    {
        SkipTutorials();
        // Mark today's announcements as seen, because windows that the lobby opens by itself would cover the tested ones.
        ClientLocalDataStore.Instance.LastNoticeTime = Client.World.Clock.UtcNow.ToLocalTime().Date;
        Start();
        for (var i = 0; i < 30; i++, Wait(0.5f)) SceneParts.WindowsOf(Find<LobbyMain>()!).CloseAllWindow();
    }

    private Player Player => Server.Realm.Players.Find(1)!;

    /// <param name="x">
    /// The x coordinate, at 1920x1080, where a button that starts the next battle or a card that can be taken only once appears after a victory.
    /// </param>
    [Theory]
    [InlineData(SceneType.Stage, 910, 114)]
    [InlineData(SceneType.Stage, 910, 114, true)]
    [InlineData(SceneType.DailyDungeon, 738, 75)]
    [InlineData(SceneType.PvPBattleNormal, 500, 136)]
    [InlineData(SceneType.BattleGround, 670, 136)]
    [InlineData(SceneType.AlchemistDungeon, 960, 564)]
    public void Clicking_through_the_result_of_a_battle_does_not_start_another_one(SceneType mode, float x, float y, bool hasNewLevel = false)
    {
        if (hasNewLevel) Server.Change(1, static player => player.Account.exp = ClientDataStore.Instance.GetAccountExpData()[0].Exp - 1);
        Arrange(mode);
        Begin(mode);
        Battle.SendCheat("ClearStage", []);
        TapOn(new(x, y));
        if (hasNewLevel) Assert.False(Find<UIAccountLevelUpWindow>()!.IsOpened);
        Assert.Equal((BattleKind.None, mode == SceneType.AlchemistDungeon), (Player.Battle.kind, Player.Modes.alchemist.isSelectableBuff));

        // Taps at another place work at once, and taps at the same place work after a while. Only a card can't be taken without a pause.
        if (Find<UIBattleStageClearResultWindow>() is { } result) Client.World.Tap(mode == SceneType.Stage ? result.nextBtn : result.nextDailyDungeonBtn);
        else TapAgain(new(x, y));
        Wait(1);
        Assert.Equal(
            mode == SceneType.AlchemistDungeon,
            Player.Battle.kind == BattleKind.None && Player.Modes.alchemist.isSelectableBuff);
    }

    [Fact]
    public void Clicks_on_the_loading_screen_do_not_start_a_battle_behind_it()
    {
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Battle.SendCheat("ClearStage", []);
        Wait(8);
        Battle.OnClick_BattleReturn(isRetreat: false);
        Client.World.StepUntil(() => Find<LobbyMain>() != null);
        Wait(2);
        var (start, picture) = (new Vector2(500, 136), CommonObject.FindOrCreate().loadingWindow.Object);
        picture.IsActive = true;
        Wait(0.1f);
        Client.World.Service<Input>().Tap(start);
        Wait(0.4f);
        picture.IsActive = false;
        TapOn(start);
        Assert.Equal(BattleKind.None, Player.Battle.kind);
    }

    /// <param name="x">The x coordinate of the button "Give up" or "Continue". Repeated taps on "Continue" continue the run.</param>
    [Theory]
    [InlineData(800, false)]
    [InlineData(1120, true)]
    public void Clicking_through_the_title_screen_does_not_give_up_an_interrupted_battle(float x, bool goesOn)
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        ForgetBattle();
        ClientLocalDataStore.Instance.ClearSavedWindowTypeStack();
        Client.SignIn("fighter");
        CommonObject.FindOrCreate().LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
        for (var tap = 0; tap < 40; tap++, Wait(0.3f + tap % 3 * 0.35f)) Client.World.Service<Input>().Tap(new(x, 409));
        Assert.Equal((!goesOn, true), (Find<LobbyMain>() != null && Find<UIOptionalConfirmWindow>()!.IsOpened, HasRun));
    }

    /// <summary>Each click on the button pays for one more sweep and gives its rewards, so repeated clicks do no harm.</summary>
    [Fact]
    public void The_sweep_button_can_be_clicked_repeatedly_without_a_pause()
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_BattleModeBtn(BattleMode.Stage), static it => it.OnClick_BattleChapter(1), static it => it.OnClick_SweepStageBtn(1, 1));
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var sweep = Hand.MiddleOf(Find<UIStageSweepSettingWindow>()!.Object.GetComponentsInChildren<Button>().Find(static one => one.Object.Name == "needMaterialGroup")!);
        for (var tap = 0; tap < 12; tap++, Wait(0.8f)) Client.World.Service<Input>().Tap(sweep);
        Assert.Equal(4, till.Payments.Count);
    }

    [Fact]
    public void Repeated_clicks_that_close_the_reward_window_of_a_random_box_do_not_buy_another_box()
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods));
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var box = Hand.MiddleOf(Find<UIShopWindow>()!.Object.GetComponentsInChildren<UIShopGoodsProduct>()
            .Find(static one => one.buyBtn.IsUsable && ClientDataStore.Instance.GetShopData(one.productId)!.ERewardType == RewardType.RuneRandomBox)!.buyBtn);
        TapOn(box);
        Assert.Single(till.Payments);
        TapAgain(box);
        Assert.Equal(2, till.Payments.Count);
    }

    /// <param name="x">The x coordinate, at 1920x1080, where something that can be bought or taken appears under the finger.</param>
    [Theory]
    [InlineData(StageRoundType.Battle, 1040, 60)]
    [InlineData(StageRoundType.Battle, 440, 1040)]
    [InlineData(StageRoundType.NormalShop, 1040, 390)]
    [InlineData(StageRoundType.SelectItem, 1040, 390)]
    [InlineData(StageRoundType.Roulette, 1040, 170)]
    public void Clicks_that_close_a_banner_between_rounds_do_not_buy_or_select_anything_behind_it(StageRoundType kind, float x, float y)
    {
        Train();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        var round = Enumerable.Range(1, 20).Select(static one => ClientDataStore.Instance.GetStageRound(SceneType.Stage, one, false)!)
            .First(one => one.ERoundType == kind);
        Battle.SendCheat("SetBattleStageRound", [$"{round.Round}"]);
        Prepare();
        PressStart();
        while (Board.IsStartBattle()) Wait(0.1f);
        var gold = Run.battleGold;
        TapOn(new(x, y));
        Assert.Equal((round.Round + 1, gold + round.RewardGold, 0), (Run.currentRound, Run.battleGold, Run.items.Count));
        TapAgain(new(x, y));
        Assert.NotEqual((gold + round.RewardGold, 0), (Run.battleGold, Run.items.Count));
    }

    /// <summary>
    /// The player has closed the banners by tapping elsewhere, or keeps tapping the start button. In both cases the player wants to start the next
    /// round, although the first taps come too early.
    /// </summary>
    [Theory]
    [InlineData(0.2, false)]
    [InlineData(0.8, false)]
    [InlineData(0.8, true)]
    public void Repeated_clicks_do_not_prevent_the_next_round_from_starting(float pace, bool rests)
    {
        Train();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Prepare();
        var start = Hand.MiddleOf(Find<UIBattleWaitingWindow>()!.startWaitingBattleBtn);
        PressStart();
        while (Find<UIBattleStateWindow>() is not { IsOpened: true }) Wait(0.1f);
        while (Find<UIBattleStateWindow>() is { IsOpened: true }) Tap(rests ? start : Client.World.Service<Screen>().Size / 2);
        for (var seconds = 0f; seconds < 2; seconds += pace) Tap(start);
        Assert.Equal((2, true), (Run.currentRound, Board.IsStartBattle()));

        void Tap(Vector2 place)
        {
            Client.World.Service<Input>().Tap(place);
            Wait(pace);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Clicks_at_the_end_of_automatic_dice_rolling_do_not_buy_another_roll(bool isByItself)
    {
        using var till = new Till(Server);
        Start(static it => it.OnClick_CharacterDiceStatusBtn(Store.characters[0].characterId));
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var window = Find<UICharacterDiceStatusWindow>()!;
        window.SetAutoDice(true);
        Wait(3);
        var end = Hand.MiddleOf(window.autoAssign.GetComponentsInChildren<Button>()[^1]);
        if (isByItself) window.SetAutoDice(false);
        TapOn(end);
        Assert.Empty(till.Payments);
        TapAgain(end);
        Assert.Single(till.Payments);
    }

    [Fact]
    public void Clicking_repeatedly_on_an_empty_artifact_slot_opens_the_list_but_buys_no_artifact()
    {
        Server.Change(1, static player =>
        {
            player.Roster.artifacts.RemoveRange(1, player.Roster.artifacts.Count - 1);
            player.Squads.artifacts.ForEach(static one => one.did = 0);
        });
        Client.SignIn("fighter");
        using var till = new Till(Server);
        Start(BattleWays.To(SceneType.Stage)[..^1]);
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        var place = Hand.MiddleOf(Find<UIStageInfoWindow>()!.Object.GetComponentsInChildren<UIEditSquadPage>()[0].formationArtifactSlots[1]);
        TapOn(place);
        Assert.True(Find<UIEditSquadWindow>()!.drawArtifactBtn.Object.IsShown);
        Assert.Empty(till.Payments);
        TapAgain(place);
        Assert.Single(till.Payments);
    }

    /// <summary>In a battle result, only buttons that start another battle ignore repeated taps.</summary>
    [Fact]
    public void Clicking_the_return_button_repeatedly_leads_back_to_the_lobby()
    {
        EnterStage(1);
        Battle.SendCheat("ClearStage", []);
        TapOn(new(514, 114));
        Assert.NotNull(Find<LobbyMain>());
    }

    /// <summary>Only the window in front is protected against repeated taps, because the windows behind it can't start a battle.</summary>
    [Fact]
    public void Windows_reopened_after_a_battle_can_be_closed_in_quick_succession()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Battle.SendCheat("ClearStage", []);
        TapOn(new(514, 114));
        Wait(3);
        var windows = SceneParts.WindowsOf(Find<LobbyMain>()!);
        Assert.IsType<UIStageInfoWindow>(windows.Top);
        while (windows.Top is UIStageInfoWindow or UIChapterSelectWindow or UIBattleModeWindow)
        {
            var front = windows.Top;
            Client.World.Tap(front.Object.GetComponentsInChildren<Button>().Find(static one => one.Object.Name == "closeBtn")!);
            Wait(0.4f);
            Assert.NotSame(front, windows.Top);
        }
    }

    [Fact]
    public void The_windows_for_level_up_and_sweep_rewards_can_be_closed_one_after_the_other()
    {
        Server.Change(1, static player => player.Account.exp = ClientDataStore.Instance.GetAccountExpData()[0].Exp - 1);
        Client.SignIn("fighter");
        Start(static it => it.OnClick_BattleModeBtn(BattleMode.Stage), static it => it.OnClick_BattleChapter(1), static it => it.OnClick_SweepStageCountBtn(1, 1, 1));
        Client.World.StepUntil(() => Find<UIAccountLevelUpWindow>()!.IsOpened);
        Wait(2);
        TapOn(new(960, 144));
        Assert.Equal((false, false), (Find<UIAccountLevelUpWindow>()!.IsOpened, Find<UIRewardInfoWindow>()!.IsOpened));
    }

    /// <summary>Repeated taps must close the window, but not buy the next product behind it.</summary>
    [Fact]
    public void Buying_a_skin_returns_to_the_shop_even_if_the_buy_button_is_clicked_repeatedly()
    {
        Start(static it => it.OnClick_ShopBtn(), static it => it.OnClick_BuyProductId(1301));
        TapOn(Hand.MiddleOf(Find<UICharacterSkinPurchaseWindow>()!.buyBtn));
        Assert.Contains(Store.characterSkins, static one => one.skinId == 1);
        Assert.IsType<UIShopWindow>(SceneParts.WindowsOf(Find<LobbyMain>()!).Top);
    }

    /// <summary>
    /// Keeps tapping at a place, sometimes quickly and sometimes slowly, until the player could see for a second that nothing changes there any more.
    /// </summary>
    private void TapOn(Vector2 place)
    {
        var (clock, canvas, tap) = (Client.World.Clock, Client.World.Service<CanvasInput>(), 0);
        var (seen, since) = (canvas.ObjectAt(place), clock.UnscaledTime);
        // A tap takes effect two frames later, which is a tenth of a second.
        while (tap < 3 || clock.UnscaledTime - since < 0.9 && tap < 40)
        {
            Client.World.Service<Input>().Tap(place);
            for (var next = clock.UnscaledTime + 0.3 + tap++ % 3 * 0.35; clock.UnscaledTime < next; Wait(0.05f))
            {
                if (canvas.ObjectAt(place) is var now && now == seen && !(now?.Rect?.Width >= 1920)) continue;
                (seen, since) = (now, clock.UnscaledTime + (seen?.GetComponentInParents<OpenEffect>()?.Length ?? 0));
            }
        }
    }

    private void TapAgain(Vector2 place)
    {
        Wait(0.3f);
        Client.World.Service<Input>().Tap(place);
        Wait(0.5f);
    }
}
