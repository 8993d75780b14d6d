using System.Numerics;

namespace Engine;

/// <summary>
/// Plays the animations of a skeleton while its object is visible. A <see cref="SkeletonRenderer"/> or a <see cref="UI.SkeletonGraphic"/>
/// on the same object draws the skeleton.
/// </summary>
public sealed class SkeletonPlayer : Component, IStep, IHasAlpha
{
    private AnimationState? state;
    private Skeleton? skeleton;
    private bool isPosed;
    private string firstAnimation = "";

    /// <summary>A version number that increases whenever the skeleton may look different.</summary>
    internal int PoseVersion { get; private set; }

    /// <summary>
    /// Raised when an animation starts. Argument: the name of the animation. The next three events have the same argument.
    /// </summary>
    public event Action<string>? Started;

    /// <summary>Raised when an animation reaches its end, and at the end of each loop.</summary>
    public event Action<string>? Completed;

    public event Action<string>? Interrupted;

    public event Action<string>? Ended;

    /// <summary>Raised when an animation reaches a time that is marked with an event. Argument: the name of the event.</summary>
    public event Action<string>? Occurred;

    /// <summary>
    /// The data of the skeleton. Changes to this property and to <see cref="InitiallyFlipped"/> take effect at the next
    /// <see cref="Initialize"/>.
    /// </summary>
    public SkeletonData? Data { get; set; }

    public bool InitiallyFlipped { get; set; }

    /// <summary>The name of the skin, which replaces some of the skeleton's pictures, for example to show the team's colour.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            if (skeleton != null) skeleton.SkinName = value;
            MarkChanged();
        }
    } = "default";

    /// <summary>Whether animations that are started by setting <see cref="AnimationName"/> repeat.</summary>
    public bool Loops { get; set; } = true;

    public float TimeScale { get; set; } = 1;

    public Color Color
    {
        get;
        set
        {
            field = value;
            PoseVersion++;
        }
    } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The name of the animation on track 0, or empty if there is none. Setting another name starts that animation.</summary>
    public string AnimationName
    {
        get => state?.TrackAt(0)?.Animation?.Name ?? "";
        set
        {
            // Without a state, the animation can only start in Initialize.
            if (state == null) firstAnimation = value;
            if (state?.TrackAt(0) is { } track && track.Animation?.Name == value && track.IsLoop == Loops) return;
            SetAnimation(0, value, Loops);
        }
    }

    protected internal override void OnCreate() => Initialize();

    protected internal override void OnEnabled() => Silence(false);

    /// <summary>Turns off all events if the object is hidden, but not if only this component is disabled.</summary>
    protected internal override void OnDisabled() => Silence(Enabled || !Object.IsShown);

    /// <summary>Starts again with the current <see cref="Data"/>. All running animations end without raising events.</summary>
    public void Initialize()
    {
        (state, skeleton) = (null, null);
        if (Data == null) return;
        skeleton = new(Data) { IsFlipped = InitiallyFlipped, SkinName = Skin };
        state = new(skeleton);
        state.Started += name => Started?.Invoke(name);
        state.Completed += name => Completed?.Invoke(name);
        state.Interrupted += name => Interrupted?.Invoke(name);
        state.Ended += name => Ended?.Invoke(name);
        state.Occurred += occurred => Occurred?.Invoke(occurred.Name);
        MarkChanged();
        Silence(!Object.IsShown);
        if (firstAnimation.Length > 0) SetAnimation(0, firstAnimation, Loops);
        firstAnimation = "";
    }

    /// <summary>Starts an animation from its beginning. If the name is unknown, the current animation continues.</summary>
    public void SetAnimation(int track, string name, bool loop)
    {
        if (state == null) return;
        if (Data!.FindAnimation(name) is not { } animation)
        {
            Log.Error($"{Data.Name} has no animation '{name}'.");
            return;
        }

        MarkChanged();
        state.Play(track, animation, loop);
    }

    public void ClearTracks() => state?.ClearTracks();

    /// <summary>
    /// Makes each animation that is also playing in <paramref name="other"/> continue from its current time there. Skipped events aren't
    /// raised.
    /// </summary>
    public void ContinueFrom(SkeletonPlayer other)
    {
        if (state == null || other.state == null) return;
        state.ContinueFrom(other.state);
        MarkChanged();
    }

    public void SetBonesToSetupPose()
    {
        skeleton?.SetBonesToSetupPose();
        MarkChanged();
    }

    public void SetSlotsToSetupPose()
    {
        skeleton?.SetSlotsToSetupPose();
        MarkChanged();
    }

    public void Step()
    {
        // Mark the pose as changed before advancing, because event handlers may read it.
        MarkChanged();
        state?.Advance(World.Clock.Delta * TimeScale);
        MarkChanged();
    }

    /// <summary>Returns the world position of a bone, or null if there is no such bone.</summary>
    public Vector3? FindBone(string name) => ToWorld(Pose()?.FindBone(name));

    /// <summary>Returns the world position of a point attachment, or null if the slot has no such attachment.</summary>
    public Vector3? FindPoint(string slot, string attachment) => ToWorld(PoseFor(slot)?.FindPoint(slot, attachment));

    /// <summary>
    /// Returns the skeleton in its current pose, or null if there is no data. The pose is only computed when it is needed.
    /// </summary>
    internal Skeleton? Pose()
    {
        if (isPosed || skeleton == null) return skeleton;
        isPosed = true;
        state!.Apply();
        skeleton.PlaceBones();
        return skeleton;
    }

    /// <summary>
    /// Returns the skeleton with an up-to-date pose for this slot. If the game runs without a window, other slots aren't updated, because
    /// nothing draws them.
    /// </summary>
    private Skeleton? PoseFor(string slot)
    {
        if (isPosed || skeleton == null || World.Service<Renderer>().Painter != null) return Pose();
        if (skeleton.Data.FindSlot(slot) is not (>= 0 and var index)) return skeleton;
        var bone = skeleton.Data.Slots[index].Bone;
        state!.ApplyUpTo(bone);
        skeleton.PlaceBonesUpTo(bone);
        return skeleton;
    }

    private void MarkChanged()
    {
        isPosed = false;
        PoseVersion++;
    }

    private Vector3? ToWorld(Vector2? point) =>
        point is { } found ? new(Vector2.Transform(found, Object.ToWorld), Object.Position.Z) : null;

    private void Silence(bool silent)
    {
        if (state != null) state.IsSilent = silent;
    }
}
