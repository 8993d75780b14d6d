namespace Karvex.Bench;

/// <summary>When and what somebody plays.</summary>
/// <param name="Sessions">The hours of the day at which the player comes, and the minutes for stages in each session.</param>
internal sealed record Habit((int Hour, double Minutes)[] Sessions)
{
    /// <summary>Whether the player fights in all modes. Others only sweep the daily dungeons, and try their next difficulty now and then.</summary>
    public bool VisitsDungeons { get; init; }

    /// <summary>
    /// Whether the player first buys what is worth the most for its gems: products that deliver something every day, all brooms with provisions for
    /// them, and missing ribbons.
    /// </summary>
    public bool IsThrifty { get; init; }
}
