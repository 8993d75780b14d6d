namespace Karvex.LocalServer.Rules;

/// <summary>A ranking by score. Equal scores share the better rank.</summary>
internal sealed class Ranking(IEnumerable<long> scores)
{
    private readonly List<long> scores = [.. scores.OrderDescending()];

    public int Count => scores.Count;

    /// <param name="score">One of the scores in the ranking.</param>
    public int PlaceOf(long score) => scores.IndexOf(score) + 1;
}
