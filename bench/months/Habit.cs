namespace Karvex.Bench;

/// <summary>When somebody plays, and what.</summary>
/// <param name="Sessions">The hours of the day at which he comes, and the minutes that he has for stages.</param>
internal sealed record Habit((int Hour, double Minutes)[] Sessions)
{
    /// <summary>Fights in all modes. Others only sweep the daily dungeons, and try their next difficulty now and then.</summary>
    public bool VisitsDungeons { get; init; }

    /// <summary>Buys first what gives most for its gems: what pays every day, all brooms with provisions for them, and missing ribbons.</summary>
    public bool IsThrifty { get; init; }
}
