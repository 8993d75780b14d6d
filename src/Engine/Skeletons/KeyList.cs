namespace Engine;

/// <summary>The keyframes of one timeline in a skeleton file. A keyframe sets one or more values at a certain time.</summary>
internal sealed class KeyList
{
    private readonly SkeletonNode[] keys;

    public KeyList(SkeletonNode timeline)
    {
        keys = [.. timeline.Items()];
        Times = new float[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            Times[i] = keys[i].Number("time");
            if (i > 0 && Times[i] <= Times[i - 1]) throw keys[i].Fault("its time is not later than that of the key before it");
        }
    }

    public float[] Times { get; }

    public float End => Times.Length > 0 ? Times[^1] : 0;

    public T[] Read<T>(Func<SkeletonNode, T> read) => Array.ConvertAll(keys, key => read(key));

    /// <param name="channel">The index of the value within each keyframe. Every value has its own curve.</param>
    public KeyedValue Value(string member, float neutral, int channel = 0) => Value(Read(key => key.Number(member, neutral)), neutral, channel);

    public KeyedValue Value(float[] values, float neutral, int channel) => new(neutral, Times, values, Read(key => key.Curve(channel)));
}
