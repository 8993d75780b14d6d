/*
 * Lets a guest and a Google player use the same running game in turn, and checks what the device
 * store, the account store and the sign-in windows show to each. The helpers play the common
 * steps: SignInAsGuest and BeginWithGoogle start at the platform window, Begin enters a name and
 * waits for the title screen, and Link connects Google from within the lobby. LeaveAll fills the
 * device store with one player's traces, which the next must not find. Both stores are static, so
 * they belong to the run that is in progress.
 */
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Several players take turns on one machine: each finds what is his own, and only that.</summary>
public sealed class TurnsTests : DataFolderTests
{
    /// <summary>
    /// Looked up at each use, so that it gives the new store after Destroy instead of holding on to
    /// the old one.
    /// </summary>
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// The local date by the game's clock, not the machine's, and therefore usable only while a
    /// world is running.
    /// </summary>
    private static DateTime Today => World.Current.Clock.UtcNow.ToLocalTime().Date;

    /// <summary>The last one's account ends on another device, so that nobody signs out here.</summary>
    [Fact]
    public void Nobody_meets_the_choices_of_the_last_player()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        BeginWithGoogle(run, "Marion");
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        Begin(run, "Robin");
        run.EnterLobby();
        LeaveAll();
        // Sent straight to the server with the guest's token, so the game learns that the account
        // is gone only from its own request on the next line.
        Peer.Send<HttpResponse>($"{run.Server.Address}/account/deleteAccount", ProgramRun.Store.accessToken, "{}");
        run.Find<CommonObject>()!.serverConnector.GetAccount();
        run.Press<UICommonConfirmWindow>("Confirm");
        // Closing the window without a name leaves the guest without a new account and leads back
        // to the choice of platform.
        run.Press<UISetNicknameWindow>("closeBtn");
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        // Marion's account still exists, so this sign-in completes without asking for a name.
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin());

        Assert.Equal(("Marion", StageBattleMode.NormalMode, AlchemistDifficultyType.Normal, 1, InterruptedRunState.None), (ProgramRun.Store.account.nickName,
            Device.StageBattleMode, Device.SelectedAlchemistDifficultyType, Device.LobbyPresetId, InterruptedRun.State));
        // Nobody has signed out: the machine is as loud as before.
        Assert.Equal((0.5f, false), (Device.EffectVolume, Device.SkillEffectVisible));
        Assert.Empty(Device.OutBreakInfos);
        Assert.Empty(Device.SavedWindowTypeStack);
        Assert.NotEqual(Today, Device.LastNoticeTime);
        // The first checks could pass on values in memory alone; a new store shows that the reset
        // also holds after a restart.
        ClientLocalDataStore.Destroy(); // The program begins anew.
        Assert.Equal(StageBattleMode.NormalMode, Device.StageBattleMode);
    }

    /// <summary>What he has seen today is not shown to him once more because somebody else has played in between.</summary>
    [Fact]
    public void Whoever_comes_back_finds_his_account_and_has_read_todays_news()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        LeaveAll();
        // Taken before signing out and compared as text after Marion's turn, so any difference in
        // what it lists fails the test.
        var left = StoreText.Of(ProgramRun.Store);
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        BeginWithGoogle(run, "Marion");
        // LeaveAll has set Robin's date to today; Marion must not inherit it, yet Robin must find
        // it again at the end.
        Assert.NotEqual(Today, Device.LastNoticeTime);
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin());
        Assert.Equal(left, StoreText.Of(ProgramRun.Store));
        Assert.Equal(("Robin", Today), (ProgramRun.Store.account.nickName, Device.LastNoticeTime));
    }

    [Fact]
    public void Notices_that_still_wait_do_not_outlast_the_sign_in()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        run.Find<LobbyMain>()!.AddNotice("One");
        // Two notices are added so that one may already be on show while the other still waits
        // when the player signs out.
        run.Find<LobbyMain>()!.AddNotice("Two");
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        run.EnterLobby();
        Assert.Null(run.Find<UIServerNoticeWindow>());
    }

    [Fact]
    public void The_end_of_another_account_leaves_the_guest_of_this_machine()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        BeginWithGoogle(run, "Marion");
        run.EnterLobby();
        run.Find<CommonObject>()!.serverConnector.DeleteAccount();

        SignInAsGuest(run);
        // Also stops at the name window, which would mean that the guest is lost, so that the
        // check below fails instead of the wait.
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin() || run.Find<UISetNicknameWindow>() != null);
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void After_the_end_of_the_guests_own_account_the_next_guest_begins_anew(bool isLinked, bool isAnswerLost)
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        if (isLinked) Link(run);
        // Kept before the deletion, because the next guest sign-in must get a different id.
        var guest = Device.LastLoginGuestId;
        run.Server.Trials.IsAnswerDropped = isAnswerLost;
        var server = run.Find<CommonObject>()!.serverConnector;
        server.DeleteAccount();
        if (isAnswerLost)
        {
            // Without an answer the game can't tell whether the account is gone, so the player
            // sees a message and deletes again; the second attempt must also succeed in forgetting
            // the guest.
            run.WaitFor<UICommonMessageWindow>();
            run.Server.Trials.IsAnswerDropped = false;
            server.DeleteAccount();
        }

        SignInAsGuest(run);
        run.WaitFor<UISetNicknameWindow>();
        Assert.NotEqual(guest, Device.LastLoginGuestId);
    }

    [Fact]
    public void A_sign_in_with_which_nobody_has_begun_can_be_linked()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        // The name is typed but never confirmed, so no account begins with this Google sign-in,
        // and the next player must find the field empty.
        run.WaitFor<UISetNicknameWindow>().inputField.Text = "Half a na";
        run.Press<UISetNicknameWindow>("closeBtn");
        SignInAsGuest(run);
        Assert.Equal("", run.WaitFor<UISetNicknameWindow>().inputField.Text);
        Begin(run, "Robin");
        run.EnterLobby();
        Link(run);

        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        // Google must now lead to the guest's account, which shows that the link has replaced the
        // unfinished sign-in.
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin() || run.Find<UISetNicknameWindow>() != null);
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);
    }

    /// <summary>
    /// Each value must differ from what a new player gets, or the checks in the first test would
    /// pass without any reset.
    /// </summary>
    private static void LeaveAll()
    {
        (Device.StageBattleMode, Device.SelectedAlchemistDifficultyType) = (StageBattleMode.TwoXMode, AlchemistDifficultyType.Hell3);
        (Device.LastSelectedPresetId, Device.LastNoticeTime) = (3, Today);
        (Device.EffectVolume, Device.SkillEffectVisible) = (0.5f, false);
        Device.AddShopOutbreakInfo(new(1, ShopOutbreakType.FirstPromotion));
        Device.PushWindowTypeStack(nameof(UIMailWindow));
        InterruptedRun.KeepLost(1);
    }

    private static void SignInAsGuest(ProgramRun run)
    {
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
    }

    private static void BeginWithGoogle(ProgramRun run, string name)
    {
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        Begin(run, name);
    }

    private static void Begin(ProgramRun run, string name)
    {
        run.WaitFor<UISetNicknameWindow>().inputField.Text = name;
        run.Press<UISetNicknameWindow>("Confirm");
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
    }

    private static void Link(ProgramRun run)
    {
        run.Find<LobbyMain>()!.OnClick_OptionBtn();
        run.WaitFor<UILobbyOptionWindow>().OnClick_Google();
        // The guest sign-in is itself one link, so a second one means success. A message ends the
        // wait too, and the check below then shows its text.
        run.World.StepUntil(() => ProgramRun.Store.GetPlatformLinks().Count > 1 || run.Find<UICommonMessageWindow>() != null);
        Assert.Null(run.Find<UICommonMessageWindow>()?.messageText.Text);
    }
}
