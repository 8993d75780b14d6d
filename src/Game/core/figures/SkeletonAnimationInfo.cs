using System.Numerics;
using Engine;
using Karvex.Battle;

namespace Karvex.Misc;

/// <summary>The four skeletons of a unit, one per direction. Calls apply to all four, but only the visible one moves and raises events.</summary>
public sealed class SkeletonAnimationInfo
{
    /// <summary>The position that is returned for a bone or slot that the skeleton doesn't have.</summary>
    public static readonly Vector3 NoPoint = new(float.PositiveInfinity);

    private SkeletonPlayer[]? all;
    private SkeletonRenderer[]? renderers;

    public SkeletonPlayer? back { get; init; }
    public SkeletonPlayer? front { get; init; }
    public SkeletonPlayer? left { get; init; }
    public SkeletonPlayer? right { get; init; }

    public bool IsInvalid => !back.Exists() || !front.Exists() || !left.Exists() || !right.Exists();

    private SkeletonPlayer[] All => all ??= [back!, front!, right!, left!];

    private SkeletonRenderer[] Renderers => renderers ??= [.. All.Select(static one => one.GetComponent<SkeletonRenderer>()).OfType<SkeletonRenderer>()];

    /// <summary>Shows the skeleton for a direction, which continues the animation of the previous skeleton. Does nothing for <c>None</c>.</summary>
    public void SetActiveSkeletonDirection(AnimDirection direction)
    {
        if (SkeletonOf(direction) is not { } next) return;
        foreach (var one in All)
            if (one != next && one.Object.IsShown) next.ContinueFrom(one);
        foreach (var one in All) one.Object.IsActive = one == next;
    }

    public void SetActiveSkeletons(bool enabled)
    {
        foreach (var one in All) one.Object.IsActive = enabled;
    }

    /// <summary>Turns the animation on or off. While it is off, the figure holds its pose.</summary>
    public void EnableSkeletonAnimation(bool enabled)
    {
        foreach (var one in All) one.Enabled = enabled;
    }

    public void DestroySkeleton()
    {
        foreach (var one in All) one.OrNone()?.Object.Destroy();
    }

    public void SetAnimation(int trackIndex, string animName, bool isLoop)
    {
        foreach (var one in All) one.SetAnimation(trackIndex, animName, isLoop);
    }

    public void ClearTracks()
    {
        foreach (var one in All) one.ClearTracks();
    }

    public void SetAnimationName(string animName)
    {
        foreach (var one in All) one.AnimationName = animName;
    }

    public void SetLoop(bool isLoop)
    {
        foreach (var one in All) one.Loops = isLoop;
    }

    public void SetTimeScale(float scale)
    {
        foreach (var one in All) one.TimeScale = scale;
    }

    public void SetBonesToSetupPose()
    {
        foreach (var one in All) one.SetBonesToSetupPose();
    }

    public void SetSlotsToSetupPose()
    {
        foreach (var one in All) one.SetSlotsToSetupPose();
    }

    /// <summary>Adds callbacks. Their argument is the name of the animation, or of the event for <paramref name="onEvent"/>.</summary>
    public void SetAnimationEvent(Action<string> onStart, Action<string> onComplete, Action<string> onEvent)
    {
        foreach (var one in All)
        {
            one.Completed += onComplete;
            one.Started += onStart;
            one.Occurred += onEvent;
        }
    }

    /// <summary>Sets the position of the figure's feet, relative to the unit.</summary>
    public void SetPosition(Vector3 position)
    {
        foreach (var one in All) one.Object.LocalPosition = position;
    }

    public void SetScale(Vector3 scale)
    {
        foreach (var one in All) one.Object.LocalScale = scale;
    }

    public void SetSortingLayer(SortingLayer layer)
    {
        foreach (var one in Renderers) one.SortingLayer = layer;
    }

    public void SetSortingOrder(int order)
    {
        foreach (var one in Renderers) one.SortingOrder = order;
    }

    /// <summary>Deforms the figure on the screen without moving it on the board, so other units still aim at the same point.</summary>
    public void Bend(in BodyBend bend)
    {
        foreach (var one in Renderers) (one.Bend, one.Height) = bend.For(one.Object.LocalScale.X);
    }

    /// <summary>Shows a base in the team's colour under the figure.</summary>
    public void ShowTeam(TeamType team)
    {
        foreach (var one in All) one.Skin = team == TeamType.Blue ? "blue" : "red";
    }

    /// <summary>Sets the colour but keeps the transparency.</summary>
    public void SetTint(Color color)
    {
        foreach (var one in All) one.Color = color.WithAlpha(one.Alpha);
    }

    public void ChangeAlpha(float alpha)
    {
        foreach (var one in All) one.Alpha = alpha;
    }

    public Vector3 GetBonePos(AnimDirection direction, string boneName) => SkeletonOf(direction)?.FindBone(boneName) ?? NoPoint;

    /// <summary>Returns the position of a slot's point attachment, which must have the same name as the slot.</summary>
    public Vector3 GetSlotPos(AnimDirection direction, string slotName) =>
        SkeletonOf(direction)?.FindPoint(slotName, slotName) ?? NoPoint;

    public SkeletonPlayer? SkeletonOf(AnimDirection direction) => direction switch
    {
        AnimDirection.FRONT => front,
        AnimDirection.BACK => back,
        AnimDirection.LEFT => left,
        AnimDirection.RIGHT => right,
        _ => null,
    };
}
