namespace Karvex.Misc;

/// <summary>The time for which an activity earns rewards while the player is away, up to a maximum.</summary>
public readonly record struct TimeAway(long Start, DateTime UtcNow, int MostMinutes)
{
    /// <summary>The time since <see cref="Start"/>, up to the maximum. Zero if the start is in the future, because a clock was wrong.</summary>
    private TimeSpan Passed => TimeSpan.FromMinutes(
        Math.Clamp((UtcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(Start)).TotalMinutes, 0, MostMinutes));

    public int Minutes => (int)Passed.TotalMinutes;

    /// <summary>Returns the start time to store after rewarding some of the minutes, so that the remaining minutes still count.</summary>
    public long StartAfter(int usedMinutes) =>
        new DateTimeOffset(DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc) - (Passed - TimeSpan.FromMinutes(usedMinutes))).ToUnixTimeMilliseconds();
}
