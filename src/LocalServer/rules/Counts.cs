namespace Karvex.LocalServer.Rules;

internal static class Counts
{
    /// <summary>What players gather ends at the greatest number that the records carry, instead of turning over.</summary>
    public static int Sum(int have, int more) => (int)Math.Clamp((long)have + more, int.MinValue, int.MaxValue);

    public static int Product(int each, int times) => (int)Math.Clamp((long)each * times, int.MinValue, int.MaxValue);
}
