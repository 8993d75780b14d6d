/*
 * Tests the music format on short tunes: the faults TuneRules reports, the times and loudness Tune
 * calculates for the notes, and which edits SoundBuilder regards as audible.
 */
using Karvex.Tools.Content.Check;
using Karvex.Tools.Content.Sounds;

namespace Karvex.Content.Tests;

public sealed class TuneTests
{
    /// <summary>
    /// A null means that the tune must pass. Several cases come in pairs that differ only in the
    /// instrument, since the same notes may blur on one and stay clear on another. Beats count from
    /// 1: after a5:1 and b5:0.5, c6 starts at beat 2.5.
    /// </summary>
    [Theory]
    [InlineData("choir: c4:1 d4:0.25 g4:0.75 c5:2", "test.tune:3 choir: d4 in bar 1, beat 2 is drowned by the c4 before it")]
    [InlineData("marimba: c4:1 d4:0.25 g4:0.75 c5:2", null)]
    [InlineData("bell: a5:1 b5:0.5 c6 e6:2", "test.tune:3 bell: the b5 before c6 in bar 1, beat 2.5 rings on into it")]
    [InlineData("celesta: a5:1 b5:0.5 c6 e6:2", null)]
    [InlineData("choir: [c4 g4]:4 [f4 c#5]\nbass p: -:4 c2", "test.tune:3 c#5 in bar 2, beat 1 rubs against c2")]
    [InlineData("marimba: c5:0.5 b4 c5 b4 d5 b4 d5 b4\nchoir p: [g2 b2]:4", null)]
    [InlineData("marimba: x2 ( b4:0.5 d5 b4 d5 b4 d5 b4 d5 )\nchoir p: [g2 d3]:4 [bb2 f3]", "test.tune:3 b4 in bar 2, beat 1 rubs against bb2")]
    [InlineData("flute pp: c5:4 -\nmarimba pp: -:4 c5:1 e5 g5 e5\nbass f: c2:4", "test.tune:3 0 % of the melody's notes are louder")]
    [InlineData("bell: c#5:1 e5 g5 e5 -:4\nchoir p: [c4 g4 b4]:4 [f4 a4]", null)]
    [InlineData("flute: c4:1 h4", "test.tune:3: 'h4' is no note")]
    [InlineData("flute: c3:4", "test.tune:3: flute can't play 'c3'")]
    [InlineData("flute loud: c4:4", "test.tune:3: 'loud', expected pp, p, mp, mf, f, ff")]
    [InlineData("flute: c4:1 d4 e4 | c4:4", "test.tune:3: a bar line after 3 beats, expected whole bars of 4")]
    [InlineData("flute: c4:4\nbass: c2:3", "test.tune:2: bass has 3 beats, expected a whole fraction of 4")]
    [InlineData("flute: c4:4\npart End", "test.tune:4: the part has 0 beats")]
    public void Errors_in_a_music_file_are_reported_with_their_position(string lines, string? fault)
    {
        var report = new Report();
        TuneRules.Check("test.tune", "tempo 150\npart Theme\n" + lines, report);

        if (fault == null) Assert.Empty(report.Errors);
        else Assert.Contains(fault, Assert.Single(report.Errors));
    }

    [Fact]
    public void Parts_follow_each_other_and_repeat_their_short_lines()
    {
        // A note without a length takes that of the note before it. The flute makes the first part
        // 4 beats long, so the bass line of 2 beats is played twice, and the second part starts at
        // beat 4.
        var tune = new Tune("""
            bar 2
            part Theme
            flute: c5:1 d5 e5 f5
            bass: c2:2
            part End
            bass: [c2 g2]:1 x2 ( a1:0.5 ) | c2:2
            """, "test.tune");

        Assert.Equal(["c5 0 d5 1 e5 2 f5 3", "c2 0 c2 2", "c2 4 g2 4 a1 5 a1 5.5 c2 6"],
            tune.Voices.Select(voice => string.Join(' ', voice.Notes.Select(note => $"{note.Name} {note.At}"))));
        Assert.Equal(8, tune.Beats);
    }

    [Fact]
    public void The_loudness_of_a_line_changes_evenly_between_its_dynamics()
    {
        // The second flute stretches the part to 16 beats, so the first line of 8 beats is
        // repeated and has notes at 0, 4, 8 and 12.
        var notes = new Tune("part Wave\nflute p f p: x2 ( c5:4 )\nflute: c5:16", "test.tune").Voices[0].Notes;

        // The dynamics span the whole part, not one repetition: 12 decibels up to beat 8 and down
        // again, thus 6 at beat 4. The sine removes an additional swell of up to 1.5 decibels.
        Assert.Equal([0, 6, 12, 6], notes.Select(note => Math.Round(note.Decibels - notes[0].Decibels - 1.5 * Math.Sin(note.At / 16 * Math.PI))));
    }

    [Theory]
    [InlineData("\npart ", "\n# A new comment.\npart New ", true)]
    [InlineData("\ntempo ", "\ntempo 1", false)]
    [InlineData(" d4", " e4", false)]
    public void Music_files_have_to_be_rendered_again_after_audible_changes_to_their_tunes(string old, string changed, bool isRendered)
    {
        var tune = File.ReadAllText($"{SoundBuilder.Tunes}/lose.tune");
        Assert.True(SoundBuilder.IsRendered(tune));
        // Without this check, the first case would also pass if the text were missing and nothing
        // were replaced.
        Assert.Contains(old, tune);
        Assert.Equal(isRendered, SoundBuilder.IsRendered(tune.Replace(old, changed)));
    }
}
