using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>
/// Teleports the caster along its row to the free cell closest to the enemy's end of the board. Cast automatically when not cooling down.
/// </summary>
public sealed class SkillTeleportRear(ClientSkillData row) : SkillAutoTimer(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.IsValid()) return;
        if (Board.GetTeleportRearNode(Owner) is { } cell) Owner.Teleport(cell.pos);
        Owner.ChangeState(FindAttackTargetState.Instance);
        ApplyOwnStatusEffects();
        if (Owner.TeamType == TeamType.Blue) PlaySynergyEffects();
    }

    private void PlaySynergyEffects()
    {
        foreach (var synergy in ClientDataStore.Instance.GetBattleSynergyAll())
            if (synergy.SkillIdList.Contains(SkillData.Id)) Owner.PlayVisualEffectPointFollow(synergy.ActiveEffectName);
    }
}
