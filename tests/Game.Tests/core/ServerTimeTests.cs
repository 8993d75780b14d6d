using System.Globalization;
using Engine;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public sealed class ServerTimeTests : IDisposable
{
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public ServerTimeTests() => CultureInfo.CurrentCulture = new("th-TH");

    public void Dispose() => CultureInfo.CurrentCulture = culture;

    [Theory]
    [InlineData("2024-03-09 14:59:59", "2024-03-09 14:59:59", false)]
    [InlineData("2024-03-09 14:59:59", "2024-03-09 15:00:00", true)]
    [InlineData("2024-03-09 15:00:00", "2024-03-09 23:00:00", false)]
    [InlineData("2024-03-09 15:00:00", "2024-03-10 15:00:00", true)]
    public void A_new_day_starts_at_midnight_server_time(string stamp, string now, bool isDue)
    {
        SetTime(now);
        var milliseconds = (long)(Utc(stamp) - DateTime.UnixEpoch).TotalMilliseconds;
        Assert.Equal(isDue, CodeHelper.CheckNextDailyInitTime(milliseconds));
    }

    [Fact]
    public void The_times_of_daily_resets_are_calculated_in_server_time()
    {
        SetTime("2024-03-09 15:30:00");
        Assert.Equal("2024-03-10 00:30", Text(CodeHelper.GetServerTime()));
        Assert.Equal("2024-03-11 00:00", Text(CodeHelper.GetDailyServerInitTime()));
        Assert.Equal("2024-03-10 23:00", Text(CodeHelper.GetServerBattleModeAdjustTime()));
        SetTime("2024-03-10 14:30:00");
        Assert.Equal("2024-03-10 23:00", Text(CodeHelper.GetServerBattleModeAdjustTime()));
        Assert.Equal("2024-01-31 01:00", Text(CodeHelper.StringKSTToUTCDateTime("2024-01-31 10:00:00")));
    }

    [Theory]
    [InlineData("abcdef", 4, "abcd")]
    [InlineData("가나다", 4, "가나")]
    [InlineData("가abc", 4, "가ab")]
    [InlineData("a😀b", 3, "a")]
    [InlineData("a😀b", 5, "a😀")]
    [InlineData("ab", 9, "ab")]
    public void Long_text_input_is_cut_off_and_Korean_letters_count_twice(string text, int limit, string kept) =>
        Assert.Equal(kept, CodeHelper.TrimStringWithLengthOfByte(text, limit));

    [Fact]
    public void Numbers_and_hashes_have_the_same_format_in_every_culture()
    {
        Assert.Equal(("1,234,567", "-12", "0"), (CodeHelper.GetCommaDigit(1234567), CodeHelper.GetCommaDigit(-12), CodeHelper.GetCommaDigit(0)));
        Assert.Equal("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", CodeHelper.GenerateSHA256NonceFromRawNonce("abc"));
        Assert.Equal(32, CodeHelper.GenerateRandomString(32).Length);
        Assert.NotEqual(CodeHelper.GenerateRandomString(32), CodeHelper.GenerateRandomString(32));
    }

    private static void SetTime(string utc) => _ = new World(new WorldOptions { FixedStep = 0.1f, FixedStart = Utc(utc) });

    private static DateTime Utc(string text) =>
        DateTime.SpecifyKind(DateTime.Parse(text, CultureInfo.InvariantCulture), DateTimeKind.Utc);

    private static string Text(DateTime time) => time.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
}
