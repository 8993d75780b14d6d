using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.People;

/// <summary>Everybody there is. Only requests that run alone may look.</summary>
internal static class Everybody
{
    public static Person? Find(Call call, ulong id) =>
        call.Realm.ComputerPlayers.Find(id) ?? (call.Other(id) is { } player ? Person.Of(player) : null);

    public static IEnumerable<Person> All(Call call) =>
        call.Realm.Players.All.Select(Person.Of).Concat(call.Realm.ComputerPlayers.All);

    /// <summary>By a part of the name.</summary>
    public static IEnumerable<Person> Named(Call call, string name) =>
        All(call).Where(one => one.Name.Contains(name, StringComparison.OrdinalIgnoreCase));
}
