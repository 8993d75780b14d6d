namespace Karvex.LocalServer.Rules;

internal static class Counts
{
    /// <summary>Adds two numbers. Instead of overflowing, the result is clamped to what records can contain.</summary>
    public static int Sum(int have, int more) => (int)Math.Clamp((long)have + more, int.MinValue, int.MaxValue);

    public static int Product(int each, int times) => (int)Math.Clamp((long)each * times, int.MinValue, int.MaxValue);
}
