namespace Engine;

/// <summary>A number that changes over time from key to key.</summary>
/// <param name="neutral">What counts before the first key.</param>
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

/// <summary>The way from a key to the next: straight, held, or along a bezier curve whose two inner points are given
/// in seconds and values.</summary>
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

    /// <summary>Where on the curve a time lies. The times of a curve only rise, so halving always finds it.</summary>
    private float PartAt(float time0, float time3, float time, float guess, ref EaseMemory memory)
    {
        var question = (time0, Time1, Time2, time3, time);
        if (memory.Question == question) return memory.Part;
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

/// <summary>The last question and its answer: most values of a figure go from key to key at the same times and pace.</summary>
internal readonly record struct EaseMemory((float Time0, float Time1, float Time2, float Time3, float Time) Question, float Part);

internal enum EaseKind { Straight, Held, Curve }

internal static class Keys
{
    /// <summary>The last key at or before the time; -1 before the first.</summary>
    public static int Before(float[] times, float time)
    {
        // There are a few: halving takes longer.
        var next = 0;
        while (next < times.Length && times[next] <= time) next++;
        return next - 1;
    }
}
