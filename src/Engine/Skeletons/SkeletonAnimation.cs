namespace Engine;

/// <summary>An animation of a skeleton. It consists of timelines for bones and slots, and of events at certain times.</summary>
public sealed class SkeletonAnimation
{
    /// <summary>The timelines by bone index, or null for bones that the animation doesn't move.</summary>
    private readonly BoneTimeline?[] bones;

    private readonly SlotTimeline[] slots;

    internal SkeletonAnimation(string name, float duration, BoneTimeline?[] bones, SlotTimeline[] slots, SkeletonEvent[] events)
    {
        (Name, Duration, Events) = (name, duration, events);
        (this.bones, this.slots) = (bones, slots);
    }

    public string Name { get; }

    /// <summary>The duration in seconds.</summary>
    public float Duration { get; }

    /// <summary>The events, sorted by time.</summary>
    public IReadOnlyList<SkeletonEvent> Events { get; }

    /// <summary>Sets the values of a bone's pose that the animation changes. The other values stay the same.</summary>
    internal void Apply(ref BonePose pose, int bone, float time, ref EaseMemory memory) => bones[bone]?.Apply(ref pose, time, ref memory);

    /// <summary>Sets the properties of the slots, and the draw order, if the animation changes them.</summary>
    internal void ApplyToSlots(Skeleton skeleton, float time)
    {
        foreach (var timeline in slots) timeline.Apply(skeleton, time);
    }
}

public sealed record SkeletonEvent(string Name, float Time);

/// <summary>
/// The keyframes of a bone. Scales are multiplied by the bone's original scale, and all other values are added to the original values.
/// </summary>
internal sealed class BoneTimeline(BonePose setup)
{
    public KeyedValue? Rotation, X, Y, ScaleX, ScaleY, ShearX, ShearY;

    public void Apply(ref BonePose pose, float time, ref EaseMemory memory)
    {
        if (Rotation != null) pose.Rotation = setup.Rotation + Rotation.At(time, ref memory);
        if (X != null) pose.X = setup.X + X.At(time, ref memory);
        if (Y != null) pose.Y = setup.Y + Y.At(time, ref memory);
        if (ScaleX != null) pose.ScaleX = setup.ScaleX * ScaleX.At(time, ref memory);
        if (ScaleY != null) pose.ScaleY = setup.ScaleY * ScaleY.At(time, ref memory);
        if (ShearX != null) pose.ShearX = setup.ShearX + ShearX.At(time, ref memory);
        if (ShearY != null) pose.ShearY = setup.ShearY + ShearY.At(time, ref memory);
    }
}

internal abstract class SlotTimeline
{
    public abstract void Apply(Skeleton skeleton, float time);
}

internal sealed class ColorTimeline(int slot, KeyedValue red, KeyedValue green, KeyedValue blue, KeyedValue alpha) : SlotTimeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        ref var memory = ref skeleton.Easing;
        skeleton.SlotAt(slot).Color = new(
            red.At(time, ref memory), green.At(time, ref memory), blue.At(time, ref memory), alpha.At(time, ref memory));
    }
}

internal sealed class AttachmentTimeline(int slot, float[] times, string?[] names) : SlotTimeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        if (Keys.Before(times, time) is >= 0 and var key) skeleton.SlotAt(slot).Attachment = names[key];
    }
}

/// <summary>The keyframes of the draw order. Each keyframe contains all slots in the order in which they are drawn.</summary>
internal sealed class OrderTimeline(float[] times, int[][] orders) : SlotTimeline
{
    public override void Apply(Skeleton skeleton, float time)
    {
        if (Keys.Before(times, time) is >= 0 and var key) orders[key].CopyTo(skeleton.DrawOrder, 0);
    }
}
