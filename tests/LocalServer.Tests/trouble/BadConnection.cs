using System.Collections.Concurrent;
using Engine;
using Engine.Tests;

namespace Karvex.LocalServer.Tests;

/// <summary>A connection that randomly delays, loses and duplicates messages, and checks that nothing is carried out twice.</summary>
internal sealed class BadConnection(GameServer server, int seed) : Relay(server)
{
    private readonly Random random = new(seed);
    private readonly ConcurrentDictionary<string, string> changes = [];

    /// <summary>Whether messages may get delayed, lost or duplicated. Off at first.</summary>
    public bool IsBad { get; set; }

    public int Lost { get; private set; }
    public int Doubled { get; private set; }
    public ConcurrentBag<string> Faults { get; } = [];

    protected override TestAnswer Pass(TestRequest request)
    {
        int luck, delay;
        lock (random) (luck, delay) = (IsBad ? random.Next(100) : 100, random.Next(30));
        if (luck < 20) Thread.Sleep(delay);
        if (luck < 4) return Lose();
        var answer = AskOnce(request);
        if (luck is >= 4 and < 12) return Lose();
        if (luck is >= 12 and < 24)
        {
            Doubled++;
            AskOnce(request);
        }

        return answer;
    }

    private TestAnswer Lose()
    {
        Lost++;
        return 502;
    }

    /// <summary>Sends a request once. All requests with the same key must get the same response, because their changes are made only once.</summary>
    private string AskOnce(TestRequest request)
    {
        var answer = Ask(request);
        if (request.Headers[RequestHeaders.Key] is { } key
            && RecordJson.Read<HttpResponse>(answer) is { isSuccess: true, changeHavingResults.Count: > 0 }
            && changes.GetOrAdd(key, answer) != answer) Faults.Add($"{request.Path} was carried out twice.");
        return answer;
    }
}
