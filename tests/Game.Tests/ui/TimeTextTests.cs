/*
 * Checks how four UIHelper methods word the same duration, after the constructor has loaded tables
 * and set the "TimeLeft" text.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Data;

namespace Karvex.Tests.UI;

public class TimeTextTests
{
    public TimeTextTests()
    {
        _ = new Engine.World();
        TestTables.Load();
        TextManager.Instance.SetText([new() { Key = "TimeLeft", EN = "{0} left" }]);
    }

    /// <summary>
    /// Unit keys such as "Day" appear unchanged in the results. A zero between two units is kept
    /// ("0Minute"), while days are followed by hours alone.
    /// </summary>
    [Theory]
    [InlineData("2.05:00:00", "2Day left", "2Day 5Hour", "LastLogin Days_BeforeDesc")]
    [InlineData("01:00:07", "1Hour left", "1Hour 0Minute 7Second", "LastLogin Hours_BeforeDesc")]
    [InlineData("00:59:59", "59Minute left", "59Minute 59Second", "LastLogin Minutes_BeforeDesc")]
    [InlineData("00:00:45", "LessThan1Minute", "45Second", "LastLogin 1MinutesAgo")]
    public void The_units_of_a_displayed_duration_depend_on_its_length(string time, string left, string common, string passed)
    {
        var span = TimeSpan.Parse(time);
        Assert.Equal((left, common, common + " left", passed),
            (UIHelper.GetRemainTime(span), UIHelper.GetCommonRemainTime(span), UIHelper.GetShopRemainTime(span), UIHelper.GetPassedTime(span)));
    }
}
