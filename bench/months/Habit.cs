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
    /// Whether the player first spends gems on the products that are worth the most: those that deliver something every day, brooms (for
    /// sweeping) with enough provisions to use them, and missing ribbons (for promotions).
    /// </summary>
    public bool IsThrifty { get; init; }
}
