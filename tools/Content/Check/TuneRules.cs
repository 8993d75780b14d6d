using Karvex.Tools.Content.Sounds;

namespace Karvex.Tools.Content.Check;

/// <summary>Finds in a tune what the ear would stumble over.</summary>
internal static class TuneRules
{
    /// <summary>In beats. What passes sooner is heard as an ornament.</summary>
    private const double LongestClash = 1;

    public static void CheckAll(Report report)
    {
        foreach (var path in Directory.GetFiles(SoundBuilder.Tunes, "*.tune")) Check(path, File.ReadAllText(path), report);
    }

    public static void Check(string path, string text, Report report)
    {
        try
        {
            var tune = new Tune(text, path);
            foreach (var voice in tune.Voices)
                foreach (var (note, before) in Drowned(tune, voice).Take(1))
                    report.Error(path, voice.Line, $"{voice.Name}: {Place(note)} is drowned by the {before.Name} before it, expected a quicker instrument");
            foreach (var (low, high, line) in Clashes(tune))
                report.Error(path, line, $"{Place(high)} rubs against {low.Name}, expected another or a shorter note");
        }
        catch (FormatException fault)
        {
            report.Error(path, 0, fault.Message);
        }
    }

    /// <summary>Notes in whose time one before them in their own line still sounds louder.</summary>
    private static IEnumerable<(Tune.Note Note, Tune.Note Before)> Drowned(Tune tune, Tune.Voice voice)
    {
        var sounds = new Dictionary<(int, double), double[]>();
        var notes = voice.Notes.Where(note => note.Step >= 0).ToList();
        return from note in notes
               from before in notes.TakeWhile(other => other.At < note.At)
               where before.Step != note.Step && Energy(before, note) > Energy(note, note)
               select (note, before);

        double Energy(Tune.Note heard, Tune.Note during)
        {
            if (!sounds.TryGetValue((heard.Step, heard.Beats), out var sums))
                sounds.Add((heard.Step, heard.Beats), sums = SumUp(heard.Make(tune.Seconds(heard.Beats))));
            return SumAt(sums, during.At + during.Beats - heard.At) - SumAt(sums, during.At - heard.At);
        }

        double SumAt(double[] sums, double beats) => sums[Math.Min(sums.Length - 1, (int)(tune.Seconds(beats) * Mix.Rate))];
    }

    private static double[] SumUp(float[] sound)
    {
        var sum = 0.0;
        return [0, .. sound.Select(sample => sum += sample * sample)];
    }

    /// <summary>Notes that are held together half a tone apart, in whatever octaves. The seventh above a root is a colour of its own.</summary>
    private static IEnumerable<(Tune.Note Low, Tune.Note High, int Line)> Clashes(Tune tune)
    {
        var held = (from voice in tune.Voices
                    from note in tune.NotesOf(voice)
                    where note.Step >= 0 && note.Beats > LongestClash
                    select (Note: note, voice.Line)).ToList();
        return from low in held
               from high in held
               where high.Note.Step > low.Note.Step && (high.Note.Step - low.Note.Step) % 12 == 1
               where Math.Min(low.Note.At + low.Note.Beats, high.Note.At + high.Note.Beats) - Math.Max(low.Note.At, high.Note.At) > LongestClash
               select (low.Note, high.Note, high.Line);
    }

    private static string Place(Tune.Note note) => $"{note.Name} at beat {note.At + 1}";
}
