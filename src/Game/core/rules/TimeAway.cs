namespace Karvex.Misc;

/// <summary>The time for which an activity earns rewards while the player is away, up to a maximum.</summary>
public readonly record struct TimeAway(long Start, DateTime UtcNow, int MostMinutes)
{
    /// <summary>The time since the start, up to the maximum, or zero if the start is in the future because of a wrong clock.</summary>
    private TimeSpan Passed => TimeSpan.FromMinutes(
        Math.Clamp((UtcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(Start)).TotalMinutes, 0, MostMinutes));

    public int Minutes => (int)Passed.TotalMinutes;

    /// <summary>Returns the new start time after some of the minutes have been used. The remaining minutes still count.</summary>
    public long StartAfter(int usedMinutes) =>
        new DateTimeOffset(DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc) - (Passed - TimeSpan.FromMinutes(usedMinutes))).ToUnixTimeMilliseconds();
}
