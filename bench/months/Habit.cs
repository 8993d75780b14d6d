namespace Karvex.Bench;

/// <summary>When, for how long and in which modes a simulated player plays.</summary>
/// <param name="Sessions">The hours at which the player starts to play, and the minutes that the player then spends on stages.</param>
internal sealed record Habit((int Hour, double Minutes)[] Sessions)
{
    /// <summary>
    /// Whether the player plays nearly all modes. If not, the player skips most of them, but fights in one daily dungeon per day and sweeps
    /// all three.
    /// </summary>
    public bool VisitsDungeons { get; init; }

    /// <summary>
    /// Whether the player spends gems on the most valuable products first: daily deliveries, tickets for sweeping, and materials for
    /// promotions.
    /// </summary>
    public bool IsThrifty { get; init; }
}
