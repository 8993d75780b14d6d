using System.Text.Json;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>Maps the path of each request to its handler. The classes in the folder "paths" add the handlers.</summary>
internal sealed class Routes
{
    private readonly Dictionary<string, Route> routes = [];

    public IReadOnlyCollection<string> Paths => routes.Keys;

    public Route? Find(string path) => routes.GetValueOrDefault(path);

    /// <summary>
    /// Adds the handler of a request that changes only the player's own state and doesn't read the state of other players. Such requests from
    /// different players run in parallel.
    /// </summary>
    /// <param name="isInBattle">Whether the client sends the request during a battle. Such requests also work after an update of the server.</param>
    public void Add<TRequest, TResponse>(
        string path, Func<Call, TRequest, TResponse> handle, Asker asker = Asker.Player, bool isInBattle = false)
        where TResponse : HttpResponse =>
        routes.Add(path, new Route(HandlerFor(handle), IsAlone: false, asker, isInBattle));

    /// <summary>Adds the handler of a request that uses guilds, rankings or other players' state. No other request runs at the same time.</summary>
    public void AddShared<TRequest, TResponse>(string path, Func<Call, TRequest, TResponse> handle, Asker asker = Asker.Player)
        where TResponse : HttpResponse =>
        routes.Add(path, new Route(HandlerFor(handle), IsAlone: true, asker));

    /// <summary>Adds the handler of a request that reports a battle's end. Repeated reports get the same response, but no second reward.</summary>
    public void AddReport<TRequest, TResponse>(string path, Func<Call, TRequest, TResponse> handle, bool isAlone = false)
        where TResponse : HttpResponse
    {
        var handler = HandlerFor(handle);
        routes.Add(path, new Route(RespondOnce, isAlone, Asker.Player, IsInBattle: true));

        byte[] RespondOnce(Call call, ReadOnlyMemory<byte> body) =>
            Battles.FindResponse(call.Player, path, body) ?? Battles.Keep(call.Player, path, body, handler(call, body));
    }

    private static Func<Call, ReadOnlyMemory<byte>, byte[]> HandlerFor<TRequest, TResponse>(Func<Call, TRequest, TResponse> handle)
        where TResponse : HttpResponse =>
        (call, body) =>
        {
            var response = handle(call, Read<TRequest>(body.Span));
            response.isSuccess = true;
            response.serverMaintenance = call.Realm.SimulatedFailures.Maintenance;
            response.changeHavingResults = call.Goods.Changes();
            return Json.Write(response);
        };

    /// <summary>Reads the body of a request, and refuses the request if the body isn't valid JSON.</summary>
    /// <remarks>Use this only for request bodies. Invalid JSON anywhere else is corrupt data and not the client's fault.</remarks>
    private static T Read<T>(ReadOnlySpan<byte> body)
    {
        try
        {
            return Json.Read<T>(body);
        }
        catch (JsonException)
        {
            throw new Refusal();
        }
    }
}

/// <param name="Handle">Reads the body, handles the request and returns the complete response.</param>
/// <param name="IsInBattle">Whether players need the request to finish a battle.</param>
internal sealed record Route(Func<Call, ReadOnlyMemory<byte>, byte[]> Handle, bool IsAlone, Asker Asker, bool IsInBattle = false);

/// <summary>The players who may send a request: all players, only players who have signed in, or only players with an account.</summary>
internal enum Asker { Anybody, SignedIn, Player }
