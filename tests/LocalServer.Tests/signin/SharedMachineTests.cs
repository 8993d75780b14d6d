/*
 * Plays out handovers between a guest, Robin, and a Google player, Marion, within a single program
 * run. Helpers at the end sign players in, create accounts, link Google and leave recognisable
 * settings behind; the tests combine them and then compare the local data store and the account in
 * the player state store. Creating an account ends at the title screen, so a test must call
 * EnterLobby before it uses LobbyMain.
 */
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that several players can take turns on one machine. Each player must find their own account, but no selections or notices of the others.
/// </summary>
public sealed class SharedMachineTests : DataFolderTests
{
    /// <summary>
    /// Looks up the instance at each use, because one test destroys it and goes on with its
    /// successor.
    /// </summary>
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// Takes the day from the world's clock rather than the system's, so that it agrees with the
    /// time the game sees.
    /// </summary>
    private static DateTime Today => World.Current.Clock.UtcNow.ToLocalTime().Date;

    /// <summary>The previous player's account is deleted on another device, so nobody signs out on this machine.</summary>
    [Fact]
    public void The_next_player_on_the_same_machine_does_not_inherit_the_choices_of_the_previous_one()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        // Marion's account has to exist beforehand, so that her later sign-in finds it instead of
        // asking for a nickname.
        BeginWithGoogle(run, "Marion");
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        Begin(run, "Robin");
        run.EnterLobby();
        LeaveTraces();
        // Sent straight to the server with Robin's token, so the client learns of the deletion
        // through the GetAccount call that follows.
        Peer.Send<HttpResponse>($"{run.Server.Address}/account/deleteAccount", ProgramRun.Store.accessToken, "{}");
        run.Find<CommonObject>()!.serverConnector.GetAccount();
        run.Press<UICommonConfirmWindow>("Confirm");
        // After the deletion the game offers Robin a new account; closing that window leads back
        // to the choice of a sign-in method.
        run.Press<UISetNicknameWindow>("closeBtn");
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin());

        // These values differ from the ones LeaveTraces set: TwoXMode, Hell3, preset 3 and a lost
        // run. Any that Marion inherited would show up here.
        Assert.Equal(("Marion", StageBattleMode.NormalMode, AlchemistDifficultyType.Normal, 1, InterruptedRunState.None), (ProgramRun.Store.account.nickName,
            Device.StageBattleMode, Device.SelectedAlchemistDifficultyType, Device.LobbyPresetId, InterruptedRun.State));
        // The previous player didn't sign out, so the machine keeps its volume and its graphics settings.
        Assert.Equal((0.5f, false), (Device.EffectVolume, Device.SkillEffectVisible));
        Assert.Empty(Device.OutBreakInfos);
        Assert.Empty(Device.SavedWindowTypeStack);
        Assert.NotEqual(Today, Device.LastNoticeTime);
        ClientLocalDataStore.Destroy(); // Like a restart of the program.
        // Reading through a fresh instance shows that the mode was reset in the saved data too,
        // not just in memory.
        Assert.Equal(StageBattleMode.NormalMode, Device.StageBattleMode);
    }

    /// <summary>Announcements that the player has read today aren't shown again after another player has played on the same machine.</summary>
    [Fact]
    public void A_returning_player_gets_the_same_account_and_does_not_see_the_same_announcements_again()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        LeaveTraces();
        // Taken before signing out, as the store holds Marion's data in between.
        var left = StoreText.Of(ProgramRun.Store);
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        BeginWithGoogle(run, "Marion");
        // Robin's date must be hidden from Marion yet come back for Robin, so it has to be kept
        // per player; a plain reset at sign-out would fail the last check.
        Assert.NotEqual(Today, Device.LastNoticeTime);
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin());
        Assert.Equal(left, StoreText.Of(ProgramRun.Store));
        Assert.Equal(("Robin", Today), (ProgramRun.Store.account.nickName, Device.LastNoticeTime));
    }

    [Fact]
    public void Pending_notices_are_not_shown_after_signing_out_and_in_again()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        run.Find<LobbyMain>()!.AddNotice("One");
        run.Find<LobbyMain>()!.AddNotice("Two");
        // Neither notice has been dismissed at this point, so both are still pending when Robin
        // signs out.
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        SignInAsGuest(run);
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        run.EnterLobby();
        Assert.Null(run.Find<UIServerNoticeWindow>());
    }

    [Fact]
    public void Deleting_a_Google_account_does_not_delete_the_guest_account_on_the_same_machine()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        BeginWithGoogle(run, "Marion");
        run.EnterLobby();
        run.Find<CommonObject>()!.serverConnector.DeleteAccount();

        SignInAsGuest(run);
        // Also stops at the nickname window, which appears if the guest account is gone. The test
        // then fails on the name instead of waiting for a sign-in that can't come.
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin() || run.Find<UISetNicknameWindow>() != null);
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);
    }

    /// <summary>
    /// Covers the four combinations of a guest with or without a linked Google sign-in, and a
    /// deletion whose answer arrives or is lost.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void The_next_guest_gets_a_new_account_after_the_guest_account_is_deleted(bool isLinked, bool isAnswerLost)
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        if (isLinked) Link(run);
        var guest = Device.LastLoginGuestId;
        run.Server.SimulatedFailures.IsResponseDropped = isAnswerLost;
        var server = run.Find<CommonObject>()!.serverConnector;
        server.DeleteAccount();
        if (isAnswerLost)
        {
            // The failure must have been shown before answers are let through again. The second
            // request may then meet an account that the first has already deleted, and must still
            // end in a sign-out.
            run.WaitFor<UICommonMessageWindow>();
            run.Server.SimulatedFailures.IsResponseDropped = false;
            server.DeleteAccount();
        }

        SignInAsGuest(run);
        run.WaitFor<UISetNicknameWindow>();
        // A new nickname window alone wouldn't prove a new account, so the guest id must have
        // changed as well.
        Assert.NotEqual(guest, Device.LastLoginGuestId);
    }

    [Fact]
    public void A_Google_sign_in_that_has_no_account_yet_can_be_linked_to_a_guest_account()
    {
        using var run = new ProgramRun(folder, sharesTime: true);
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        // Leaves a half-typed name behind; the guest's nickname window below must open empty all
        // the same.
        run.WaitFor<UISetNicknameWindow>().inputField.Text = "Half a na";
        run.Press<UISetNicknameWindow>("closeBtn");
        SignInAsGuest(run);
        Assert.Equal("", run.WaitFor<UISetNicknameWindow>().inputField.Text);
        Begin(run, "Robin");
        run.EnterLobby();
        Link(run);

        run.Find<LobbyMain>()!.LogoutProcess(isLogoutIdentity: true);
        run.Press<UISelectPlatformWindow>("LoginGOOGLE");
        // Google had no account of its own, so this sign-in must now find Robin's. Stopping at the
        // nickname window too turns a missing link into a failed comparison.
        run.World.StepUntil(() => ProgramRun.Store.IsAlreadyLogin() || run.Find<UISetNicknameWindow>() != null);
        Assert.Equal("Robin", ProgramRun.Store.account.nickName);
    }

    /// <summary>
    /// Sets values that differ from those expected for the next player, so that anything left over
    /// is noticed. Expectations in the tests above depend on them, so change both together.
    /// </summary>
    private static void LeaveTraces()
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

    /// <summary>
    /// Expects the nickname window to be open or on its way, and returns once the title screen
    /// accepts a touch.
    /// </summary>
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
        // The guest sign-in counts as one link, so a second one means that Google was added. A
        // message window ends the wait as well, and the assertion then fails with its text.
        run.World.StepUntil(() => ProgramRun.Store.GetPlatformLinks().Count > 1 || run.Find<UICommonMessageWindow>() != null);
        Assert.Null(run.Find<UICommonMessageWindow>()?.messageText.Text);
    }
}
