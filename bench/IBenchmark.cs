namespace Karvex.Bench;

/// <summary>Measures one thing and says what came out. Found by its class name; needs an empty constructor.</summary>
internal interface IBenchmark
{
    void Run(Action<string> report);
}
