using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Recalculates the unit's stats step by step. The order of the steps matters.</summary>
public sealed partial class BattlePlayer
{
    private readonly ArtifactApplier artifactApplier = new();
    private readonly SynergyApplier synergyApplier = new();
    private List<ChangeStatusInfo> eternalChangeStatusInfos = [];

    /// <summary>Sets the stat changes that last for the whole run.</summary>
    public void SetEternalChangeStatusInfo(List<ChangeStatusInfo> statusInfos) => eternalChangeStatusInfos = statusInfos;

    public void ResetStatus(bool isResetSkill)
    {
        ChangeMpFullCount = 0;
        enhanceSynergyStatusEffectInfos.Clear();
        enhanceSynergySkillInfos.Clear();
        if (ClientDataStore.Instance.GetCharacterData(CreateInfo.characterId) is not { } row) return;
        var (level, grade) = CreateInfo.serverCharacterData is { } hero ? (hero.level, hero.grade) : (CreateInfo.level, CreateInfo.grade);
        status.SetData(CodeHelper.GetBaseCharacterStatus(row.Id, level, grade, CreateInfo.characterGrowthTargetType));
        TakeSpeeds();
        animController.SkillTimeScale = animController.AttackTimeScale;
        if (isResetSkill) ClearSkill();
        GainByGrade(row, grade);
        artifactApplier.Apply(this);
        ChangeStatus(CollectLobbyChanges(row, grade));
        GainAccessorySkills();
        GrowByBattleGrade();
        GainInBattle();
        status.InitStatusValues();
        TakeSpeeds();
        if (IsArtifactScarecrow) TakeBestStatsOfTeam();
        PlayMaxBattleGradeEffect();
        ResetSpineSize();
        ReapplyAreaEffects();
    }

    /// <summary>Rebuilds a pet's stats. Its attack power depends on the highest attack power in its team.</summary>
    public void ResetPetStatus()
    {
        if (PetCreateInfo is not { } pet || ClientDataStore.Instance.GetPetData(pet.did, pet.grade) is not { } row) return;
        if (ClientDataStore.Instance.GetPetBaseStatus(CharacterClassType.Knight) is { } start) status.SetData(start);
        Take(CharacterStatusType.PhysicalAttackPower);
        Take(CharacterStatusType.MagicalAttackPower);

        void Take(CharacterStatusType statusType) =>
            SetStatusValue(statusType, Board.GetMaxCharacterStatusTypeValue(TeamType, statusType) * row.MaxPlayerStatusValueRate);
    }

    private void TakeSpeeds()
    {
        animController.AttackTimeScale = GetActualStatusValue(CharacterStatusType.AttackSpeed);
        OnChangedMoveSpeed();
    }

    /// <summary>Replaces all status effects with those of the unit's grade, and adds the unit's skills at the level that the grade gives.</summary>
    private void GainByGrade(ClientCharacterData row, int grade)
    {
        var best = ClientDataStore.Instance.GetCharacterReachedGradeAbility(row.Id, grade);
        RemoveAllStatusEffect();
        ApplyStatusEffect(best?.StatusEffectIdList ?? []);
        SetOpenSkill(row.GetOpenSkillIds(), best?.SkillLevel ?? 0);
    }

    private void GainAccessorySkills()
    {
        foreach (var (skillId, value) in CodeHelper.GetAccessoryOptionSkillId(CreateInfo.battleSpawnType, CreateInfo.characterId))
        {
            SetOpenSkill([skillId], 0);
            if (skillController.GetSkill(skillId) is { } skill) skill.ChangeStatusEffectValue = value;
        }
    }

    private void GrowByBattleGrade()
    {
        status.ChangeMainStatusRate(GetBattleGradeStatusRate(BattleGrade));
        if (Board.SceneType == SceneType.Stage && TeamType == TeamType.Red
            && ClientLocalDataStore.Instance.StageBattleMode == StageBattleMode.TwoXMode) status.ChangeMainStatusRate(2.5f);
        LobbyBaseStatusData = status.Clone();
    }

    /// <summary>Applies the items and other bonuses that the unit has gained in this run.</summary>
    private void GainInBattle()
    {
        var changes = new List<ChangeStatusInfo>();
        changes.Merge(eternalChangeStatusInfos);
        foreach (var item in equipItems)
        {
            changes.Merge(item.GetStatusInfos());
            item.Apply(this);
        }

        // Enemies get the effects and skills of their items, but not the stat changes.
        if (TeamType != TeamType.Blue) return;
        changes.Merge(Board.RouletteStatusInfos);
        ChangeStatus(changes);
    }

    private void TakeBestStatsOfTeam()
    {
        Take(CharacterStatusType.MaxHp);
        Take(CharacterStatusType.PhysicalDefencePower);
        Take(CharacterStatusType.MagicalDefencePower);
        status.InitStatusValues();
        LobbyBaseStatusData = status.Clone();

        void Take(CharacterStatusType statusType) =>
            SetStatusValue(statusType, Board.GetTeamHighestStatusValue(TeamType, statusType) * ArtifactScarecrowHpRate);
    }
}
