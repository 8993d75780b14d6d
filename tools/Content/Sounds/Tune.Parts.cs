namespace Karvex.Tools.Content.Sounds;

/// <summary>The parts of a tune, which follow each other.</summary>
public sealed partial class Tune
{
    /// <summary>The largest rounding error of a position, in beats. For example, three notes of 0.333 beats last one beat.</summary>
    private const double Tolerance = 0.01;

    private readonly List<Part> parts = [];

    /// <summary>Adds the notes of a part behind those of the earlier parts.</summary>
    private void Place(Part part)
    {
        var beats = part.Lines.Select(line => line.Beats).DefaultIfEmpty().Max();
        if (beats == 0 || !IsMultiple(beats, Bar)) throw new FormatException($"the part has {beats} beats, expected whole bars of {Bar}.");
        foreach (var line in part.Lines)
        {
            if (!IsMultiple(beats, line.Beats)) throw new FormatException($"{line.Instrument.Name} has {line.Beats} beats, expected a whole fraction of {beats}.");
            var notes = from turn in Enumerable.Range(0, (int)Math.Round(beats / line.Beats))
                        from note in line.Notes
                        let at = note.At + turn * line.Beats
                        select note with { At = Beats + at, Decibels = LoudnessOf(line, at / beats) + Accent(at) };
            voices.Add(new(line.Instrument, line.Number, [.. notes]));
        }

        Beats += beats;
    }

    /// <summary>Returns the loudness of a line after a fraction of its part, in decibels.</summary>
    private static double LoudnessOf(Line line, double at)
    {
        var position = at * (line.Levels.Length - 1);
        var level = line.Levels[(int)position];
        return level + (line.Levels[Math.Min((int)position + 1, line.Levels.Length - 1)] - level) * (position % 1);
    }

    /// <summary>
    /// Returns how much louder a note is because of its position, in decibels. The first note of a bar is accented, notes between two beats are
    /// softer, and phrases of four bars are loudest in the middle.
    /// </summary>
    private double Accent(double at)
    {
        var phrase = 1.5 * Math.Sin(at % (4 * Bar) / (4 * Bar) * Math.PI);
        return phrase + (IsMultiple(at, Bar) ? 1 : IsMultiple(at, 1) ? 0 : -1.5);
    }

    private static bool IsMultiple(double beats, double unit) => Math.Abs(beats / unit - Math.Round(beats / unit)) * unit < Tolerance;

    /// <param name="Number">The line number in the text.</param>
    private sealed record Part(int Number, List<Line> Lines);

    /// <summary>One line of a part. The notes start at beat 0.</summary>
    /// <param name="Number">The line number in the text.</param>
    /// <param name="Levels">The loudness at equal distances from the start to the end of the part, in decibels.</param>
    private sealed record Line(Instrument Instrument, int Number, double[] Levels)
    {
        public List<Note> Notes { get; } = [];
        public double Beats { get; set; }
    }
}
