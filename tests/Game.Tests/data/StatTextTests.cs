/*
 * Checks how a stat value is formatted for display.
 */
using Karvex.Data.Client;
using Kind = Karvex.Data.Client.ChangeStatusType;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Data;

public class StatTextTests
{
    /// <summary>
    /// CriticalRate is a percentage even with Value, while MaxHp is one only with Percent. Whole
    /// numbers are rounded down, so -3.5 becomes -4, but AttackSpeed keeps its fraction.
    /// </summary>
    [Theory]
    [InlineData(Stat.CriticalRate, Kind.Value, 0.155, "15.5%")]
    [InlineData(Stat.MaxHp, Kind.Percent, 0.1, "10%")]
    [InlineData(Stat.MaxHp, Kind.Value, 1234.9, "1,234")]
    [InlineData(Stat.PhysicalAttackPower, Kind.Value, -3.5, "-4")]
    [InlineData(Stat.AttackSpeed, Kind.Value, 1.5, "1.5")]
    [InlineData(Stat.MoveSpeed, Kind.None, 2, "2")]
    public void Stat_values_are_shown_as_percentages_or_numbers_depending_on_the_stat(Stat stat, Kind kind, float value, string text) =>
        Assert.Equal(text, stat.GetValueText(kind, value));
}
