using Engine;
using Karvex.Battle.AI;

namespace Karvex.Battle;

/// <summary>Moves a unit along a path on the board and notifies it of every cell on the way.</summary>
public sealed class LerpPathFollower : PathFollower
{
    public void Init(BattlePlayer owner)
    {
        Moving = owner.OnChangeDir;
        SegmentBegan = owner.OnNextSegment;
        Reached = owner.OnTargetReachedPlayer;
        Failed = () =>
        {
            owner.OnPathFailed();
            owner.Send(BattleMessageType.FAIL_PATH_COMPLETED);
        };
    }
}
