/*
 * Plays through the friend window and the name searches of the lobby and compares what they
 * display with the state on the server. The visiting player has id 1, and a second player, Marion,
 * sends her requests straight to the same server, so the client isn't involved when she refuses,
 * accepts or withdraws. The tests trigger clicks with Do and then read the labels, slots or toast
 * that the player would see. Local functions repeat the search or walk the slots again, because a
 * result read earlier would be out of date.
 */
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that the search shows the current state of a friend request, although the client isn't notified when the other player answers it.
/// </summary>
public sealed class FriendSearchTests : LobbyVisit
{
    [Fact]
    public void The_friend_search_shows_the_current_state_of_a_friend_request()
    {
        var marion = new Peer(Server.Address, "Marion");
        EnterAtRest();
        Do(it => it.OnClick_OpenFriendWindow());
        var window = Find<UIFriendWindow>()!;
        // Single fails the test if the tab for this category is missing or exists twice.
        window.tabGrid.Object.GetComponentsInChildren<UIFriendWindowTab>().Single(tab => tab.tabType == FriendDisplayCategory.FindFriend).toggle.Submit();
        Assert.Equal("Add friend", Search());
        Do(it => it.OnClick_RequestFriend("Marion", (ulong)marion.Id));
        Assert.Equal("Requested", Search());

        // Resets the client's list of requests, as a restart does.
        Store.friendRequestList = [];
        // The client's own list is empty now, so the label has to come from the answer to the
        // search.
        Assert.Equal("Requested", Search());

        // The friendId is that of the visiting player, whose request Marion has received.
        marion.Ask<RefuseFriendResponse>("/lobby/community/refuseFriendRequest", new RefuseFriendRequest { friendId = 1 });
        Assert.Equal("Add friend", Search());
        Do(it => it.OnClick_RequestFriend("Marion", (ulong)marion.Id));
        marion.Ask<AcceptFriendResponse>("/lobby/community/acceptFriendRequest", new AcceptFriendRequest { friendId = 1 });
        Assert.Equal("Friends", Search());

        // Submits the name again before it reads the label, so a change on the server since the
        // last call becomes visible. The slot is matched by id, and First throws if Marion isn't
        // among the results.
        string Search()
        {
            Do(it => it.OnSubmit_FindFriendName("Marion"));
            return window.listGrid.GetComponentsInChildren<UIFriendListSlot>().First(slot => slot.friendId == (ulong)marion.Id).requestText.Text;
        }
    }

    [Fact]
    public void A_friend_request_disappears_when_the_player_tries_to_accept_it_after_it_was_withdrawn()
    {
        var marion = new Peer(Server.Address, "Marion");
        marion.Ask<RequestFriendResponse>("/lobby/community/requestFriend", new RequestFriendRequest { friendId = 1 });
        EnterAtRest();
        Do(it => it.OnClick_OpenFriendWindow());
        var window = Find<UIFriendWindow>()!;
        window.tabGrid.Object.GetComponentsInChildren<UIFriendWindowTab>()
            .Single(tab => tab.tabType == FriendDisplayCategory.ReceivedFriendRequests).toggle.Submit();
        Rest();
        Assert.Contains((ulong)marion.Id, Shown());

        // The client's list still contains the request, so the next click accepts something that
        // the server no longer has.
        marion.Ask<CancelRequestFriendResponse>("/lobby/community/cancelFriendRequest", new CancelRequestFriendRequest { friendId = 1 });
        Do(it => it.OnClick_AcceptFriend((ulong)marion.Id));
        Assert.True(Find<UICommonMessageWindow>() is { IsOpened: true });
        Find<UICommonMessageWindow>()!.BackWindow();
        Rest();
        Assert.DoesNotContain((ulong)marion.Id, Shown());

        // Walks the slots anew on each call, so the second call sees the list as it is after the
        // message was closed.
        IEnumerable<ulong> Shown() => window.listGrid.GetComponentsInChildren<UIFriendListSlot>().Select(static slot => slot.friendId);
    }

    [Fact]
    public void Searches_without_results_show_a_message()
    {
        EnterAtRest();
        Do(it => it.OnSubmit_FindFriendName("Nobody123"));
        AssertNothingFound();
        Do(it => it.OnClick_SearchGuild("Nobody123"));
        AssertNothingFound();

        // Closes the toast at the end, so that the second search can't pass with the message of
        // the first.
        void AssertNothingFound()
        {
            var toast = Find<UIToastMessageWindow>()!;
            Assert.Equal((true, "No results for this name."), (toast.IsOpened, toast.messageText.Text));
            toast.BackWindow();
        }
    }

    /// <summary>Thai names are the longest, because vowels and tones also count as letters.</summary>
    [Theory]
    [InlineData("ถุงเท้าข้างซ้าย")]
    [InlineData("ฮูกใต้หลังคา")]
    public void Players_can_type_the_whole_name_of_a_guild_to_search_for_it(string name)
    {
        EnterAtRest();
        Do(it => it.OnClick_GuildBtn());
        var search = Find<UIGuildJoinWindow>()!.searchInput;
        // A length limit in the field would shorten the text, and the comparison would fail. The
        // first name looks short but has 15 characters, since its vowel and tone marks are counted
        // separately.
        search.Text = name;
        Assert.Equal(name, search.Text);
    }
}
