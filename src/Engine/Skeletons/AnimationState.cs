namespace Engine;

/// <summary>Plays the animations of a skeleton, several at the same time on different tracks.</summary>
/// <remarks>
/// Event handlers may start another animation or hide the skeleton. The remaining events of the current step are then dropped.
/// </remarks>
public sealed class AnimationState(Skeleton skeleton)
{
    private readonly List<AnimationTrack> tracks = [];

    /// <summary>
    /// Raised when an animation starts. Argument: the name of the animation. The next three events have the same argument.
    /// </summary>
    public event Action<string>? Started;

    /// <summary>Raised when an animation reaches its end, and at the end of each loop.</summary>
    public event Action<string>? Completed;

    /// <summary>Raised when another animation replaces the current one, before <see cref="Ended"/>.</summary>
    public event Action<string>? Interrupted;

    public event Action<string>? Ended;

    public event Action<SkeletonEvent>? Occurred;

    /// <summary>Whether animations are paused and events are dropped. All methods can still be called.</summary>
    public bool IsSilent { get; set; }

    /// <summary>The duration of the blend from one animation to the next, in seconds. Only track 0 blends.</summary>
    public float MixTime { get; set; } = 0.1f;

    /// <summary>Returns the track with this index, or null if it has no animation.</summary>
    public AnimationTrack? TrackAt(int index) => index < tracks.Count && tracks[index].Animation != null ? tracks[index] : null;

    /// <summary>Starts an animation from its beginning and replaces the current animation of the track.</summary>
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

    /// <summary>Ends all animations without changing the pose.</summary>
    public void ClearTracks()
    {
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i].Animation?.Name is not { } name) continue;
            tracks[i].Clear();
            Tell(Ended, name, tracks[i], tracks[i].Run);
        }
    }

    /// <summary>Makes each animation that is also playing in <paramref name="other"/> continue from its current time there.</summary>
    public void ContinueFrom(AnimationState other)
    {
        for (var i = 0; i < Math.Min(tracks.Count, other.tracks.Count); i++)
            if (tracks[i].Animation is { } own && own.Name == other.tracks[i].Animation?.Name) tracks[i].ContinueFrom(other.tracks[i]);
    }

    public void Advance(float seconds)
    {
        for (var i = 0; i < tracks.Count; i++) Advance(tracks[i], seconds);
    }

    private bool IsPlaying => tracks.Exists(static track => track.Animation != null);

    /// <summary>
    /// Poses the bones and slots according to the animations. Tracks with a higher index override those with a lower index.
    /// </summary>
    public void Apply()
    {
        if (!IsPlaying) return;
        for (var i = 0; i < skeleton.Data.Bones.Length; i++) PoseBone(i);
        skeleton.SetSlotsToSetupPose();
        foreach (var track in tracks) track.Animation?.ApplyToSlots(skeleton, track.Time);
    }

    /// <summary>Poses only this bone and the bones on which its position depends.</summary>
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

    /// <summary>Advances a track and raises its events in the right order, however long the step is.</summary>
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
                // Go to the time of the event, because projectiles start from the skeleton's pose at that moment.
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

    /// <summary>
    /// Raises an event, unless <see cref="IsSilent"/> is set. Returns false if the skeleton is hidden or a handler has replaced the
    /// track's animation.
    /// </summary>
    private bool Tell(Action<string>? notice, string name, AnimationTrack track, int run)
    {
        if (!IsSilent) notice?.Invoke(name);
        return track.Run == run && !IsSilent;
    }
}

/// <summary>A track, which plays one animation at a time.</summary>
public sealed class AnimationTrack
{
    public SkeletonAnimation? Animation { get; private set; }

    /// <summary>The current position in the animation, in seconds.</summary>
    public float Time { get; internal set; }

    public bool IsLoop { get; private set; }

    /// <summary>Whether an animation that doesn't loop has reached its end. The skeleton then keeps the last pose.</summary>
    public bool IsOver { get; internal set; }

    /// <summary>A number that increases whenever an animation starts on the track or is removed from it.</summary>
    internal int Run { get; private set; }

    internal int NextEvent { get; set; }

    /// <summary>The time for which the animation has been playing, including completed loops, in seconds.</summary>
    internal float Age { get; set; }

    /// <summary>The previous animation. On track 0, it is blended into the current one during <see cref="AnimationState.MixTime"/>.</summary>
    internal SkeletonAnimation? Earlier { get; private set; }

    internal float EarlierTime { get; private set; }

    internal void Start(SkeletonAnimation animation, bool loop)
    {
        Clear();
        // Don't loop an animation without a duration, because Completed would be raised in an endless loop.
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

    internal void ContinueFrom(AnimationTrack other)
    {
        (Time, Age, IsOver) = (Math.Min(other.Time, Animation!.Duration), other.Age, other.IsOver);
        for (NextEvent = 0; NextEvent < Animation.Events.Count && Animation.Events[NextEvent].Time <= Time;) NextEvent++;
    }
}
