using Karvex.Tools.Content.Check;

namespace Karvex.Content.Tests;

public sealed class TuneTests
{
    [Theory]
    [InlineData("strings 0.3: c4.0_5 d4 e4 f4", "test.tune:2 strings: d4 at beat 1.5 is drowned by the c4 before it")]
    [InlineData("marimba 0.3: c4.0_5 d4 e4 f4", null)]
    [InlineData("choir 0.3: [c4 g4].4 [f4 c#5]\nbass 0.3: -.4 c2", "test.tune:2 c#5 at beat 5 rubs against c2")]
    [InlineData("choir 0.3: [c4 g4 b4].4 [f4 a4]\nbell 0.3: c#5.1 e5 g5 e5 -.4", null)]
    [InlineData("flute 0.3: c4.1 h4", "test.tune:2: 'h4' is no note")]
    [InlineData("flute 0.3: c4.3\nbass 0.3: c2.2", "bass has 2 beats, expected a whole part of 3")]
    public void What_one_would_stumble_over_is_told_with_its_place(string voices, string? fault)
    {
        var report = new Report();
        TuneRules.Check("test.tune", "tempo 150\n" + voices, report);

        if (fault == null) Assert.Empty(report.Errors);
        else Assert.Contains(fault, Assert.Single(report.Errors));
    }
}
