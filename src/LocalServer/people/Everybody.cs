using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.People;

/// <summary>
/// Finds real players and computer players. Use this class only within <see cref="Realm.RunAlone"/>, because it reads the state of other players.
/// </summary>
internal static class Everybody
{
    public static Person? Find(Call call, ulong id) =>
        call.Realm.ComputerPlayers.Find(id) ?? (call.Other(id) is { } player ? Person.Of(player) : null);

    /// <summary>Returns another player whom the client shows, or refuses the request if that player has deleted the account.</summary>
    public static Person Get(Call call, ulong id) => Find(call, id) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_REQUEST_FRIEND);

    public static IEnumerable<Person> All(Call call) =>
        Cards(call).Select(card => Person.Of(card, call.Realm.Players)).Concat(call.Realm.ComputerPlayers.All);

    /// <summary>Returns the cards of all real players. Only the requesting player's card includes the changes of the current request.</summary>
    public static IEnumerable<PlayerCard> Cards(Call call) =>
        call.Realm.Players.Cards.Where(card => card.id != call.Player.Id).Prepend(call.Player.MakeCard());

    /// <summary>Whether the name is taken in any language, ignoring case. Players can still change the capitalisation of their own name.</summary>
    public static bool IsTaken(Call call, string name) =>
        (call.Realm.Players.FindByName(name) is { } holder && (holder != call.Player || holder.Identity.nickName == name))
        || call.Realm.ComputerPlayers.All.Exists(one => one.IsNamed(call.Realm.Texts, name));

    /// <summary>Finds players by a part of their name, the shortest name first, so that an exact match comes first.</summary>
    public static IEnumerable<Person> Named(Call call, string name) =>
        All(call).Where(one => one.NameFor(call).Contains(name, StringComparison.OrdinalIgnoreCase)).OrderBy(one => one.NameFor(call).Length);
}
