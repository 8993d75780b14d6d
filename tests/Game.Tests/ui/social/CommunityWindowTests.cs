/*
 * Plays through the friend, guild and chat windows as account 1. Most tests put lists into Store,
 * open a window with the recording handler and compare the visible rows, while the chat tests make
 * their window themselves and pass the handler in through SetDataStore. World.Step(0) moves the
 * time on by a tenth of a second, which the tests for double clicks, waiting times and scrolling
 * rely on. Events reach the calls list but change nothing in Store, so a test that needs the
 * server's answer has to apply it itself.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>Checks the windows for friends, the guild and the chat.</summary>
public class CommunityWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public CommunityWindowTests()
    {
        (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();
        // The tests rely on this id for the player: the friend search has to leave out account 1,
        // and guild member 1 is the one whose rank is tested.
        Store.account.id = 1;
    }

    [Fact]
    public void Friendship_points_can_be_sent_again_after_midnight_server_time()
    {
        var now = new DateTimeOffset(CodeHelper.UtcNow); // 21:00 in server time.
        // Midnight was 21 hours ago. Friend 3 got points at 23:54 on the day before and can get
        // more, friend 4 got them at 00:06 today and cannot. A time of 0 means that nothing was
        // ever sent.
        Store.friendList = [Friend(2, 0), Friend(3, Stamp(now.AddHours(-21.1))), Friend(4, Stamp(now.AddHours(-20.9)))];
        // This is the opposite direction: what the friends have sent to the player. Friend 2 has
        // no entry at all, which has to look the same as a time of 0.
        Store.meInOthersList = [Friend(3, Stamp(now)), Friend(4, 0)];
        var rows = Shown(Open<UIFriendWindow>(handler).listGrid.GetComponentsInChildren<UIFriendListSlot>()).ToList();
        Assert.Equal([true, true, false], rows.Select(row => row.sendPointBtn.IsInteractable));
        Assert.Equal(["Nothing yet", "Received", "Nothing yet"], rows.Select(row => row.receivedText.Text));

        static long Stamp(DateTimeOffset time) => time.ToUnixTimeMilliseconds();
    }

    [Fact]
    public void The_friend_search_shows_which_players_are_friends_or_have_already_received_a_request()
    {
        Store.friendList = [Friend(2), Friend(3)];
        Store.friendRequestList = [Friend(3)];
        // Account 1 is the player and must not appear in the results. Friend 3 is in both lists
        // above, and there the request takes precedence over the friendship.
        Store.foundFriendList = [Friend(1), Friend(2), Friend(3), Friend(4)];
        var window = Open<UIFriendWindow>(handler);
        window.tabGrid.Toggles[^1].Submit();
        var rows = Shown(window.listGrid.GetComponentsInChildren<UIFriendListSlot>()).ToList();
        Assert.Equal([(2UL, "Friends", false), (3, "Requested", false), (4, "Add friend", true)],
            rows.Select(row => (row.friendId, row.requestText.Text, row.requestBtn.IsInteractable)));
        // On the search tab, this submits the search text, still empty here, and not a greeting.
        window.SubmitEditGreeting();
        Assert.Equal("OnSubmit_FindFriendName()", calls[^1]);
    }

    /// <summary>After the first click, the next friend request has moved up under the pointer.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(5, 2)]
    public void A_double_click_answers_only_one_friend_request(int secondClick, int answered)
    {
        Store.receivedFriendRequestList = [Friend(2), Friend(3), Friend(4)];
        var window = Open<UIFriendWindow>(handler);
        window.tabGrid.Toggles[3].Submit();
        window.Refresh();
        for (var i = 0; i < 10; i++) World.Step(0);
        var button = Shown(window.listGrid.GetComponentsInChildren<UIFriendListSlot>()).First().refuseBtn;
        // Converts the middle of the button to a screen position once, before the first click.
        // Both clicks then hit the same spot, whichever row is there by then.
        var middle = Vector2.Transform((button.Rect.Min + button.Rect.Max) / 2, button.Object.ToWorld);
        var point = Canvas.GetComponent<Canvas>()!.Camera!.WorldToScreen(new(middle, 0));
        for (var tenth = 0; tenth < 10; tenth++)
        {
            // The second click follows after 0.2 or 0.5 seconds. The early one has to be ignored
            // as part of a double click, and the later one counts as a new answer.
            if (tenth == 0 || tenth == secondClick) World.Service<Input>().Tap(new(point.X, point.Y));
            World.Step(0);
            // Stands in for the server: a refused request leaves the list, and the refresh moves
            // the next one up. Old calls do no harm, because their requests are already gone.
            if (Store.receivedFriendRequestList.RemoveAll(one => calls.Contains($"OnClick_RefuseFriend({one.id})")) > 0) window.Refresh();
        }

        Assert.Equal(3 - answered, Store.receivedFriendRequestList.Count);
    }

    [Theory]
    [InlineData(GuildPositionType.Guild_Leader, new ulong[] { 4, 3, 5 })]
    [InlineData(GuildPositionType.Guild_Aide, new ulong[] { 3, 5 })]
    [InlineData(GuildPositionType.Guild_Guard, new ulong[0])]
    public void Guild_members_are_sorted_by_rank_and_can_be_managed_only_by_higher_ranks(GuildPositionType own, ulong[] below)
    {
        Store.guild = new() { id = 1 };
        // Members 3 and 5 have the same rank and experience, so the earlier regTime decides. They
        // are stored in the wrong order to show that the window sorts them.
        Store.guildMembers =
        [
            new() { memberId = 5, position = 5, memberExp = 10, regTime = 2 }, new() { memberId = 3, position = 5, memberExp = 10, regTime = 1 },
            new() { memberId = 4, position = 2 }, new() { memberId = 1, position = (int)own, regTime = -1 },
        ];
        var rows = Shown(Open<UIGuildMemberWindow>(handler).memberGrid.GetComponentsInChildren<UIGuildMemberSlot>()).ToList();
        Assert.Equal([3, 5], rows.TakeLast(2).Select(row => row.memberId));
        // A member counts as manageable only if both buttons work. An aide can manage members 3
        // and 5 but not member 4, and a guard can manage nobody.
        Assert.Equal(below, rows.Where(row => row.banishBtn.IsInteractable && row.appointBtn.IsInteractable).Select(row => row.memberId));
    }

    [Fact]
    public void A_player_who_writes_too_many_messages_has_to_wait()
    {
        var window = OpenChat();
        for (var i = 0; i < 5; i++) Say($"{i}");
        // Say uses this variable, so from here on it writes to the new window. The count of recent
        // messages has to outlive the old one, or the sixth message would go through.
        window = OpenChat(); // The next scene opens a new chat window, too.
        Say("5");
        Assert.Equal(("OnShowToastMessage(Take a breath. Write again in 15 s.)", "5"), (calls[^1], window.inputField.Text));
        // 151 steps are 15.1 seconds, just past the waiting time in the message.
        for (var i = 0; i < 151; i++) World.Step(0);
        Say("6");
        Assert.Equal("OnSend_NormalChatMsg(Normal, 6)", calls[^1]);

        UIChatWindow OpenChat()
        {
            var chat = Make<UIChatWindow>("Window/UIChatWindow");
            chat.SetDataStore(handler, DataStore, null, Vector2.One);
            chat.OpenWindow();
            return chat;
        }

        void Say(string text)
        {
            window.inputField.Text = text;
            window.OnClick_Send();
        }
    }

    /// <summary>
    /// The handler is the recorder itself, so the test can cast it and switch CanDo off, which
    /// makes the chat count as offline.
    /// </summary>
    [Fact]
    public void A_message_that_cannot_be_sent_stays_in_the_text_field()
    {
        var window = Make<UIChatWindow>("Window/UIChatWindow");
        window.SetDataStore(handler, DataStore, null, Vector2.One);
        window.OpenWindow();
        ((CallRecorder)handler).CanDo = false;
        window.inputField.Text = "hello";
        window.OnClick_Send();
        Assert.Equal("hello", window.inputField.Text);
        Assert.StartsWith("OnShowToastMessage(The chat is offline", calls[^1]);
    }

    [Fact]
    public void A_chat_message_is_shortened_to_the_length_limit_of_the_server()
    {
        var window = Make<UIChatWindow>("Window/UIChatWindow");
        window.SetDataStore(handler, DataStore, null, Vector2.One);
        window.OpenWindow();
        // One letter too many. The text is cut and the message shown as soon as the field changes,
        // before anything is sent.
        window.inputField.Text = new string('a', 401);
        Assert.Equal(400, window.inputField.Text.Length);
        Assert.StartsWith("OnShowToastMessage(Up to 400 letters", calls[^1]);
    }

    [Fact]
    public void The_chat_scrolls_to_new_messages_until_the_player_scrolls_back()
    {
        var window = Make<UIChatWindow>("Window/UIChatWindow");
        window.SetDataStore(handler, DataStore, null, Vector2.One);
        window.OpenWindow();
        for (var i = 0; i < 20; i++)
        {
            Hear($"{i}");
            // Room is the furthest possible offset, so a difference below 1 means that the view is
            // at the bottom. Checking after each line covers both the short list and the moment
            // when it outgrows the view.
            Assert.True(window.scroll.Room.Y - window.scroll.Offset.Y < 1, $"Line {i} lies below the edge.");
        }

        window.scroll.VerticalPosition = 0.5f;
        var place = window.scroll.Offset;
        Hear("more");
        Assert.Equal(place, window.scroll.Offset);

        void Hear(string line)
        {
            // The line has to be in the store before the refresh, and the step afterwards lets the
            // scroll view catch up before its offset is read.
            ClientDataStore.Instance.AddChatMessage(new ServerChatMessage { accountId = 7, name = "Marion", msg = line });
            window.Refresh();
            World.Step(0);
        }
    }

    [Fact]
    public void Refreshing_a_window_keeps_unsaved_text_and_selections()
    {
        Store.account.greeting = "Hello";
        var friends = Open<UIFriendWindow>(handler);
        Assert.Equal("Hello", friends.inputField.Text);
        friends.inputField.Text = "Good mor";
        // The store still contains "Hello", so a refresh that simply copied it would wipe out the
        // typed text.
        friends.Refresh();
        Assert.Equal("Good mor", friends.inputField.Text);

        var options = Open<UILobbyOptionWindow>(handler);
        // Picks the next language and wraps around at the end, so it differs from the current one
        // wherever the list starts.
        var other = (options.languageDropdown.Index + 1) % OptionDataLanguage.All.Length;
        options.languageDropdown.Index = other;
        options.Refresh();
        Assert.Equal((other, true), (options.languageDropdown.Index, options.changeLanguageBtn.IsInteractable));
    }

    private static ServerFriendInfo Friend(ulong id, long sent = 0) => new() { id = id, nickName = $"{id}", sendFriendshipPointTime = sent };
}
