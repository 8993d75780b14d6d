using System.Text;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>The latest responses to requests that changed something. If a client repeats a request, it gets the saved response.</summary>
/// <remarks>A new response replaces the oldest one. Only responses to signed-in players are saved in the database, each in its own row.</remarks>
internal sealed class SavedResponses(int owner, Func<string, byte[]?> read)
{
    public const int LongestKey = 80;

    private const int Count = 16;
    private const char KeyEnd = '\t';
    private const char LineEnd = '\n';

    private (string Key, int Number, byte[] Response)[]? responses;
    private bool isUsed;

    public IEnumerable<string> Names => Enumerable.Range(0, Count).Select(NameOf);

    private (string Key, int Number, byte[] Response)[] Responses
    {
        get
        {
            isUsed = true;
            return responses ??= [.. Names.Select(name => Split(read(name)))];
        }
    }

    public byte[]? Find(string key) => key.Length == 0 ? null : Array.Find(Responses, one => one.Key == key).Response;

    /// <summary>Stores the response to a request. Returns the database row to save, or null if the key is empty or invalid.</summary>
    public Row? Keep(string key, byte[] response)
    {
        if (key.Length is 0 or > LongestKey || key.AsSpan().ContainsAny(KeyEnd, LineEnd)) return null;
        var number = Responses.Max(static one => one.Number) + 1;
        var place = number % Count;
        Responses[place] = (key, number, response);
        return new Row(owner, NameOf(place), [.. Encoding.UTF8.GetBytes($"{key}{KeyEnd}{number}{LineEnd}"), .. response]);
    }

    /// <summary>Unloads the responses if they haven't been used since the previous call.</summary>
    public void UnloadUnused()
    {
        if (!isUsed) responses = null;
        isUsed = false;
    }

    private static string NameOf(int place) => $"Answer{place}";

    private static (string, int, byte[]) Split(byte[]? row)
    {
        var end = row == null ? -1 : Array.IndexOf(row, (byte)LineEnd);
        if (end < 0) return ("", 0, []);
        var line = Encoding.UTF8.GetString(row!, 0, end).Split(KeyEnd);
        // Responses that were saved by an earlier version of the server have no sequence number.
        _ = int.TryParse(line.ElementAtOrDefault(1), out var number);
        return (line[0], number, row![(end + 1)..]);
    }
}
