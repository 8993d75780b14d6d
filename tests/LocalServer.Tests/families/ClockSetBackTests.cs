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

    [Fact]
    public void Playtime_and_travels_go_on_as_soon_as_the_clock_is_right()
    {
        var right = Now;
        Now += TimeSpan.FromHours(1);
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        Get<RewardDispatchResponse>(it => it.RewardDispatch());

        Now = right;
        Get<GetDispatchResponse>(it => it.GetDispatch());
        Now += TimeSpan.FromHours(2);
        Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
        Get<RewardDispatchResponse>(it => it.RewardDispatch());
    }

    [Fact]
    public void Draws_choices_and_mails_outlive_a_moment_in_which_they_seemed_over()
    {
        var pickups = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation;
        var (featured, custom) = (pickups.Find(one => !one.isCustom)!, pickups.Find(one => one.isCustom)!);
        Server.Change(1, player =>
        {
            player.Trade.summonCounts = [new() { pickupId = featured.id, summonCount = 190 }];
            player.Trade.customSummons = [new() { drawType = custom.drawType, pickupId = custom.id, characterId = 3 }];
            player.Trade.mails = [new() { id = 1, expireTime = ServerCalendar.Stamp(Now.AddDays(7)) }];
        });
        var right = Now;
        Now += TimeSpan.FromDays(20);
        Client.SignIn("rich");
        var mail = Assert.Single(Get<GetMailResponse>(it => it.GetMail()).mails, one => one.rewardId == featured.did);

        Now = right;
        Client.SignIn("rich");
        var draws = Get<GetDrawInfoResponse>(it => it.GetDrawInfo());
        Assert.Equal(90, draws.summonCounts.Find(one => one.pickupId == featured.id)!.summonCount);
        Assert.Equal(3, Assert.Single(draws.customSummons).characterId);
        Assert.Contains(Get<GetMailResponse>(it => it.GetMail()).mails, one => one.id == 1);
        Assert.Equal(ClientDataStore.Instance.GetGameConfigValueInt("CharacterDrawCeilingCardCount"), mail.rewardCount);
    }
}
