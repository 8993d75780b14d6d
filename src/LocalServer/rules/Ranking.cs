namespace Karvex.LocalServer.Rules;

/// <summary>Places by score. Equal scores share the better one.</summary>
internal sealed class Ranking(IEnumerable<long> scores)
{
    private readonly List<long> scores = [.. scores.OrderDescending()];

    public int Count => scores.Count;

    /// <param name="score">One of them.</param>
    public int PlaceOf(long score) => scores.IndexOf(score) + 1;
}
