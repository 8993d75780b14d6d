namespace Engine;

/// <summary>A random number generator that returns the same numbers for the same seed.</summary>
public sealed class RandomSource(long seed)
{
    private ulong state = unchecked((ulong)seed) * 0x9E3779B97F4A7C15 + 0x1234567;

    /// <summary>
    /// Returns a random integer from <paramref name="min"/> up to, but not including, <paramref name="end"/>, or <paramref name="min"/> if
    /// the range is empty.
    /// </summary>
    public int Below(int min, int end) =>
        end <= min ? min : (int)(min + (long)(Next() % (ulong)((long)end - min)));

    /// <summary>Returns a random integer from 1 to 100, inclusive.</summary>
    public int Percent() => Below(1, 101);

    /// <summary>Returns a random number from <paramref name="min"/> to <paramref name="max"/>, inclusive.</summary>
    public float Range(float min, float max) => min + (max - min) * ((Next() >> 40) / (float)((1 << 24) - 1));

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Below(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    // Use SplitMix64, because it is small and fast and returns the same numbers on every machine.
    private ulong Next()
    {
        state += 0x9E3779B97F4A7C15;
        var z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
