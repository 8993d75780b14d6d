namespace Karvex.Bench;

/// <summary>A benchmark, which is selected by the name of its class. The class needs a constructor without parameters.</summary>
internal interface IBenchmark
{
    /// <param name="isTrial">Whether to run as briefly as possible, only to check that the benchmark still works.</param>
    void Run(Action<string> report, bool isTrial);
}
