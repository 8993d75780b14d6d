using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Manages friendships, which are always mutual. Computer players accept all friend requests and send friendship points back.</summary>
internal static class Friendship
{
    private const int PointsSent = 5;

    public static Contacts.Friend? Of(Player player, ulong id) => player.Contacts.friends.Find(one => one.id == id);

    public static void Join(Call call, ulong id)
    {
        var (contacts, most) = (call.Player.Contacts, call.Data.GetGameConfigValueInt("MaxFriendCount"));
        Refusal.Unless(contacts.friends.Count < most, ServerErrorCode.OVERFLOW_MAX_MY_FRIEND_COUNT);
        if (call.Other(id) is { } other)
        {
            Refusal.Unless(other.Contacts.friends.Count < most, ServerErrorCode.OVERFLOW_MAX_TARGET_FRIEND_COUNT);
            other.Contacts.requested.Remove((ulong)call.Player.Id);
            other.Contacts.received.Remove((ulong)call.Player.Id);
            other.Contacts.friends.Add(new() { id = (ulong)call.Player.Id });
        }

        contacts.received.Remove(id);
        contacts.requested.Remove(id);
        contacts.friends.Add(new() { id = id });
    }

    /// <summary>Ends a friendship. Does nothing if the friend has already ended it.</summary>
    public static void End(Call call, ulong id)
    {
        call.Player.Contacts.friends.RemoveAll(one => one.id == id);
        call.Other(id)?.Contacts.friends.RemoveAll(one => one.id == (ulong)call.Player.Id);
    }

    public static void EndAllFriendships(Call call)
    {
        var (own, id) = (call.Player.Contacts, (ulong)call.Player.Id);
        foreach (var friend in own.friends.ToList()) End(call, friend.id);
        foreach (var asked in own.requested) call.Other(asked)?.Contacts.received.Remove(id);
        foreach (var asking in own.received) call.Other(asking)?.Contacts.requested.Remove(id);
    }

    /// <summary>Lets computer players accept friend requests and send points back. Call this before returning the player's list of friends.</summary>
    public static void AnswerForComputers(Call call)
    {
        var most = call.Data.GetGameConfigValueInt("MaxFriendCount");
        foreach (var id in call.Player.Contacts.requested.Where(id => call.Realm.ComputerPlayers.Find(id) != null).ToList())
            if (call.Player.Contacts.friends.Count < most) Join(call, id);
        foreach (var friend in call.Player.Contacts.friends.Where(friend => friend.gotPoints < friend.sentPoints && call.Other(friend.id) == null))
        {
            if (ServerCalendar.DayOf(friend.gotPoints) == ServerCalendar.DayOf(call.Time)) continue;
            friend.gotPoints = call.Time;
            Receive(call, call.Player);
        }
    }

    /// <summary>Whether the player can send points to a friend, which is possible once a day.</summary>
    public static bool CanSend(Call call, Contacts.Friend friend) => CodeHelper.IsOtherDay(friend.sentPoints, call.Now);

    public static void Send(Call call, Contacts.Friend friend)
    {
        friend.sentPoints = call.Time;
        if (call.Other(friend.id) is { } other) Receive(call, other);
    }

    /// <summary>Gives the receiver the points that a friend has sent. Points beyond the daily maximum are lost.</summary>
    private static void Receive(Call call, Player receiver)
    {
        RenewDay(receiver, call.Time);
        var account = receiver.Account;
        var points = Math.Min(PointsSent, call.Data.GetGameConfigValueInt("DailyMaxReceiveFriendshipPoint") - account.todayFriendshipPoint);
        if (points <= 0) return;
        account.friendshipPoint += points;
        account.todayFriendshipPoint += points;
        receiver.Contacts.gotPoints = call.Time;
    }

    /// <summary>Resets the number of points received today if a new day has begun.</summary>
    /// <remarks>Call this before giving points, because friends can send them before the player's first request of the day.</remarks>
    public static void RenewDay(Player player, long time)
    {
        if (ServerCalendar.DayOf(player.Contacts.gotPoints) != ServerCalendar.DayOf(time)) player.Account.todayFriendshipPoint = 0;
    }
}
