namespace Karvex.Bench;

/// <summary>When and for how long a simulated player plays, and in which modes.</summary>
/// <param name="Sessions">The hours of the day at which the player starts to play, and how many minutes the player then spends on stages.</param>
internal sealed record Habit((int Hour, double Minutes)[] Sessions)
{
    /// <summary>
    /// Whether the player fights in all modes. If not, the player only sweeps the daily dungeons and tries the next difficulty of one of
    /// them each day.
    /// </summary>
    public bool VisitsDungeons { get; init; }

    /// <summary>
    /// Whether the player spends gems on the most valuable products first: daily deliveries, tickets for sweeping, and materials for
    /// promotions.
    /// </summary>
    public bool IsThrifty { get; init; }
}
