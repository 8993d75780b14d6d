using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Applies the artifacts of a formation to its units.</summary>
public sealed class ArtifactApplier
{
    /// <summary>The effects that a unit gets from an artifact: none, the normal effects, or the second set of effects.</summary>
    public enum EffectSet { None, Base, More }

    public List<ChangeStatusInfo> GetChangeStatusInfo(BattlePlayer unit, List<SynergyType> synergyTypes)
    {
        var changes = new List<ChangeStatusInfo>();
        foreach (var row in unit.Loadout.GetArtifacts())
        {
            // Skip this artifact, because it depends on the neighbouring units. BattlePlayer.AddGroundArtifacts handles it.
            if (row.EArtifactEffectType == ArtifactEffectType.ApplyEffectNoAroundAlly) continue;
            if (row.IsApplyEquipped == 1 && !unit.IsEquippedBattleItem()) continue;
            changes.AddRange(GetApplyType(row, synergyTypes) switch
            {
                EffectSet.Base => row.GetChangeStatusInfos(),
                EffectSet.More => row.GetMoreChangeStatusInfos(),
                _ => [],
            });
        }

        return changes;
    }

    /// <summary>Gives the unit status effects and skills from its side's artifacts. Called whenever the unit's stats are built.</summary>
    public void Apply(BattlePlayer unit)
    {
        foreach (var row in unit.Loadout.GetArtifacts())
        {
            if (row.ApplyBattleStart == 0) ApplyStatusEffects(unit, row);
            if (row.SkillIdList.Count == 0 || row.EArtifactEffectType != ArtifactEffectType.CharacterSkill) continue;
            if (row.ETargetSynergy == SynergyType.None) unit.SetOpenSkill(row.SkillIdList, row.SkillLevel);
            else if (unit.ContainSynergy(row.ETargetSynergy)) unit.SetOpenSkill(row.SkillIdList, 0);
        }
    }

    /// <summary>Gives the unit the artifacts' status effects that start at the beginning of a round.</summary>
    public void ApplyBattleStatusEffect(BattlePlayer unit)
    {
        foreach (var row in unit.Loadout.GetArtifacts())
            if (row.ApplyBattleStart == 1) ApplyStatusEffects(unit, row);
    }

    /// <summary>
    /// Returns which of the artifact's effects apply to a unit with these synergies. An artifact without a target synergy affects all units.
    /// </summary>
    public static EffectSet GetApplyType(ClientArtifactData row, List<SynergyType> synergyTypes)
    {
        if (row.ETargetSynergy != SynergyType.None && synergyTypes.Contains(row.ETargetSynergy)) return EffectSet.Base;
        if (row.EMoreSynergy != SynergyType.None && synergyTypes.Contains(row.EMoreSynergy)) return EffectSet.More;
        return row.ETargetSynergy == SynergyType.None ? EffectSet.Base : EffectSet.None;
    }

    private static void ApplyStatusEffects(BattlePlayer unit, ClientArtifactData row)
    {
        var effects = GetApplyType(row, unit.GetSynergies());
        if (effects != EffectSet.None) unit.ApplyStatusEffect(effects == EffectSet.More ? row.MoreStatusEffectIdList : row.StatusEffectIdList);
    }
}
