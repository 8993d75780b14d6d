using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.People;

/// <summary>Everybody there is. Only requests that run alone may look.</summary>
internal sealed class Everybody(PlayerRegister players, ComputerPlayers computers)
{
    private static readonly TimeSpan period = TimeSpan.FromMinutes(1);

    private List<Person> seen = [];
    private DateTime seenAt;

    public static Person? Find(Call call, ulong id) =>
        call.Realm.ComputerPlayers.Find(id) ?? (call.Other(id) is { } player ? Person.Of(player) : null);

    /// <summary>The player as of now, all others as of the last minute: to look at thousands takes a while.</summary>
    public static IEnumerable<Person> All(Call call) =>
        call.Realm.Everybody.Look(call.Now).Where(one => one.Id != call.Player.Id).Append(Person.Of(call.Player));

    /// <summary>Nobody takes a name of the server's own players either.</summary>
    public static bool IsTaken(Call call, string name) =>
        call.Realm.Players.FindByName(name) != null
        || call.Realm.ComputerPlayers.All.Exists(one => one.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>By a part of the name.</summary>
    public static IEnumerable<Person> Named(Call call, string name) =>
        All(call).Where(one => one.Name.Contains(name, StringComparison.OrdinalIgnoreCase));

    private List<Person> Look(DateTime now)
    {
        var isRecent = (now - seenAt).Duration() < period && seen.Count == players.Count + computers.All.Count;
        if (!isRecent) (seen, seenAt) = ([.. players.All.Select(Person.Of), .. computers.All], now);
        return seen;
    }
}
