namespace Engine;

/// <summary>
/// Plays animations on tracks and tells what happens in them. A handler may start another animation, silence the state or
/// throw the figure away: nothing more of the old animation is told then.
/// </summary>
public sealed class AnimationState(Skeleton skeleton)
{
    private readonly List<AnimationTrack> tracks = [];

    /// <summary>These four are told the animation's name.</summary>
    public event Action<string>? Started;

    /// <summary>At each end of a loop.</summary>
    public event Action<string>? Completed;

    /// <summary>Another one takes its place; <see cref="Ended"/> follows.</summary>
    public event Action<string>? Interrupted;

    public event Action<string>? Ended;

    public event Action<SkeletonEvent>? Occurred;

    /// <summary>Takes every call, but neither moves on nor tells anything, also not later.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Seconds in which a new animation takes over from the old one.</summary>
    public float MixTime { get; set; } = 0.1f;

    /// <summary>None when nothing plays on the track.</summary>
    public AnimationTrack? TrackAt(int index) => index < tracks.Count && tracks[index].Animation != null ? tracks[index] : null;

    /// <summary>Starts an animation from its beginning, in place of the one on the track.</summary>
    public void Play(int index, SkeletonAnimation animation, bool loop)
    {
        while (tracks.Count <= index) tracks.Add(new());
        var track = tracks[index];
        var replaced = track.Animation?.Name;
        track.Start(animation, loop);
        var run = track.Run;
        if (replaced != null)
        {
            if (!Tell(Interrupted, replaced, track, run) || !Tell(Ended, replaced, track, run)) return;
        }

        Tell(Started, animation.Name, track, run);
    }

    /// <summary>The pose stays as it is.</summary>
    public void ClearTracks()
    {
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i].Animation?.Name is not { } name) continue;
            tracks[i].Clear();
            Tell(Ended, name, tracks[i], tracks[i].Run);
        }
    }

    /// <summary>The same animations go on at the moments that the other state has reached.</summary>
    public void GoOnFrom(AnimationState other)
    {
        for (var i = 0; i < Math.Min(tracks.Count, other.tracks.Count); i++)
            if (tracks[i].Animation is { } own && own.Name == other.tracks[i].Animation?.Name) tracks[i].GoOnFrom(other.tracks[i]);
    }

    public void Advance(float seconds)
    {
        for (var i = 0; i < tracks.Count; i++) Advance(tracks[i], seconds);
    }

    private bool IsPlaying => tracks.Exists(static track => track.Animation != null);

    /// <summary>Poses the bones and slots as the tracks want them, later tracks over earlier ones.</summary>
    public void Apply()
    {
        if (!IsPlaying) return;
        for (var i = 0; i < skeleton.Data.Bones.Length; i++) PoseBone(i);
        skeleton.SetSlotsToSetupPose();
        foreach (var track in tracks) track.Animation?.ApplyToSlots(skeleton, track.Time);
    }

    /// <summary>Poses only what moves this bone: itself and those that carry it.</summary>
    internal void ApplyUpTo(int bone)
    {
        if (!IsPlaying) return;
        for (; bone >= 0; bone = skeleton.Data.Bones[bone].Parent) PoseBone(bone);
    }

    private void PoseBone(int bone)
    {
        ref var pose = ref skeleton.PoseOf(bone);
        var setup = pose = skeleton.Data.Bones[bone].Setup;
        foreach (var track in tracks) track.Animation?.Apply(ref pose, bone, track.Time, ref skeleton.Easing);
        if (tracks[0] is not { Earlier: { } replaced } first || first.Age >= MixTime) return;
        replaced.Apply(ref setup, bone, first.EarlierTime, ref skeleton.Easing);
        pose = BonePose.Lerp(setup, pose, first.Age / MixTime);
    }

    /// <summary>Tells events and loop ends in the order in which they are passed, however long the step. At an event the figure stands as at
    /// that moment: shots start there.</summary>
    private void Advance(AnimationTrack track, float seconds)
    {
        if (IsSilent || track.Animation is not { } animation || track.IsOver) return;
        var run = track.Run;
        track.Age += seconds;
        var target = track.Time + seconds;
        while (true)
        {
            var reached = Math.Min(target, animation.Duration);
            while (track.NextEvent < animation.Events.Count && animation.Events[track.NextEvent].Time <= reached)
            {
                var passed = animation.Events[track.NextEvent++];
                track.Time = passed.Time;
                Occurred?.Invoke(passed);
                if (IsSilent || track.Run != run) return;
            }

            track.Time = reached;
            if (target < animation.Duration) return;
            track.IsOver = !track.IsLoop;
            target -= animation.Duration;
            if (track.IsLoop) track.Rewind();
            if (!Tell(Completed, animation.Name, track, run) || track.IsOver) return;
        }
    }

    /// <summary>False when the run that it is told of is over.</summary>
    private bool Tell(Action<string>? notice, string name, AnimationTrack track, int run)
    {
        if (!IsSilent) notice?.Invoke(name);
        return track.Run == run && !IsSilent;
    }
}

/// <summary>One animation at a time, and how far it is.</summary>
public sealed class AnimationTrack
{
    public SkeletonAnimation? Animation { get; private set; }

    /// <summary>Seconds since the beginning of the loop.</summary>
    public float Time { get; internal set; }

    public bool IsLoop { get; private set; }

    /// <summary>It does not loop and holds its last frame.</summary>
    public bool IsOver { get; internal set; }

    /// <summary>Rises whenever the track gets something else to play.</summary>
    internal int Run { get; private set; }

    internal int NextEvent { get; set; }

    /// <summary>Seconds since the start, over all loops.</summary>
    internal float Age { get; set; }

    /// <summary>What played before, where it was left.</summary>
    internal SkeletonAnimation? Earlier { get; private set; }

    internal float EarlierTime { get; private set; }

    internal void Start(SkeletonAnimation animation, bool loop)
    {
        Clear();
        // A still picture that looped would tell of endless ends in one step.
        (Animation, IsLoop, IsOver, Age) = (animation, loop && animation.Duration > 0, false, 0);
        Rewind();
    }

    internal void Clear()
    {
        if (Animation != null) (Earlier, EarlierTime) = (Animation, Time);
        Animation = null;
        Run++;
    }

    internal void Rewind() => (Time, NextEvent) = (0, 0);

    internal void GoOnFrom(AnimationTrack other)
    {
        (Time, Age, IsOver) = (Math.Min(other.Time, Animation!.Duration), other.Age, other.IsOver);
        for (NextEvent = 0; NextEvent < Animation.Events.Count && Animation.Events[NextEvent].Time <= Time;) NextEvent++;
    }
}
