namespace Karvex.LocalServer.Rules;

internal static class Counts
{
    /// <summary>Adds two numbers. The result is clamped to the range of an int instead of overflowing.</summary>
    public static int Sum(int have, int more) => (int)Math.Clamp((long)have + more, int.MinValue, int.MaxValue);

    public static int Product(int each, int times) => (int)Math.Clamp((long)each * times, int.MinValue, int.MaxValue);
}
