namespace Karvex.Bench;

/// <summary>Measures one thing and says what came out. Found by its class name; needs an empty constructor.</summary>
internal interface IBenchmark
{
    /// <param name="isTrial">As short as can be: only to see that it still runs.</param>
    void Run(Action<string> report, bool isTrial);
}
