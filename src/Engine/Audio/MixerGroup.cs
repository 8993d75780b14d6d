namespace Engine;

public sealed class MixerGroup(World world, string name)
{
    private const float Silence = -80;

    private float from, to;
    private double fadeStart, fadeEnd;

    public string Name { get; } = name;

    /// <summary>The volume that the game sets, in decibels. 0 is full volume.</summary>
    public float Decibels { get; internal set; }

    /// <summary>The volume factor for all sources of the group. Includes the effect of the active snapshot.</summary>
    public float Gain
    {
        get
        {
            var decibels = Decibels + SnapshotLevel;
            return decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
        }
    }

    private float SnapshotLevel
    {
        get
        {
            var now = world.Clock.UnscaledTime;
            return now >= fadeEnd ? to : from + (to - from) * (float)((now - fadeStart) / (fadeEnd - fadeStart));
        }
    }

    internal void FadeTo(float decibels, float seconds)
    {
        (from, to) = (SnapshotLevel, decibels);
        fadeStart = world.Clock.UnscaledTime;
        fadeEnd = fadeStart + seconds;
    }
}
