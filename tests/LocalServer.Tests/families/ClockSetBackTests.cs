using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

/// <summary>The machine's clock was ahead while the player visited, and is right again.</summary>
public sealed class ClockSetBackTests : RichPlayer
{
    [Fact]
    public void Nothing_waits_for_the_day_on_which_the_clock_once_stood()
    {
        var friend = new Peer(Server.Address, "Marion");
        Server.Change(1, player => player.Contacts.friends = [new() { id = (ulong)friend.Id }]);
        var right = Now;
        Now += TimeSpan.FromDays(400);
        Client.SignIn("rich");
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        Server.Change(1, player => (player.Account.entrancePoint, player.Account.entrancePointChargeTime) = (0, ServerCalendar.Stamp(Now)));

        Now = right;
        Client.SignIn("rich");
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        Now += TimeSpan.FromDays(1);
        Client.SignIn("rich");
        Assert.True(Store.account.entrancePoint > 0);
        Assert.Equal(ServerCalendar.Stamp(right), Store.account.offlineModeStartTime);
    }
}
