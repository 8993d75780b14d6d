using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Collects the unit's stat changes from artifacts, synergies and the player's progress outside the battle.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The lowest battle grade at which a unit counts towards the artifact effect <c>BattleGradeDamageIncrease</c>.</summary>
    private const int StrongBattleGrade = 3;

    private readonly List<EnhanceSynergyStatusEffectInfo> enhanceSynergyStatusEffectInfos = [];
    private readonly List<EnhanceSynergySkillInfo> enhanceSynergySkillInfos = [];

    public Loadout Loadout => new(CreateInfo.battleSpawnType, TeamType);

    /// <summary>Returns how much the player's buffs from the alchemist's dungeon increase a status effect.</summary>
    public float GetEnhanceStatusEffectValue(int statusEffectId) =>
        enhanceSynergyStatusEffectInfos.Find(info => info.statusEffectId == statusEffectId)?.enhanceValue ?? 0;

    public float GetEnhanceSkillPower(int skillId) => enhanceSynergySkillInfos.Find(info => info.skillId == skillId)?.enhanceValue ?? 0;

    private List<ChangeStatusInfo> CollectLobbyChanges(ClientCharacterData row, int grade)
    {
        var loadout = Loadout;
        var changes = new List<ChangeStatusInfo>();
        changes.Merge(row.GetChangeStatusInfos());
        changes.Merge(artifactApplier.GetChangeStatusInfo(this, synergies));
        if (!IsWaitPlayer) AddGroundArtifacts(changes);
        AddRoundArtifact(changes);
        foreach (var synergy in CreateInfo.synergyData)
        {
            changes.Merge(synergyApplier.GetChangeStatusInfos(this, synergy));
            // Check the team, because the list also contains the enemies' synergies, which can affect this side.
            if (loadout.Scene == SceneType.AlchemistDungeon && TeamType == TeamType.Blue && synergy.teamType == TeamType.Blue)
                AddAlchemistBuffs(changes, synergy);
        }

        synergyApplier.Apply(this, CreateInfo.synergyData);
        changes.Merge(CodeHelper.GetPlayerLobbyStatusInfos(
            loadout.Side, row.Id, grade, loadout.PresetId, loadout.Scene, loadout.TotalWarMode));
        return changes;
    }

    /// <summary>Adds the stat changes of artifacts that depend on the other units on the board.</summary>
    private void AddGroundArtifacts(List<ChangeStatusInfo> changes)
    {
        if (Loadout.FindArtifact(ArtifactEffectType.ApplyEffectNoAroundAlly) is { } lonely)
        {
            RemoveVisualEffectName(lonely.VisualEffectName);
            if (Board.CheckApplyEffectNoAroundAlly(Id))
            {
                changes.Merge(lonely.GetChangeStatusInfos());
                PlayVisualEffectPointFollow(lonely.VisualEffectName);
            }
        }

        if (Loadout.FindArtifact(ArtifactEffectType.BattleGradeDamageIncrease) is { } strong
            && Board.GetHigherBattleGradePlayer(TeamType, StrongBattleGrade).Count is > 0 and var strongCount)
            changes.Merge(CharacterStatusType.DamageIncrease, ChangeStatusType.Value, strong.EffectValue * strongCount);
        if (Loadout.FindArtifact(ArtifactEffectType.SynergyCountPowerUp) is { } united
            && Board.GetBattleSynergies(TeamType).Count(synergy => synergy.ActivatedCount > 0) is > 0 and var activeCount)
        {
            changes.Merge(CharacterStatusType.PhysicalAttackPower, ChangeStatusType.Percent, united.EffectValue * activeCount);
            changes.Merge(CharacterStatusType.MagicalAttackPower, ChangeStatusType.Percent, united.EffectValue * activeCount);
        }
    }

    /// <summary>Adds the stat changes of the artifact that makes attacks faster with each round.</summary>
    private void AddRoundArtifact(List<ChangeStatusInfo> changes)
    {
        if (Board.GetCurrentBattleRound() is > 1 and var round && Loadout.FindArtifact(ArtifactEffectType.IncreaseAttackSpeedStage) is { } row)
            changes.Merge(CharacterStatusType.AttackSpeed, ChangeStatusType.Percent, row.EffectValue * (round - 1));
    }

    private void AddAlchemistBuffs(List<ChangeStatusInfo> changes, BattleSynergyInfo synergy)
    {
        foreach (var held in ServerDataStore.Instance.alchemistDungeonBuffs)
        {
            if (ClientDataStore.Instance.GetAlchemistDungeonBuffData(held.buffId) is not { } buff) continue;
            if (buff.ESynergyType != synergy.data?.GetSynergyType()) continue;
            if (buff.ETargetType != SynergyTargetType.AllAlly && !ContainSynergy(buff.ESynergyType)) continue;
            enhanceSynergyStatusEffectInfos.AddRange(buff.GetEnhanceSynergyStatusEffectInfos());
            enhanceSynergySkillInfos.AddRange(buff.GetEnhanceSynergySkillInfos());
            changes.Merge(buff.GetChangeStatusInfos());
        }
    }
}
