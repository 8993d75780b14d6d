namespace Karvex.Misc;

/// <summary>What goes on by itself while nobody plays counts from its start, and for so many minutes at most.</summary>
public readonly record struct TimeAway(long Start, DateTime UtcNow, int MostMinutes)
{
    /// <summary>None, if a clock was ahead at the start.</summary>
    private TimeSpan Passed => TimeSpan.FromMinutes(
        Math.Clamp((UtcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(Start)).TotalMinutes, 0, MostMinutes));

    public int Minutes => (int)Passed.TotalMinutes;

    /// <summary>The start of the next time, in which all that was not used now still counts.</summary>
    public long StartAfter(int usedMinutes) =>
        new DateTimeOffset(DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc) - (Passed - TimeSpan.FromMinutes(usedMinutes))).ToUnixTimeMilliseconds();
}
