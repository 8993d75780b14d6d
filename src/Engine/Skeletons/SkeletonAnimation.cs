namespace Engine;

/// <summary>Keys over time for bones and slots, with events at moments between.</summary>
public sealed class SkeletonAnimation
{
    internal SkeletonAnimation(string name, float duration, Timeline[] timelines, SkeletonEvent[] events) =>
        (Name, Duration, Timelines, Events) = (name, duration, timelines, events);

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Duration { get; }

    /// <summary>In order of their time.</summary>
    public IReadOnlyList<SkeletonEvent> Events { get; }

    internal Timeline[] Timelines { get; }

    /// <summary>Sets in the pose whatever the animation has keys for, and leaves the rest.</summary>
    internal void Apply(Skeleton skeleton, float time)
    {
        foreach (var timeline in Timelines) timeline.Apply(skeleton, time);
    }
}

public sealed record SkeletonEvent(string Name, float Time);

internal abstract class Timeline
{
    public abstract void Apply(Skeleton skeleton, float time);
}

/// <summary>Keys add to the setup pose; those of the scale multiply it.</summary>
internal sealed class BoneTimeline(int bone) : Timeline
{
    public KeyedValue? Rotation, X, Y, ScaleX, ScaleY, ShearX, ShearY;

    public override void Apply(Skeleton skeleton, float time)
    {
        var setup = skeleton.Data.Bones[bone].Setup;
        ref var pose = ref skeleton.PoseOf(bone);
        ref var memory = ref skeleton.Easing;
        if (Rotation != null) pose.Rotation = setup.Rotation + Rotation.At(time, ref memory);
        if (X != null) pose.X = setup.X + X.At(time, ref memory);
        if (Y != null) pose.Y = setup.Y + Y.At(time, ref memory);
        if (ScaleX != null) pose.ScaleX = setup.ScaleX * ScaleX.At(time, ref memory);
        if (ScaleY != null) pose.ScaleY = setup.ScaleY * ScaleY.At(time, ref memory);
        if (ShearX != null) pose.ShearX = setup.ShearX + ShearX.At(time, ref memory);
        if (ShearY != null) pose.ShearY = setup.ShearY + ShearY.At(time, ref memory);
    }
}

internal sealed class ColorTimeline(int slot, KeyedValue red, KeyedValue green, KeyedValue blue, KeyedValue alpha) : Timeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        ref var memory = ref skeleton.Easing;
        skeleton.SlotAt(slot).Color = new(
            red.At(time, ref memory), green.At(time, ref memory), blue.At(time, ref memory), alpha.At(time, ref memory));
    }
}

internal sealed class AttachmentTimeline(int slot, float[] times, string?[] names) : Timeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        if (Keys.Before(times, time) is >= 0 and var key) skeleton.SlotAt(slot).Attachment = names[key];
    }
}

/// <summary>Each key names the slots from back to front.</summary>
internal sealed class OrderTimeline(float[] times, int[][] orders) : Timeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        if (Keys.Before(times, time) is >= 0 and var key) orders[key].CopyTo(skeleton.DrawOrder, 0);
    }
}
