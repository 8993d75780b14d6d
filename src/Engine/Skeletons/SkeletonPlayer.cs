using System.Numerics;

namespace Engine;

/// <summary>
/// A figure that moves. While it is hidden it takes every call but stands still and tells nothing, also not later; switched
/// off it holds its pose. A <see cref="SkeletonRenderer"/> or a <see cref="UI.SkeletonGraphic"/> on the same object draws it.
/// </summary>
public sealed class SkeletonPlayer : Component, IStep, IHasAlpha
{
    private AnimationState? state;
    private Skeleton? skeleton;
    private bool isPosed;
    private string firstAnimation = "";

    /// <summary>Rises whenever the figure may look different.</summary>
    internal int PoseVersion { get; private set; }

    /// <summary>These four are told the animation's name.</summary>
    public event Action<string>? Started;

    /// <summary>At each end of a loop.</summary>
    public event Action<string>? Completed;

    public event Action<string>? Interrupted;

    public event Action<string>? Ended;

    /// <summary>The user events of the animation, told their name.</summary>
    public event Action<string>? Occurred;

    /// <summary>Counts from the next <see cref="Initialize"/> on, like the flip and the skin.</summary>
    public SkeletonData? Data { get; set; }

    public bool InitiallyFlipped { get; set; }

    /// <summary>The pictures that replace others, such as the base in the team's colour.</summary>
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

    /// <summary>Whether animations started by <see cref="AnimationName"/> go on for ever.</summary>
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

    /// <summary>What plays on track 0, empty for nothing. Setting it starts that animation there, unless it plays already;
    /// before there is a figure, it waits for the next <see cref="Initialize"/>.</summary>
    public string AnimationName
    {
        get => state?.TrackAt(0)?.Animation?.Name ?? "";
        set
        {
            if (state == null) firstAnimation = value;
            if (state?.TrackAt(0) is { } track && track.Animation?.Name == value && track.IsLoop == Loops) return;
            SetAnimation(0, value, Loops);
        }
    }

    protected internal override void OnCreate() => Initialize();

    protected internal override void OnEnabled() => Silence(false);

    /// <summary>A player that is only switched off, but still shown, goes on telling of what is started.</summary>
    protected internal override void OnDisabled() => Silence(Enabled || !Object.IsShown);

    /// <summary>Begins anew with the present data; whatever played is forgotten.</summary>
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

    /// <summary>Starts an animation from its beginning. An unknown name leaves the track as it is.</summary>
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

    /// <summary>Whatever both play goes on here at the moment that the other one has reached; nothing before it is told.</summary>
    public void GoOnFrom(SkeletonPlayer other)
    {
        if (state == null || other.state == null) return;
        state.GoOnFrom(other.state);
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
        // A handler on the way may look at the pose.
        MarkChanged();
        state?.Advance(World.Clock.Delta * TimeScale);
        MarkChanged();
    }

    /// <summary>World position of a bone, none when there is no such bone.</summary>
    public Vector3? FindBone(string name) => ToWorld(Pose()?.FindBone(name));

    /// <summary>World position of a point attachment, none when the slot has none of that name.</summary>
    public Vector3? FindPoint(string slot, string attachment) => ToWorld(PoseFor(slot)?.FindPoint(slot, attachment));

    /// <summary>The pose of this moment, worked out only when somebody looks; none without data.</summary>
    internal Skeleton? Pose()
    {
        if (isPosed || skeleton == null) return skeleton;
        isPosed = true;
        state!.Apply();
        skeleton.PlaceBones();
        return skeleton;
    }

    /// <summary>At least as far as the slot needs it: without a window nobody looks at the rest.</summary>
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
