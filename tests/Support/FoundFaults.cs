namespace Karvex.Tests;

public static class FoundFaults
{
    /// <summary>Throws if there are faults. Shows the full text of all faults, unlike Assert.Empty, which cuts them off.</summary>
    [System.Diagnostics.StackTraceHidden]
    public static void MustBeNone(this IEnumerable<string> faults)
    {
        if (faults.ToList() is { Count: > 0 } all) throw new InvalidOperationException(string.Join('\n', all));
    }
}
