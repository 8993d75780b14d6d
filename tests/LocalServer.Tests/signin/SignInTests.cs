/*
 * Covers the way from the first start to the lobby: terms of use, choice of a sign-in method,
 * nickname and title screen, with refusals, delays and restarts along the way. Tests press buttons
 * through ProgramRun or call window handlers directly, then step the world until the expected
 * window or state appears. A restart is a second ProgramRun on the same folder, created after the
 * first has been disposed. The title screen counts as reached when touchToScreen is active.
 */
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class SignInTests : DataFolderTests
{
    [Fact]
    public void A_new_guest_stays_signed_in_and_keeps_all_progress_after_a_restart()
    {
        // Declared outside both runs, because the second is compared with what the first left.
        string left;
        using (var run = new ProgramRun(folder))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            PlayFirstStage(run);
            left = StoreText.Of(ProgramRun.Store);
        }

        using (var run = new ProgramRun(folder))
        {
            run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
            // Nothing was pressed in this run, so the account must have been signed in from the
            // data in the folder.
            Assert.Null(run.Find<UISelectPlatformWindow>());
            Assert.Equal("Robin", ProgramRun.Store.account.nickName);
            Assert.Equal(left, StoreText.Of(ProgramRun.Store));
            run.EnterLobby();
        }
    }

    [Fact]
    public void The_terms_of_use_and_the_choice_of_a_sign_in_method_cannot_be_skipped()
    {
        using var run = new ProgramRun(folder);
        var terms = run.WaitFor<UIAgreeTermOfUseWindow>();
        // A touch on the title while the terms are open must not lead past them.
        run.Find<UILoginMainWindow>()!.OnClick_TouchToScreen();
        Assert.Null(run.Find<UISelectPlatformWindow>());

        terms.OnClickBtn(TermOfUseType.PrivatePolicy);
        // The browser merely records the address, so the page is fetched here to prove that the
        // link leads to the privacy policy.
        var page = run.World.Service<HttpService>().Get(Assert.Single(run.World.Service<Browser>().Opened), 10);
        run.World.StepUntil(() => page.IsDone);
        Assert.Contains("<h1>Privacy policy</h1>", page.Text);

        terms.OnValueChanged(TermOfUseType.NightAlarm, true);
        // Agreeing to the night alarm alone must not enable the start button, as the remaining
        // terms are still open.
        Assert.False(terms.startBtn.IsInteractable);
        // Accepts the other terms one by one and leaves out the night alarm, which must therefore
        // not block the start button.
        foreach (var slot in terms.Object.GetComponentsInChildren<UI.Slot.UIAgreeTermOfUseSlot>())
            if (slot.TermOfUseType != TermOfUseType.NightAlarm) slot.toggle.IsOn = true;
        run.Press<UIAgreeTermOfUseWindow>("startBtn");

        Assert.False(ClientLocalDataStore.Instance.IsNightAlarm);
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        // Cancelling must leave the player at the choice and must not create a guest.
        run.Press<UICommonConfirmWindow>("Cancel");
        run.World.Step(0);
        Assert.NotNull(run.Find<UISelectPlatformWindow>());
        Assert.Equal("", ClientLocalDataStore.Instance.LastLoginGuestId);
    }

    [Fact]
    public void Changing_the_server_signs_the_player_in_on_the_new_server()
    {
        using var run = new ProgramRun(folder);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        // Remembered to check that the change of server, which returns to the title, neither
        // replaces nor duplicates this object.
        var common = run.Find<CommonObject>();
        run.Find<LobbyMain>()!.OnClick_OpenChangeServer();
        var servers = run.WaitFor<UIChangeServerWindow>().Object.GetComponentsInChildren<UI.Slot.UIChangeServerSlot>();
        // Both the toggle and its frame have to agree, so a selection that is stored but not
        // drawn, or the reverse, fails. The first server is selected at the start.
        Assert.Equal([true, false], servers.Select(server => server.toggle.IsOn && server.toggleFrame.IsOn));
        servers[1].toggle.Submit();
        Assert.Equal([false, true], servers.Select(server => server.toggle.IsOn && server.toggleFrame.IsOn));
        run.Press<UIChangeServerWindow>("Change");
        run.Press<UICommonConfirmWindow>("Confirm");

        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        Assert.Equal("asia", ClientLocalDataStore.Instance.LastSelectedServerType);
        Assert.Same(common, Assert.Single(run.World.Scenes.FindComponents<CommonObject>()));
        var title = run.Find<UILoginMainWindow>()!.characterSpawnParent;
        // Equal lists mean one character per spawn point; characters that were spawned twice or
        // not at all would make the lengths differ.
        Assert.Equal(PlacesOf<UILobbyCampCharacterSpawn>(title), PlacesOf<UILobbyCampCharacter>(title));
        run.EnterLobby();
    }

    [Fact]
    public void Changing_the_language_on_the_title_screen_updates_all_visible_text()
    {
        using var run = new ProgramRun(folder);
        // The window must be open before the language changes, as the test is about text that is
        // already visible.
        var terms = run.WaitFor<UIAgreeTermOfUseWindow>();
        var title = run.Find<UILoginMainWindow>()!;
        title.languageDropdown.Index = 0;
        Assert.Equal(SystemLanguage.Korean, ClientLocalDataStore.Instance.SystemLanguage);
        Assert.True(title.title_korea.IsActive && !title.title_english.IsActive);
        var texts = terms.Object.GetComponentsInChildren<Engine.UI.Label>().ConvertAll(label => label.Text);
        Assert.Contains("이용약관", texts);
        Assert.Contains("모두 동의", texts);
    }

    [Fact]
    public void Players_can_retry_if_the_game_fails_to_detect_their_country()
    {
        using var run = new ProgramRun(folder);
        // The refusal hits the next request, so it has to be set before the test steps the world.
        // The retry is then answered normally.
        run.Server.SimulatedFailures.RefuseNext(ServerErrorCode.SERVER_INTERNAL_ERROR);
        run.Press<UICommonConfirmWindow>("Retry");
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    [Fact]
    public void The_back_key_closes_messages_but_not_the_windows_needed_for_signing_in()
    {
        using var run = new ProgramRun(folder);
        run.WaitFor<UIAgreeTermOfUseWindow>();
        // The terms window must survive this press; otherwise the button on the next line couldn't
        // be pressed.
        PressBack();
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.WaitFor<UISelectPlatformWindow>();
        // Refusing the guest sign-in is a way to get a message window on top of the choice of a
        // method.
        run.Server.SimulatedFailures.RefuseNext(ServerErrorCode.SERVER_INTERNAL_ERROR);
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UICommonMessageWindow>();
        PressBack();
        Assert.Null(run.Find<UICommonMessageWindow>());
        // With the message gone, this press meets the choice itself, which must stay.
        PressBack();
        Assert.NotNull(run.Find<UISelectPlatformWindow>());

        void PressBack()
        {
            // Windows that open by themselves ignore the back key for a moment.
            for (var i = 0; i < 20; i++) run.World.Step(0);
            run.World.Service<Input>().Press(Key.Escape);
            // Gives the key press a few steps to take effect before the caller looks at the
            // windows.
            for (var i = 0; i < 3; i++) run.World.Step(0);
        }
    }

    [Fact]
    public void Signing_in_can_be_retried_after_the_server_has_refused_it()
    {
        using var run = new ProgramRun(folder);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.WaitFor<UISelectPlatformWindow>();
        run.Server.SimulatedFailures.RefuseNext(ServerErrorCode.SERVER_INTERNAL_ERROR);
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UICommonMessageWindow>().BackWindow();
        // Closing the message must bring back the title's touch area, since touching it is the way
        // to the choice of a method here.
        Assert.True(run.Find<UILoginMainWindow>()!.touchToScreen.IsActive);
        run.Find<UILoginMainWindow>()!.OnClick_TouchToScreen();
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UISetNicknameWindow>();
    }

    /// <summary>The window must not close in between, and taps and the back key must have no effect meanwhile.</summary>
    [Fact]
    public void The_window_for_choosing_a_sign_in_method_stays_open_until_the_nickname_window_appears()
    {
        using var run = new ProgramRun(folder);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        // Fetched before the sign-in starts, so that the predicate below can tap this slot while
        // the window is waiting. The guest method is the last slot.
        var guest = run.WaitFor<UISelectPlatformWindow>().Object.GetComponentsInChildren<UI.Slot.UISelectPlatformSlot>()[^1];
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        // Slows the answers down so that several frames pass between the confirmation and the
        // nickname window; without this, a short gap could be missed.
        run.Server.SimulatedFailures.Delay = TimeSpan.FromSeconds(0.1);
        run.Press<UICommonConfirmWindow>("Confirm");
        // The predicate doubles as a check at each step. The nickname window is looked for before
        // the choice is required to be open, because the choice may close in the step in which the
        // other appears.
        run.World.StepUntil(() =>
        {
            Assert.Null(run.Find<UICommonConfirmWindow>());
            if (run.Find<UISetNicknameWindow>() != null) return true;
            Assert.NotNull(run.Find<UISelectPlatformWindow>());
            // Taps and back keys fall into different frames, for example 30 and 38. A tap that
            // worked would open the confirmation and fail the first check, while a working back
            // key would close the choice and fail the second.
            if (run.World.Clock.Frame % 15 == 0) run.World.Tap(guest);
            if (run.World.Clock.Frame % 15 == 8) run.World.Service<Input>().Press(Key.Escape);
            return false;
        });
        Assert.Null(run.Find<UISelectPlatformWindow>());
    }

    [Theory]
    [InlineData("LoginGUEST")]
    [InlineData("LoginGOOGLE")]
    public void The_window_for_choosing_a_sign_in_method_closes_when_an_existing_account_is_found(string way)
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        // The first call creates the account and the second, after signing out, must find it and
        // close the window without asking for a nickname.
        Choose();
        run.WaitFor<UISetNicknameWindow>().inputField.Text = "Robin";
        run.Press<UISetNicknameWindow>("Confirm");
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        Choose();
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin());
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);
        Assert.Null(run.Find<UISelectPlatformWindow>());

        // The guest method asks for a confirmation and Google doesn't, so the extra press depends
        // on the way.
        void Choose()
        {
            run.Press<UISelectPlatformWindow>(way);
            if (way == "LoginGUEST") run.Press<UICommonConfirmWindow>("Confirm");
        }
    }

    [Fact]
    public void Players_can_leave_the_nickname_window_without_creating_an_account()
    {
        using (var run = new ProgramRun(folder, sharesTime: true))
        {
            run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
            run.WaitFor<UISelectPlatformWindow>();
            // Calls the handler directly instead of pressing the slot's button.
            run.Find<LoginMain>()!.OnClick_PlatformBtn(PlatformType.GOOGLE);
            run.Press<UISetNicknameWindow>("closeBtn");
            run.WaitFor<UISelectPlatformWindow>();
        }

        // A restart must ask for the method again, which shows that the abandoned attempt wasn't
        // remembered as a sign-in.
        using var next = new ProgramRun(folder, sharesTime: true);
        next.WaitFor<UISelectPlatformWindow>();
    }

    [Fact]
    public void A_refused_account_link_does_not_change_which_account_signs_in_at_the_next_start()
    {
        using (var run = new ProgramRun(folder, sharesTime: true))
        {
            run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
            // Marion takes the Apple sign-in first, so Robin's later attempt to link it must be
            // refused.
            Begin(run, PlatformType.APPLE, "Marion");
            run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
            Begin(run, PlatformType.GOOGLE, "Robin");
            run.Find<LobbyMain>()!.OnClick_OptionBtn();
            run.WaitFor<UILobbyOptionWindow>().OnClick_Apple();
            // The message has to appear before the run ends; otherwise the restart could come
            // before the refusal.
            run.WaitFor<UICommonMessageWindow>();
        }

        using var next = new ProgramRun(folder, sharesTime: true);
        // No method is chosen in this run. Had the refused link been remembered, Marion would be
        // signed in here instead of Robin.
        next.World.StepUntil(() => next.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);

        static void Begin(ProgramRun run, PlatformType platform, string name)
        {
            run.WaitFor<UISelectPlatformWindow>();
            run.Find<LoginMain>()!.OnClick_PlatformBtn(platform);
            run.WaitFor<UISetNicknameWindow>().inputField.Text = name;
            run.Press<UISetNicknameWindow>("Confirm");
            run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
            run.EnterLobby();
        }
    }

    /// <summary>
    /// Sorted, because characters needn't be in the same order as their spawn points below the
    /// parent. Duplicates are kept, so two characters in one place are noticed.
    /// </summary>
    private static IEnumerable<float> PlacesOf<T>(SceneObject parent) where T : Component =>
        parent.GetComponentsInChildren<T>().Select(one => one.Object.LocalPosition.X).Order();

    /// <summary>
    /// Creates progress worth comparing after a restart: a cleared stage, gold and a round reward.
    /// It starts and ends in the lobby, and each request is followed by a wait for its effect, so
    /// the caller's copy of the store includes them all.
    /// </summary>
    private static void PlayFirstStage(ProgramRun run)
    {
        var common = run.Find<CommonObject>()!;
        var gold = ProgramRun.Store.account.gold;
        common.serverConnector.StartStageBattle(1, false, false);
        run.World.StepUntil(() => run.Find<BattleMain>() != null);
        // Reports the result straight to the server instead of playing the battle, after the
        // battle scene has loaded. The 20 comes back as clearedRound, which the next line waits
        // for.
        common.serverConnector.ClearStageBattle(ProgramRun.Store.StageBattle, StageBattleMode.NormalMode, true, 1, 20, 150, [1], 1);
        run.World.StepUntil(() => ProgramRun.Store.battleScenes.Exists(scene => scene is { sceneId: 1, clearedRound: 20 }));
        Assert.True(ProgramRun.Store.account.gold > gold);

        // Back to the lobby before the reward is requested, since the caller expects to find the
        // program there.
        common.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
        run.WaitForLobby();
        common.serverConnector.RewardStageRound(1, 1, 5);
        run.World.StepUntil(() => ProgramRun.Store.stageRoundRewards.Count > 0);
    }
}
