using System.Numerics;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Places on the unit.</summary>
public sealed partial class BattlePlayer
{
    public Vector3 GetPosition() => throw new NotImplementedException();

    public Vector3 GetBonePos(string boneName) => throw new NotImplementedException();

    public Vector3 GetFirePos() => throw new NotImplementedException();

    public Vector3 GetSlotPos(string slotName) => throw new NotImplementedException();

    public Vector3 GetTargetPosition(PlayerTargetPositionType type) => throw new NotImplementedException();
}
