using System.Collections.Concurrent;
using System.Text;
using Engine;
using Engine.Tests;

namespace Karvex.LocalServer.Tests;

/// <summary>Stands between game and server: delays, loses and doubles at random, and sees whether anything is carried out twice.</summary>
internal sealed class BadLine : IDisposable
{
    private readonly HttpClient web = new();
    private readonly TestHost host;
    private readonly GameServer server;
    private readonly Random random;
    private readonly ConcurrentDictionary<string, string> changes = [];

    public BadLine(GameServer server, int seed)
    {
        (this.server, random) = (server, new Random(seed));
        host = new TestHost(Pass);
    }

    public string Address => host.Address;

    /// <summary>Until then it is a good one.</summary>
    public bool IsBad { get; set; }

    public int Lost { get; private set; }
    public int Doubled { get; private set; }
    public ConcurrentBag<string> Faults { get; } = [];

    public void Dispose()
    {
        host.Dispose();
        web.Dispose();
    }

    private TestAnswer Pass(TestRequest request)
    {
        // The servers that the content host names are reached past this line.
        if (request.Method == "GET")
            return web.GetStringAsync(server.Address + request.Path).Result.Replace($"\"gameserver\":\"{server.Address}", $"\"gameserver\":\"{Address}");
        int luck, delay;
        lock (random) (luck, delay) = (IsBad ? random.Next(100) : 100, random.Next(30));
        if (luck < 20) Thread.Sleep(delay);
        if (luck < 4) return Lose();
        var answer = Ask(request);
        if (luck is >= 4 and < 12) return Lose();
        if (luck is >= 12 and < 24)
        {
            Doubled++;
            Ask(request);
        }

        return answer;
    }

    private TestAnswer Lose()
    {
        Lost++;
        return 502;
    }

    private string Ask(TestRequest request)
    {
        using var copy =
            new HttpRequestMessage(HttpMethod.Post, server.Address + request.Path) { Content = new StringContent(request.Body, Encoding.UTF8) };
        foreach (var name in new[] { "authorization", "Idempotency-Key" }) copy.Headers.TryAddWithoutValidation(name, request.Headers[name]);
        using var sent = web.Send(copy);
        using var reader = new StreamReader(sent.Content.ReadAsStream());
        var answer = reader.ReadToEnd();
        Compare(request, answer);
        return answer;
    }

    /// <summary>What is given under one key is given once: every copy gets the same answer.</summary>
    private void Compare(TestRequest request, string answer)
    {
        if (request.Headers["Idempotency-Key"] is not { } key
            || RecordJson.Read<HttpResponse>(answer) is not { isSuccess: true, changeHavingResults.Count: > 0 }) return;
        if (changes.GetOrAdd(key, answer) != answer) Faults.Add($"{request.Path} was carried out twice.");
    }
}
