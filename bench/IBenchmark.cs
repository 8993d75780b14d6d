namespace Karvex.Bench;

/// <summary>Measures one thing and reports the result. Benchmarks are found by their class name and need a constructor without parameters.</summary>
internal interface IBenchmark
{
    /// <param name="isTrial">Whether to be as brief as possible, only to check that the benchmark still works.</param>
    void Run(Action<string> report, bool isTrial);
}
