namespace Karvex.Tests;

public static class FoundFaults
{
    /// <summary>Fails with the full text of all faults. Assert.Empty would show only the beginnings of the first five.</summary>
    [System.Diagnostics.StackTraceHidden]
    public static void MustBeNone(this IEnumerable<string> faults)
    {
        if (faults.ToList() is { Count: > 0 } all) throw new InvalidOperationException(string.Join('\n', all));
    }
}
