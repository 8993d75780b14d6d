namespace Engine;

/// <summary>A number that changes over time. Values between two keyframes are interpolated.</summary>
/// <param name="neutral">The value before the first keyframe.</param>
internal sealed class KeyedValue(float neutral, float[] times, float[] values, Ease[] eases)
{
    public float At(float time, ref EaseMemory memory)
    {
        var key = Keys.Before(times, time);
        if (key < 0) return neutral;
        if (key == times.Length - 1) return values[key];
        return eases[key].Between(times[key], values[key], times[key + 1], values[key + 1], time, ref memory);
    }
}

/// <summary>
/// The interpolation between two keyframes: linear, constant, or along a Bézier curve with two inner control points. Times are in seconds.
/// </summary>
internal readonly record struct Ease(EaseKind Kind, float Time1 = 0, float Value1 = 0, float Time2 = 0, float Value2 = 0)
{
    public float Between(float time0, float value0, float time3, float value3, float time, ref EaseMemory memory)
    {
        var part = (time - time0) / (time3 - time0);
        return Kind switch
        {
            EaseKind.Held => value0,
            EaseKind.Curve => Cubic(value0, Value1, Value2, value3, PartAt(time0, time3, time, part, ref memory)),
            _ => float.Lerp(value0, value3, part),
        };
    }

    /// <summary>Returns the curve parameter, from 0 to 1, at which the curve reaches the given time.</summary>
    private float PartAt(float time0, float time3, float time, float guess, ref EaseMemory memory)
    {
        var question = (time0, Time1, Time2, time3, time);
        if (memory.Question == question) return memory.Part;
        // A binary search works, because time only increases along the curve.
        float low = 0, high = 1;
        for (var i = 0; i < 12; i++)
        {
            if (Cubic(time0, Time1, Time2, time3, guess) < time) low = guess;
            else high = guess;
            guess = (low + high) / 2;
        }

        memory = new(question, guess);
        return guess;
    }

    private static float Cubic(float a, float b, float c, float d, float t)
    {
        var s = 1 - t;
        return s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d;
    }
}

/// <summary>
/// The result of the last search on a curve, cached because most values of a skeleton have keyframes with the same times and curves.
/// </summary>
internal readonly record struct EaseMemory((float Time0, float Time1, float Time2, float Time3, float Time) Question, float Part);

internal enum EaseKind { Straight, Held, Curve }

internal static class Keys
{
    /// <summary>Returns the index of the last keyframe at or before this time, or -1 if the first keyframe comes later.</summary>
    public static int Before(float[] times, float time)
    {
        // A linear search is faster than a binary search for so few keyframes.
        var next = 0;
        while (next < times.Length && times[next] <= time) next++;
        return next - 1;
    }
}
