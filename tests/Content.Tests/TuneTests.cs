using Karvex.Tools.Content.Check;

namespace Karvex.Content.Tests;

public sealed class TuneTests
{
    [Theory]
    [InlineData("strings 0.3: c4.0_5 d4 g4 a4", "test.tune:2 strings: d4 at beat 1.5 is drowned by the c4 before it")]
    [InlineData("marimba 0.3: c4.0_5 d4 e4 f4", null)]
    [InlineData("bell 0.3: a5.1_5 b5.0_5 c6.1 e6", "test.tune:2 bell: the b5 before c6 at beat 3 rings on into it")]
    [InlineData("celesta 0.3: a5.1_5 b5.0_5 c6.1 e6", null)]
    [InlineData("choir 0.3: [c4 g4].4 [f4 c#5]\nbass 0.1: -.4 c2", "test.tune:2 c#5 at beat 5 rubs against c2")]
    [InlineData("marimba 0.3: c5.0_5 b4 c5 b4 d5 b4 d5 b4\nchoir 0.1: [g2 b2].4", null)]
    [InlineData("marimba 0.3: x2 ( b4.0_5 d5 b4 d5 b4 d5 b4 d5 )\nchoir 0.1: [g2 d3].4 [bb2 f3]", "test.tune:2 b4 at beat 5 rubs against bb2")]
    [InlineData("flute 0.1: c5.4 -\nmarimba 0.1: -.4 c5.1 e5 g5 e5\nbass 0.5: c2.4", "test.tune:2 0 % of the melody's notes are louder")]
    [InlineData("bell 0.3: c#5.1 e5 g5 e5 -.4\nchoir 0.1: [c4 g4 b4].4 [f4 a4]", null)]
    [InlineData("flute 0.3: c4.1 h4", "test.tune:2: 'h4' is no note")]
    [InlineData("flute 0.3: c4.3\nbass 0.3: c2.2", "bass has 2 beats, expected a whole part of 3")]
    public void Errors_in_a_music_file_are_reported_with_their_position(string voices, string? fault)
    {
        var report = new Report();
        TuneRules.Check("test.tune", "tempo 150\n" + voices, report);

        if (fault == null) Assert.Empty(report.Errors);
        else Assert.Contains(fault, Assert.Single(report.Errors));
    }
}
