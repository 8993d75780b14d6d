using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>How it looks and moves.</summary>
public sealed partial class BattlePlayer
{
    public void SetSkeletonAnimation(SkeletonAnimationInfo animationInfo) => throw new NotImplementedException();

    public void ChangeAnim(Vector3 direction, string name) => throw new NotImplementedException();

    public void ChangeAnim(string name) => throw new NotImplementedException();

    public void PlayAnim(string name) => throw new NotImplementedException();

    public void ChangeAnimLastDirection(string name) => throw new NotImplementedException();

    public void StopAnimation() => throw new NotImplementedException();

    public void SetAnimTimeScale(float scale) => throw new NotImplementedException();

    public void SetSpineSize(float size) => throw new NotImplementedException();

    public void SetSpineLayerName(SortingLayer layer) => throw new NotImplementedException();

    public void ChangeAlpha(float alpha) => throw new NotImplementedException();

    public void Freeze() => throw new NotImplementedException();

    public void UnFreeze() => throw new NotImplementedException();

    public SpineAnimController GetAnimController() => throw new NotImplementedException();

    public void OnChangedAttackSpeed() => throw new NotImplementedException();

    public void MakeCake(string spineName) => throw new NotImplementedException();

    public void ResetAnimationInfo() => throw new NotImplementedException();

    public void SetDamageEffector() => throw new NotImplementedException();

    public void ShowDamageEffect() => throw new NotImplementedException();

    public void EnableCollider(bool enabled) => throw new NotImplementedException();

    public AudioSource GetHitAudioSource() => throw new NotImplementedException();

    public AudioSource GetAttackAudioSource() => throw new NotImplementedException();
}
