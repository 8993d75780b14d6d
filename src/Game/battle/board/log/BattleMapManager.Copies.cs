using Karvex.Battle;
using Karvex.Battle.AI;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Creates a duplicate of the unit, without its skills, on the nearest free cell.</summary>
    /// <param name="statusValueRate">The factor by which the main stats of the duplicate are multiplied.</param>
    public BattlePlayer? DuplicateCharacter(BattlePlayer target, float statusValueRate)
    {
        if (target.GetLastSegmentNode() is not { } node || GetClosestTargetNode(node, target.TeamType) is not { } cell) return null;
        var info = target.CreateInfo.Clone();
        info.uid = 0;
        info.spawnPosition = cell.pos;
        info.state = FindAttackTargetState.Instance;
        info.battleGrade = target.BattleGrade;
        if (CharacterFactory.Instance.CreateCharacter(info) is not { } copy) return null;
        copy.ChangeMainStatusRate(statusValueRate);
        copy.IsDuplicatedCharacter = true;
        copy.ClearSkill();
        AddSummonPlayer(copy);
        target.SetDuplicateCharacter(copy);
        return copy;
    }
}
