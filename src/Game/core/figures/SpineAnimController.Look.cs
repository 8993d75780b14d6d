/*
 * Passes look, speed and callbacks on to all four direction skeletons, so that they stay alike
 * when the figure turns, while ChangeAnimName overwrites a speed set here at the next animation
 * change.
 */
using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>Methods that forward their calls to the skeletons. Without skeletons, they have no effect.</summary>
public sealed partial class SpineAnimController
{
    public void SetAnimationEvent(Action<string> onStart, Action<string> onComplete, Action<string> onEvent) =>
        AnimationInfo?.SetAnimationEvent(onStart, onComplete, onEvent);

    public void SetSortOrder(int order) => AnimationInfo?.SetSortingOrder(order);

    public void SetSortLayerName(SortingLayer layer) => AnimationInfo?.SetSortingLayer(layer);

    public void ChangAlpha(float alpha) => AnimationInfo?.ChangeAlpha(alpha);

    public void EnableSkeletonAnimation(bool enabled) => AnimationInfo?.EnableSkeletonAnimation(enabled);

    /// <summary>Changes the animation speed if the current animation was started under this name, such as "attack".</summary>
    public void ChangeTimeScale(string animName, float scale)
    {
        // The stored name is the requested one: while "attack" plays an entry of attackNameList,
        // "attack" matches here, but a differing entry name doesn't.
        if (lastAnimName == animName) SetAnimTimeScale(scale);
    }

    public void SetScale(float scale) => AnimationInfo?.SetScale(new Vector3(scale));

    /// <summary>
    /// Holds the current pose. Repeating the same ChangeAnim call returns early, so it leaves the
    /// speed at 0.
    /// </summary>
    public void StopAnim() => SetAnimTimeScale(0);

    public void SetAnimTimeScale(float scale) => AnimationInfo?.SetTimeScale(scale);

    public void SetAttackAnimTimeScale() => SetAnimTimeScale(AttackTimeScale);

    public void SetRunAnimTimeScale() => SetAnimTimeScale(RunTimeScale);

    /// <summary>
    /// Reads the skeleton for LastAnimDirection, even while ShowSpin or ForceChangeAnimName shows
    /// another side.
    /// </summary>
    public Vector3 GetBonePosition(string boneName) =>
        AnimationInfo?.GetBonePos(LastAnimDirection, boneName) ?? SkeletonAnimationInfo.NoPoint;

    public Vector3 GetSlotPosition(string slotName) =>
        AnimationInfo?.GetSlotPos(LastAnimDirection, slotName) ?? SkeletonAnimationInfo.NoPoint;
}
