using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.People;

/// <summary>Everybody there is. Only requests that run alone may look.</summary>
internal static class Everybody
{
    public static Person? Find(Call call, ulong id) =>
        call.Realm.ComputerPlayers.Find(id) ?? (call.Other(id) is { } player ? Person.Of(player) : null);

    public static IEnumerable<Person> All(Call call) =>
        Cards(call).Select(card => Person.Of(card, call.Realm.Players)).Concat(call.Realm.ComputerPlayers.All);

    /// <summary>Of the real ones: the player's as of now, those of all others as of their last request.</summary>
    public static IEnumerable<PlayerCard> Cards(Call call) =>
        call.Realm.Players.Cards.Where(card => card.id != call.Player.Id).Prepend(call.Player.MakeCard());

    /// <summary>Nobody takes a name of the server's own players either. The own one can be had in other capitals.</summary>
    public static bool IsTaken(Call call, string name) =>
        (call.Realm.Players.FindByName(name) is { } holder && (holder != call.Player || holder.Identity.nickName == name))
        || call.Realm.ComputerPlayers.All.Exists(one => one.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Finds people by a part of their name, the shortest name first: that is the whole one if there is it.</summary>
    public static IEnumerable<Person> Named(Call call, string name) =>
        All(call).Where(one => one.Name.Contains(name, StringComparison.OrdinalIgnoreCase)).OrderBy(one => one.Name.Length);
}
