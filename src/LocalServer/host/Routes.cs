using System.Text.Json;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>Every path with what answers it. The families in "paths" fill it.</summary>
internal sealed class Routes
{
    private readonly Dictionary<string, Route> routes = [];

    public IReadOnlyCollection<string> Paths => routes.Keys;

    public Route? Find(string path) => routes.GetValueOrDefault(path);

    /// <summary>A request that touches nothing but the player's own state. Those of different players run side by side.</summary>
    public void Add<TRequest, TAnswer>(string path, Func<Call, TRequest, TAnswer> handle, Asker asker = Asker.Player)
        where TAnswer : HttpResponse =>
        routes.Add(path, new Route(Answering(handle), IsAlone: false, asker));

    /// <summary>A request that reads or changes what belongs to others or to all. It runs while no other does.</summary>
    public void AddShared<TRequest, TAnswer>(string path, Func<Call, TRequest, TAnswer> handle, Asker asker = Asker.Player)
        where TAnswer : HttpResponse =>
        routes.Add(path, new Route(Answering(handle), IsAlone: true, asker));

    /// <summary>The end of a battle. Who did not hear the answer reports again: the same answer comes, and nothing is given twice.</summary>
    public void AddReport<TRequest, TAnswer>(string path, Func<Call, TRequest, TAnswer> handle, bool isAlone = false)
        where TAnswer : HttpResponse
    {
        var answer = Answering(handle);
        routes.Add(path, new Route(AnswerOnce, isAlone, Asker.Player));

        byte[] AnswerOnce(Call call, ReadOnlyMemory<byte> body) =>
            Battles.FindAnswer(call.Player, path, body) ?? Battles.Keep(call.Player, path, body, answer(call, body));
    }

    private static Func<Call, ReadOnlyMemory<byte>, byte[]> Answering<TRequest, TAnswer>(Func<Call, TRequest, TAnswer> handle)
        where TAnswer : HttpResponse =>
        (call, body) =>
        {
            var answer = handle(call, Read<TRequest>(body.Span));
            answer.isSuccess = true;
            answer.serverMaintenance = call.Realm.Trials.Maintenance;
            answer.changeHavingResults = call.Goods.Changes();
            return Json.Write(answer);
        };

    /// <summary>Only this is the asker's fault: what is kept may be nonsense, too.</summary>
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

/// <param name="Answer">Reads the body, works, and gives the whole answer.</param>
internal sealed record Route(Func<Call, ReadOnlyMemory<byte>, byte[]> Answer, bool IsAlone, Asker Asker);

/// <summary>Who may ask: at first nobody is known, then an identity, and at last a player with an account.</summary>
internal enum Asker { Anybody, SignedIn, Player }
