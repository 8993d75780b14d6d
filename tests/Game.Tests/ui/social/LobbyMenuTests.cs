/*
 * Opens the windows for mail, options and announcements with data from Store and compares their
 * texts and buttons. The handler records events in calls, which tells the tests what a click has
 * sent, or that it has sent nothing. Web pages do not go through the handler, so the support
 * request is read from the Browser service instead.
 */
using Engine;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>Checks the windows for mail, options and announcements.</summary>
public class LobbyMenuTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public LobbyMenuTests() => (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();

    [Fact]
    public void The_mail_window_shows_how_long_each_message_will_be_kept()
    {
        var now = new DateTimeOffset(CodeHelper.UtcNow).ToUnixTimeMilliseconds();
        // The 5 hours beyond two full days are dropped from the text. The last mail ran out a
        // millisecond ago but is still listed, with the shortest text instead of a negative time.
        Store.mails =
        [
            new() { id = 7, permanent = true, rewardType = (int)RewardType.Gem },
            new() { id = 3, expireTime = now + (2 * 24 + 5) * 3_600_000L, rewardType = (int)RewardType.Gold },
            new() { id = 5, expireTime = now - 1, rewardType = (int)RewardType.Gold },
        ];
        var window = Open<UIMailWindow>(handler);
        Assert.Equal(["No time limit", "2d left", "Less than a minute"],
            Shown(window.grid.GetComponentsInChildren<UIMailSlot>()).Select(mail => mail.expireText.Text));
        Store.mails.Clear();
        window.Refresh();
        // With an empty mailbox, the button for all rewards must not send anything, hence the
        // expected count of 0 calls.
        window.OnClickRewardAll();
        Assert.Equal(("0", true, 0), (window.countText.Text, window.emptyMark.IsActive, calls.Count));
    }

    [Theory]
    [InlineData(SystemLanguage.Thai, "ไทย", false)]
    [InlineData(SystemLanguage.Japanese, "한국어", true)]
    public void The_change_language_button_is_enabled_only_if_a_different_language_is_selected(SystemLanguage language, string shown, bool canChange)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        var window = Open<UILobbyOptionWindow>(handler);
        Assert.Equal((shown, canChange), (window.languageDropdown.Chosen!.Text, window.changeLanguageBtn.IsInteractable));
        // Index 1 is English, which differs from the setting in both cases. In the Japanese case
        // the button is enabled even before this, because the list shows 한국어 instead of the
        // language that is set.
        window.languageDropdown.Index = 1;
        window.OnClick_ChangeLanguage();
        Assert.Equal((true, "OnClick_ChangeLanguage(English)"), (window.changeLanguageBtn.IsInteractable, calls[^1]));
    }

    [Fact]
    public void Linked_sign_in_providers_cannot_be_linked_again_and_support_requests_contain_the_player_id()
    {
        Store.platform.csId = "K-1 & co";
        Store.platformLinks = [new() { platformType = (int)PlatformType.GOOGLE }];
        var window = Open<UILobbyOptionWindow>(handler);
        Assert.Equal((false, true), (window.googleBtn.IsInteractable, window.appleBtn.IsInteractable));
        window.OnClick_Contact();
        // The & in the id has to arrive as %26, or it would end the value within the address.
        // Single also makes sure that exactly one page was opened.
        Assert.Contains("UserID%20%3A%20K-1%20%26%20co", World.Service<Browser>().Opened.Single(), StringComparison.Ordinal);
    }

    [Fact]
    public void Every_announcement_of_a_new_mode_explains_what_the_mode_is_for()
    {
        // Leaves out types without an entry in the table. The check for an empty list is needed
        // because Assert.All passes if there is nothing to check.
        var types = Enum.GetValues<ContentsOpenType>().Where(type => ClientDataStore.Instance.GetContentsOpen(type) != null).ToList();
        Assert.NotEmpty(types);
        Assert.All(types, type =>
        {
            var text = Open<UIContentsOpenWindow>(handler, it => it.contentsOpenType = type).purposeText.Text;
            // If the table has no such text, the label shows its key, which has no spaces.
            Assert.Contains(' ', text);
        });
    }

    [Fact]
    public void The_announcement_marked_as_first_is_shown_when_the_window_opens()
    {
        Store.serverNotices = [Notice(1), Notice(2), Notice(3)];
        Store.serverNotices[1].firstShow = 1;
        var window = Open<UIServerAnnouncementWindow>(handler);
        Assert.Equal("Text\n2", window.noticeText.Text);
        window.titleGrid.Toggles[2].Submit();
        // Notice 2 is still marked as first, so the refresh must keep the player's choice and not
        // jump back to it.
        window.Refresh();
        Assert.Equal("Text\n3", window.noticeText.Text);

        // The content is a quoted text with a backslash and an n in it. The window has to remove
        // the quotes and turn the two characters into a real line break.
        static ServerNoticeData Notice(int index) => new() { index = index, title_EN = $"{index}", content_EN = $"\"Text\\n{index}\"" };
    }
}
