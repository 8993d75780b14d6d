using System.Text;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>The last answers to requests that changed something, by the keys that the client gave them. Each is kept in a row of its own.</summary>
internal sealed class GivenAnswers(int owner, Func<string, byte[]?> read)
{
    public const int LongestKey = 80;

    private const int Count = 16;
    private const byte KeyEnd = (byte)'\n';

    private (string Key, byte[] Answer)[]? answers;
    private int next;

    public IEnumerable<string> Names => Enumerable.Range(0, Count).Select(NameOf);

    private (string Key, byte[] Answer)[] Answers => answers ??= [.. Names.Select(name => Split(read(name)))];

    public byte[]? Find(string key) => key.Length == 0 ? null : Array.Find(Answers, one => one.Key == key).Answer;

    /// <returns>What must be saved, if the request had a key.</returns>
    public Row? Keep(string key, byte[] answer)
    {
        if (key.Length is 0 or > LongestKey || key.Contains((char)KeyEnd)) return null;
        var place = next++ % Count;
        Answers[place] = (key, answer);
        return new Row(owner, NameOf(place), [.. Encoding.UTF8.GetBytes(key), KeyEnd, .. answer]);
    }

    private static string NameOf(int place) => $"Answer{place}";

    private static (string, byte[]) Split(byte[]? row)
    {
        var end = row == null ? -1 : Array.IndexOf(row, KeyEnd);
        return end < 0 ? ("", []) : (Encoding.UTF8.GetString(row!, 0, end), row![(end + 1)..]);
    }
}
