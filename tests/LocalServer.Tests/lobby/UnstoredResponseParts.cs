/*
 * A dispatch proxy takes the place of a lobby observer: a call on the interface reaches Invoke,
 * which forwards it to the real lobby and then examines the response it carried. LookFor compares
 * the objects in that response with those in ServerDataStore.Instance by reference, so a copy with
 * equal values counts as not stored. Names of missing parts go into a set that the caller supplies
 * and reads. Before has to create the proxy, because it also fills the two fields that Invoke
 * relies on.
 */
using System.Collections;
using System.Reflection;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// DispatchProxy.Create implements one interface type, so this one joins the two that the lobby is
/// called through.
/// </summary>
public interface ILobbyScene : IServerResponseObserver, IServerLobbyResponseObserver;

/// <summary>Passes responses on to the lobby, and records which of their parts aren't in the player state store afterwards.</summary>
public class UnstoredResponseParts : DispatchProxy
{
    /// <summary>Parts that the client doesn't keep, because it copies their values, gets them in another way or already has them.</summary>
    private static readonly HashSet<string> known =
    [
        $"{nameof(BuyShopProductResponse)}.{nameof(BuyShopProductResponse.account)}",
        $"{nameof(DrawArtifactResponse)}.{nameof(DrawArtifactResponse.drawnArtifacts)}",
        $"{nameof(GetFriendListResponse)}.{nameof(GetFriendListResponse.receivedFriendRequests)}",
        $"{nameof(StartAlchemistDungeonDungeonResponse)}.{nameof(StartAlchemistDungeonDungeonResponse.battleModePreset)}",
        $"{nameof(StartTrialDungeonDungeonResponse)}.{nameof(StartTrialDungeonDungeonResponse.battleModePreset)}",
        $"{nameof(SendFriendshipPointResponse)}.{nameof(SendFriendshipPointResponse.sendFriendshipInfos)}",
        $"{nameof(StartAlchemistDungeonDungeonResponse)}.{nameof(StartAlchemistDungeonDungeonResponse.alchemistDungeonFormation)}",
        $"{nameof(RegisterShopOutbreakResponse)}.{nameof(RegisterShopOutbreakResponse.shopOutbreakProduct)}",
    ];

    /// <summary>
    /// Both fields are null until Before sets them, as DispatchProxy creates the instance through a
    /// parameterless constructor.
    /// </summary>
    private ISet<string> lost = null!;
    private object lobby = null!;

    /// <param name="lost">Collects the names of the parts that aren't stored.</param>
    public static ILobbyScene Before(object lobby, ISet<string> lost)
    {
        var scene = Create<ILobbyScene, UnstoredResponseParts>();
        var watch = (UnstoredResponseParts)(object)scene;
        (watch.lobby, watch.lost) = (lobby, lost);
        return scene;
    }

    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        // The lobby has to run first, so that the store is compared as it stands after the
        // response was handled. If the lobby throws, reflection wraps the exception and no
        // comparison takes place.
        callback!.Invoke(lobby, arguments);
        if (callback.Name != nameof(IServerResponseObserver.OnResponse) && arguments is [HttpResponse answer]) LookFor(answer);
        return null;
    }

    private void LookFor(HttpResponse answer)
    {
        var kept = RecordsIn(ServerDataStore.Instance).Select(static one => one.Record).ToHashSet(ReferenceEqualityComparer.Instance);
        // Except also removes duplicates, so three missing entries of one list add a single name
        // such as "GetFriendListResponse.receivedFriendRequests", which is dropped here because it
        // is known.
        lost.UnionWith(RecordsIn(answer).Where(one => !kept.Contains(one.Record)).Select(one => $"{answer.GetType().Name}.{one.Field}").Except(known));
    }

    /// <summary>
    /// Lists are compared entry by entry, so entries that moved to another list still count as
    /// kept. The search goes one level deep and skips nulls, strings, value types and a guild with
    /// id 0, since these carry no reference worth comparing.
    /// </summary>
    private static IEnumerable<(string Field, object Record)> RecordsIn(object owner) =>
        from field in owner.GetType().GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance)
        where field.DeclaringType != typeof(HttpResponse)
        let value = field.GetValue(owner)
        from record in (value as IList ?? new[] { value }).Cast<object?>()
        where record is not (null or string or ValueType or ServerGuild { id: 0 })
        select (field.Name, record);
}
