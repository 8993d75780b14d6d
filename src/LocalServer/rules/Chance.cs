using System.Security.Cryptography;
using Engine;

namespace Karvex.LocalServer.Rules;

/// <summary>All draws of the server, from one source that a seed repeats. Requests use it side by side.</summary>
internal sealed class Chance(long? seed)
{
    private readonly RandomSource source = new(seed ?? BitConverter.ToInt64(RandomNumberGenerator.GetBytes(8)));
    private readonly Lock gate = new();

    /// <summary>From <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
    public int Between(int min, int max)
    {
        lock (gate) return source.Below(min, max + 1);
    }

    public float Between(float min, float max)
    {
        lock (gate) return source.Range(min, max);
    }

    /// <param name="rate">In hundredths of a percent.</param>
    public bool Hits(int rate) => Between(1, 10000) <= rate;

    public T Pick<T>(IReadOnlyList<T> list) => list[Between(0, list.Count - 1)];

    /// <summary>One entry, as likely as its weight says.</summary>
    public T Pick<T>(IReadOnlyCollection<T> list, Func<T, int> weightOf)
    {
        var left = Between(1, list.Sum(weightOf));
        return list.First(entry => (left -= weightOf(entry)) <= 0);
    }
}
