/*
 * Finds records that the server sends but the client fails to keep. Before wraps a lobby in a
 * proxy and hands out a collection that fills up while the proxy is used. Invoke passes each
 * callback on to the lobby and then lets LookFor compare the answer's records with those in
 * ServerDataStore.
 */
using System.Collections;
using System.Reflection;
using Engine;

namespace Karvex.LocalServer.Tests;

public interface ILobbyScene : IServerResponseObserver, IServerLobbyResponseObserver;

/// <summary>Stands before the lobby and notes each record of an answer that is not in the player state store afterwards.</summary>
public class AnswerWatch : DispatchProxy
{
    /// <summary>Told to the lobby in another way too.</summary>
    private static readonly HashSet<string> toldTwice =
    [
        $"{nameof(BuyShopProductResponse)}.{nameof(BuyShopProductResponse.account)}",
        $"{nameof(DrawArtifactResponse)}.{nameof(DrawArtifactResponse.drawnArtifacts)}",
        $"{nameof(GetFriendListResponse)}.{nameof(GetFriendListResponse.receivedFriendRequests)}",
    ];

    private readonly SortedSet<string> lost = [];
    private object lobby = null!;

    public static ILobbyScene Before(object lobby, out IReadOnlyCollection<string> lost)
    {
        var scene = Create<ILobbyScene, AnswerWatch>();
        var watch = (AnswerWatch)(object)scene;
        (watch.lobby, lost) = (lobby, watch.lost);
        return scene;
    }

    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        // The lobby goes first, because handling the answer may be what puts its records into the
        // store.
        callback!.Invoke(lobby, arguments);
        if (callback.Name != nameof(IServerResponseObserver.OnResponse) && arguments is [HttpResponse answer]) LookFor(answer);
        return null;
    }

    private void LookFor(HttpResponse answer)
    {
        // Identical objects are found quickly by reference. Copies are recognized afterwards by
        // their type and JSON.
        var kept = RecordsIn(ServerDataStore.Instance).Select(static one => one.Record).ToHashSet(ReferenceEqualityComparer.Instance);
        foreach (var (field, record) in RecordsIn(answer))
            if (!kept.Contains(record) && !kept.Any(one => AreEqual(one, record))) lost.Add($"{answer.GetType().Name}.{field}");
        lost.ExceptWith(toldTwice);
    }

    private static bool AreEqual(object? one, object other) => one?.GetType() == other.GetType() && RecordJson.Write(one) == RecordJson.Write(other);

    /// <summary>
    /// Treats a single value as a list of one and skips nulls. Only the owner's own fields and the
    /// items of their lists are examined, not records nested deeper. A guild with id 0 is left out.
    /// </summary>
    private static IEnumerable<(string Field, object Record)> RecordsIn(object owner) =>
        from field in owner.GetType().GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance)
        where field.DeclaringType != typeof(HttpResponse)
        let value = field.GetValue(owner)
        from record in (value as IList ?? new[] { value }).Cast<object?>()
        where record?.GetType().Namespace == typeof(ServerGuild).Namespace && record is not ServerGuild { id: 0 }
        select (field.Name, record);
}
