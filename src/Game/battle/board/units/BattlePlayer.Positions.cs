using System.Numerics;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Positions on the unit's skeleton, for example where its projectiles start.</summary>
public sealed partial class BattlePlayer
{
    public Vector3 GetPosition() => Object.Position;

    public Vector3 GetEffectPos() => effectPointFollower.Object.Position;

    /// <summary>Returns the position of the unit's weapon, where most of its projectiles start.</summary>
    public Vector3 GetFirePos() => GetBonePos("projectile_point");

    public Vector3 GetBonePos(string boneName) => OrOwnPosition(animController.GetBonePosition(boneName));

    public Vector3 GetSlotPos(string slotName) => OrOwnPosition(animController.GetSlotPosition(slotName));

    public Vector3 GetTargetPosition(PlayerTargetPositionType type) =>
        type == PlayerTargetPositionType.EffectPoint ? GetEffectPos() : GetPosition();

    private Vector3 OrOwnPosition(Vector3 point) => point == SkeletonAnimationInfo.NoPoint ? GetPosition() : point;
}
