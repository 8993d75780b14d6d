using Karvex.Tools.Content.Sounds;

namespace Karvex.Tools.Content.Check;

/// <summary>Finds places in a tune that sound wrong.</summary>
internal static class TuneRules
{
    /// <summary>The longest time for which notes may clash in one bar, in beats. Short clashes sound like ornaments.</summary>
    private const double LongestRub = 1;
    private const int MomentsOfBeat = 8;

    /// <summary>The maximum loudness of a fading note relative to a new one a semitone away, measured during the new note's second half.</summary>
    private const double LoudestRing = 1 / 6.0;

    /// <summary>The fraction of the melody's notes that must be louder than all other voices.</summary>
    private const double LeastHeard = 2 / 3.0;

    public static void CheckAll(Report report)
    {
        Parallel.ForEach(Directory.GetFiles(SoundBuilder.Tunes, "*.tune"), path =>
        {
            var text = File.ReadAllText(path);
            Check(path, text, report);
            if (!SoundBuilder.IsRendered(text))
                report.Error(path, 1, "differs from its music file. Run: dotnet run --project tools/Content -- sounds "
                    + Path.GetFileNameWithoutExtension(path));
        });
    }

    public static void Check(string path, string text, Report report)
    {
        try
        {
            var tune = new Tune(text, path);
            var loudness = new NoteLoudness(tune);
            foreach (var voice in tune.Voices)
            {
                foreach (var (note, before) in Drowned(voice, loudness).Take(1))
                    report.Error(path, voice.Line, $"{voice.Instrument.Name}: {Place(note, tune)} is drowned by the {before.Name} before it, expected a quicker instrument");
                foreach (var (note, before) in Blurred(voice, loudness).Take(1))
                    report.Error(path, voice.Line, $"{voice.Instrument.Name}: the {before.Name} before {Place(note, tune)} rings on into it, expected a quicker instrument");
            }

            foreach (var (low, high, line) in Rubs(tune))
                report.Error(path, line, $"{Place(high, tune)} rubs against {low.Name}, expected another or a shorter note");
            if (HeardMelody(tune, loudness) is var heard and < LeastHeard)
                report.Error(path, tune.Voices[0].Line, $"{heard:0 %} of the melody's notes are louder than what goes with them, expected two thirds");
        }
        catch (FormatException fault)
        {
            report.Error(path, 0, fault.Message);
        }
    }

    /// <summary>Returns notes that can hardly be heard, because an earlier note of the same voice is still louder.</summary>
    private static IEnumerable<(Tune.Note Note, Tune.Note Before)> Drowned(Tune.Voice voice, NoteLoudness loudness) =>
        from pair in Followers(voice)
        where pair.Before.Step != pair.Note.Step && ShareOf(pair, loudness, pair.Note.At) > 1
        select pair;

    /// <summary>Returns notes that sound out of tune, because an earlier note that is a semitone away is still too loud.</summary>
    private static IEnumerable<(Tune.Note Note, Tune.Note Before)> Blurred(Tune.Voice voice, NoteLoudness loudness) =>
        from pair in Followers(voice)
        where Math.Abs(pair.Note.Step - pair.Before.Step) % 12 == 1 && ShareOf(pair, loudness, pair.Note.At + pair.Note.Beats / 2) > LoudestRing
        select pair;

    private static IEnumerable<(Tune.Note Note, Tune.Note Before)> Followers(Tune.Voice voice)
    {
        var notes = voice.Notes.Where(note => note.Step >= 0).ToList();
        return from note in notes from before in notes.TakeWhile(other => other.At < note.At) select (note, before);
    }

    /// <summary>Returns how loud the earlier note is relative to the later one. Measures from a given beat to the end of the later note.</summary>
    private static double ShareOf((Tune.Note Note, Tune.Note Before) pair, NoteLoudness loudness, double from)
    {
        var end = pair.Note.At + pair.Note.Beats;
        return loudness.Of(pair.Before, from, end) / loudness.Of(pair.Note, from, end);
    }

    /// <summary>
    /// Returns the first clashing pair of notes in each bar where notes clash for too long. Clashing notes are a semitone apart, or a semitone
    /// and whole octaves.
    /// </summary>
    private static IEnumerable<(Tune.Note Low, Tune.Note High, int Line)> Rubs(Tune tune)
    {
        var notes = (from voice in tune.Voices from note in voice.Notes where note.Step >= 0 select (Note: note, voice.Line)).ToList();
        for (var bar = 0.0; bar < tune.Beats; bar += tune.Bar)
        {
            var rubs = Enumerable.Range(0, (int)(tune.Bar * MomentsOfBeat)).Select(moment => bar + (moment + 0.5) / MomentsOfBeat).SelectMany(RubAt).ToList();
            if (rubs.Count > LongestRub * MomentsOfBeat) yield return rubs[0];
        }

        // Returns the first clashing pair of notes at this beat, if any. Major sevenths don't count, because they sound harmonious.
        IEnumerable<(Tune.Note, Tune.Note, int)> RubAt(double beat)
        {
            var heard = notes.FindAll(sound => sound.Note.At < beat && sound.Note.At + sound.Note.Beats > beat);
            return (from low in heard
                    from high in heard
                    where high.Note.Step > low.Note.Step && (high.Note.Step - low.Note.Step) % 12 == 1
                    select (low.Note, high.Note, high.Line)).Take(1);
        }
    }

    /// <summary>Returns the fraction of the melody's notes that are louder than all other voices.</summary>
    private static double HeardMelody(Tune tune, NoteLoudness loudness)
    {
        // The first voice that plays in a bar has the melody.
        var melody = (from voice in tune.Voices from note in voice.Notes group (Voice: voice, Note: note) by (int)(note.At / tune.Bar))
            .SelectMany(bar => bar.Where(sound => sound.Voice == bar.First().Voice)).ToList();
        return melody.Average(sound => tune.Voices.MaxBy(voice => loudness.Of(voice, sound.Note.At, sound.Note.At + sound.Note.Beats)) == sound.Voice ? 1 : 0);
    }

    private static string Place(Tune.Note note, Tune tune) =>
        $"{note.Name} in bar {(int)(note.At / tune.Bar) + 1}, beat {note.At % tune.Bar + 1:0.##}";
}
