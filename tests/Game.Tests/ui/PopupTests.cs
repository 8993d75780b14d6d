/*
 * Checks the dialogs and messages that the window controller opens over a screen. WindowStage
 * provides the world and the windows, and its Press method clicks a button by its label, so the
 * labels are part of what is tested. Whether the game has quit is read from the Application
 * service, and opened web pages are counted in the Browser service.
 */
using Engine;
using Karvex.Global;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class PopupTests
{
    private readonly WindowStage stage = new();

    private UIWindowController Windows => stage.Windows;

    private bool HasQuit => stage.World.Service<Application>().IsQuitRequested;

    private T Get<T>() where T : UIWindowBase => Windows.GetWindowType<T>()!;

    /// <summary>
    /// Note records whether the dialog is open at the moment of the callback. "OK" gives false
    /// because the dialog has already closed, and "Cancel" gives true.
    /// </summary>
    [Fact]
    public void A_confirmation_dialog_calls_the_No_callback_before_it_closes_and_the_Yes_callback_afterwards()
    {
        var wasOpen = new List<bool>();
        void Note() => wasOpen.Add(Windows.IsOpenedWindow<UICommonConfirmWindow>());
        Windows.OpenCommonConfirmWindow("Sure?", Note, Note);
        stage.Press(Get<UICommonConfirmWindow>(), "OK");
        Windows.OpenCommonConfirmWindow("Sure?", Note, Note);
        stage.Press(Get<UICommonConfirmWindow>(), "Cancel");
        Assert.Equal([false, true], wasOpen);
        Assert.False(Windows.IsOpenedWindow<UICommonConfirmWindow>());
    }

    /// <summary>
    /// An empty label hides the third button, so the dialog has to be opened again with a label
    /// before it can be pressed.
    /// </summary>
    [Fact]
    public void The_third_button_of_a_confirmation_dialog_leaves_the_dialog_open()
    {
        var question = Get<UIOptionalConfirmWindow>();
        Windows.OpenOptionalConfirmWindow("?", null, "Yes", null, "No", null, "");
        Assert.False(question.optionBtnObj.IsActive);
        var isChosen = false;
        Windows.OpenOptionalConfirmWindow("?", null, "Yes", null, "No", () => isChosen = true, "All");
        stage.Press(question, "All");
        Assert.True(isChosen && question.IsOpened);
    }

    /// <summary>
    /// The second message changes the text but does not restart the timer. With a restart the toast
    /// would have run for just 7 steps at the last check and would still be open.
    /// </summary>
    [Fact]
    public void A_toast_message_disappears_after_two_seconds_even_if_its_text_changes()
    {
        var toast = Get<UIToastMessageWindow>();
        Windows.OpenToastMessage("One");
        stage.Steps(15);
        Windows.OpenToastMessage("Two");
        Assert.Equal("Two", toast.messageText.Text);
        Assert.True(toast.IsOpened);
        stage.Steps(7);
        Assert.False(toast.IsOpened);
    }

    [Fact]
    public void Blocked_players_see_the_support_teams_address()
    {
        Windows.OpenErrorMessagePopup((int)ServerErrorCode.SANCTION_ACCOUNT);
        Assert.EndsWith("\nsupport@karvex.example", Get<UICommonMessageWindow>().messageText.Text);
    }

    [Fact]
    public void The_only_option_in_the_server_maintenance_message_is_to_quit_the_game()
    {
        var message = Get<UICommonMessageWindow>();
        // Code 0 stands for no error and opens no window.
        Windows.OpenErrorMessagePopup(0);
        Assert.False(message.IsOpened);

        // The dates are in milliseconds: 5,400,000 are 90 minutes, hence 01:30.
        ServerDataStore.Instance.SetServerMaintenance(new() { startDate = 0, endDate = 5_400_000 });
        Windows.OpenErrorMessagePopup((int)ServerErrorCode.SERVER_MAINTENANCE);
        Assert.EndsWith("\nFrom 00:00 to 01:30 UTC", message.messageText.Text);
        // The usual close buttons have no effect during maintenance.
        foreach (var button in message.closeBtns) button.Submit();
        Assert.True(message.IsOpened);
        Assert.False(HasQuit);
        stage.Press(message, "Quit");
        Assert.True(HasQuit);

        // Other messages can still be closed as usual.
        Windows.OpenMessagePopup("Hello");
        // The message window is reused, so the block on closing must end with the next message.
        message.closeBtns[0].Submit();
        Assert.False(message.IsOpened);
    }

    /// <summary>
    /// Both errors end the game, but an outdated client opens one page first and a sign-in on
    /// another device opens none.
    /// </summary>
    [Theory]
    [InlineData(ServerErrorCode.INVALID_CLIENT_VERSION, "Go to store", 1)]
    [InlineData(ServerErrorCode.SIGN_IN_NEW_DEVICE, "OK", 0)]
    public void The_game_quits_when_the_player_closes_the_message_about_a_fatal_server_error(ServerErrorCode error, string button, int openedPages)
    {
        Windows.OpenErrorMessagePopup((int)error);
        stage.Press(Get<UICommonMessageWindow>(), button);
        Assert.True(HasQuit);
        Assert.Equal(openedPages, stage.World.Service<Browser>().Opened.Count);
    }
}
