using System.Globalization;

namespace Engine;

/// <summary>A curve that maps time to value, smoothly or in straight lines. In animations, time and value usually go from 0 to 1.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] points;
    private readonly bool isSmooth;

    public Curve(bool isSmooth, params (float Time, float Value)[] points)
    {
        if (points.Length == 0) throw new ArgumentException("A curve needs at least one point.");
        this.isSmooth = isSmooth;
        this.points = points;
    }

    public static Curve Linear { get; } = new(false, (0, 0), (1, 1));

    /// <summary>A curve from (0, 0) to (1, 1) that starts and ends slowly.</summary>
    public static Curve EaseInOut { get; } = new(true, (0, 0), (1, 1));

    /// <summary>A curve that rises slightly above its final value and then returns to it.</summary>
    public static Curve Overshoot { get; } = new(true, (0, 0), (0.65f, 1.08f), (1, 1));

    /// <summary>Parses "linear", "ease", "overshoot" or a list of points such as "0:0 0.6:1.2 1:1".</summary>
    public static Curve Parse(string text) => text switch
    {
        "linear" => Linear,
        "ease" => EaseInOut,
        "overshoot" => Overshoot,
        _ => new Curve(true, [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ParsePoint)]),
    };

    public float At(float time)
    {
        if (time <= points[0].Time) return points[0].Value;
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (time > to.Time) continue;
            var t = (time - from.Time) / (to.Time - from.Time);
            if (isSmooth) t = t * t * (3 - 2 * t);
            return from.Value + (to.Value - from.Value) * t;
        }

        return points[^1].Value;
    }

    private static (float, float) ParsePoint(string text)
    {
        var parts = text.Split(':');
        if (parts.Length == 2 && float.TryParse(parts[0], NumberStyles.Float, CultureInfo.InvariantCulture, out var time)
            && float.TryParse(parts[1], NumberStyles.Float, CultureInfo.InvariantCulture, out var value)) return (time, value);
        throw new FormatException($"'{text}' is no point of a curve; expected time:value.");
    }
}
