using System.Security.Cryptography;
using Engine;

namespace Karvex.LocalServer.Rules;

/// <summary>The source of the server's random numbers, shared by parallel requests. With a seed, the numbers are repeatable.</summary>
internal sealed class Chance(long? seed)
{
    private readonly RandomSource source = new(seed ?? BitConverter.ToInt64(RandomNumberGenerator.GetBytes(8)));
    private readonly Lock gate = new();

    /// <summary>Returns a random number from <paramref name="min"/> to <paramref name="max"/>, both inclusive.</summary>
    public int Between(int min, int max)
    {
        lock (gate) return source.Below(min, max + 1);
    }

    public float Between(float min, float max)
    {
        lock (gate) return source.Range(min, max);
    }

    /// <param name="rate">The probability in hundredths of a percent.</param>
    public bool Hits(int rate) => Between(1, 10000) <= rate;

    public T Pick<T>(IReadOnlyList<T> list) => list[Between(0, list.Count - 1)];

    /// <summary>Returns a random entry. Its probability is proportional to its weight.</summary>
    public T Pick<T>(IReadOnlyCollection<T> list, Func<T, int> weightOf)
    {
        var left = Between(1, list.Sum(weightOf));
        return list.First(entry => (left -= weightOf(entry)) <= 0);
    }
}
