using System.Numerics;

namespace Karvex.Misc;

/// <summary>Turns "play this, looking there" into the right skeleton, loop and speed, and goes through the attack animations
/// of a hero in turn.</summary>
public sealed partial class SpineAnimController
{
    private static readonly AnimDirection[] Round = [AnimDirection.FRONT, AnimDirection.LEFT, AnimDirection.BACK, AnimDirection.RIGHT];

    private string lastAnimName = "";
    private Vector3 lastDir;

    /// <summary>Another side of the figure is shown.</summary>
    public Action<AnimDirection>? onChangeAnimDirection;

    public SkeletonAnimationInfo? AnimationInfo { get; private set; }

    public AnimDirection LastAnimDirection { get; private set; } = AnimDirection.RIGHT;

    private bool IsInvalid => AnimationInfo is not { IsInvalid: false };

    public void SetSkeletonAnimation(SkeletonAnimationInfo info)
    {
        AnimationInfo = info;
        info.SetActiveSkeletons(false);
    }

    public void DestroySkeletonAnimation() => AnimationInfo?.DestroySkeleton();

    /// <summary>Asking again for the same changes nothing.</summary>
    public void ChangeAnim(Vector3 direction, string animName)
    {
        if (direction == lastDir && animName == lastAnimName || IsInvalid) return;
        ChangeSkeletonAnimDirection(FacingOf(direction), animName);
        ChangeAnimName(animName);
        lastDir = direction;
    }

    /// <summary>The side stays, also one that no direction has chosen.</summary>
    public void ChangeAnimLastDirection(string animName)
    {
        if (animName == lastAnimName) return;
        ChangeSkeletonAnimDirection(LastAnimDirection, animName);
        ChangeAnimName(animName);
    }

    /// <summary>Shows a side without telling or remembering it.</summary>
    public void ForceChangeAnimName(AnimDirection direction, string animName)
    {
        if (IsInvalid) return;
        AnimationInfo!.SetActiveSkeletonDirection(direction);
        ChangeAnimName(animName);
    }

    public void ChangeSkeletonAnimDirection(AnimDirection facing, string animName)
    {
        if (IsInvalid || facing == LastAnimDirection && animName == lastAnimName) return;
        LastAnimDirection = facing;
        AnimationInfo!.SetActiveSkeletonDirection(facing);
        onChangeAnimDirection?.Invoke(facing);
    }

    /// <summary>Shows one side after the other, clockwise as seen from above, without turning the figure.</summary>
    /// <param name="turns">Since it began to spin; below 0 it looks where it is turned to again.</param>
    public void ShowSpin(double turns)
    {
        if (!IsInvalid) AnimationInfo!.SetActiveSkeletonDirection(turns < 0 ? LastAnimDirection : Round[(int)(turns * Round.Length) % Round.Length]);
    }

    /// <summary>The two sides are not treated alike: a figure that goes up to the right shows its back, up to the left its side.</summary>
    private AnimDirection FacingOf(Vector3 direction) => direction switch
    {
        { X: > 0 } when direction.X > direction.Y => AnimDirection.RIGHT,
        { X: < 0 } when direction.X < direction.Y => AnimDirection.LEFT,
        { Y: < 0 } => AnimDirection.FRONT,
        { Y: > 0 } => AnimDirection.BACK,
        _ => LastAnimDirection,
    };
}
