namespace Karvex.Bench;

/// <summary>When somebody plays, and what.</summary>
/// <param name="Sessions">The hours of the day at which he comes, and the minutes that he has for stages.</param>
internal sealed record Habit((int Hour, double Minutes)[] Sessions)
{
    /// <summary>Fights in all modes. Others only sweep the daily dungeons, and try their next difficulty now and then.</summary>
    public bool VisitsDungeons { get; init; }

    /// <summary>Buys all brooms that there are, and provisions for them, before anything else.</summary>
    public bool Sweeps { get; init; }
}
