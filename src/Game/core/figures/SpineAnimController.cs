using System.Numerics;

namespace Karvex.Misc;

/// <summary>Plays a unit's animations, and chooses the skeleton, the speed and the attack animation.</summary>
public sealed partial class SpineAnimController
{
    private static readonly AnimDirection[] Round = [AnimDirection.FRONT, AnimDirection.LEFT, AnimDirection.BACK, AnimDirection.RIGHT];

    private string lastAnimName = "";
    private Vector3 lastDir;

    /// <summary>Raised when the unit turns or starts another animation. Argument: the direction that the unit faces.</summary>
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

    /// <summary>Plays an animation and turns the figure to face a direction. Has no effect if both are unchanged.</summary>
    public void ChangeAnim(Vector3 direction, string animName)
    {
        if (direction == lastDir && animName == lastAnimName || IsInvalid) return;
        ChangeSkeletonAnimDirection(FacingOf(direction), animName);
        ChangeAnimName(animName);
        lastDir = direction;
    }

    /// <summary>Plays an animation in the figure's current direction. Has no effect if the animation is unchanged.</summary>
    public void ChangeAnimLastDirection(string animName)
    {
        if (animName == lastAnimName) return;
        ChangeSkeletonAnimDirection(LastAnimDirection, animName);
        ChangeAnimName(animName);
    }

    /// <summary>
    /// Plays an animation and shows a side of the figure, without raising <see cref="onChangeAnimDirection"/> or changing
    /// <see cref="LastAnimDirection"/>.
    /// </summary>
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

    /// <summary>Shows the figure's four sides in turn, clockwise as seen from above, without changing its actual direction.</summary>
    /// <param name="turns">The number of turns since the spin began. Below 0, the figure shows its real direction.</param>
    public void ShowSpin(double turns)
    {
        if (!IsInvalid) AnimationInfo!.SetActiveSkeletonDirection(turns < 0 ? LastAnimDirection : Round[(int)(turns * Round.Length) % Round.Length]);
    }

    /// <summary>Returns the side of the figure to show for a direction.</summary>
    /// <remarks>A figure that moves steeply up shows its back, unless it also moves to the left.</remarks>
    private AnimDirection FacingOf(Vector3 direction) => direction switch
    {
        { X: > 0 } when direction.X > direction.Y => AnimDirection.RIGHT,
        { X: < 0 } when direction.X < direction.Y => AnimDirection.LEFT,
        { Y: < 0 } => AnimDirection.FRONT,
        { Y: > 0 } => AnimDirection.BACK,
        _ => LastAnimDirection,
    };
}
