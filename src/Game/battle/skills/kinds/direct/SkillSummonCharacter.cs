using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle.Skills;

/// <summary>Summons units on the free cells nearest to its target. The units of the previous cast disappear.</summary>
public sealed class SkillSummonCharacter(ClientSkillData row) : Skill(row)
{
    /// <summary>The range around the target that is searched for free cells. See <see cref="GridRange"/>.</summary>
    private const int SearchRange = 5;

    public override void Cast()
    {
        base.Cast();
        if (GetSingleTarget() is not { } target || !Owner.IsValid()) return;
        Owner.RemoveSummonedPlayers();
        foreach (var cell in FindCells(target).Take(SkillData.SummonCount)) Summon(cell.Position);
    }

    private IEnumerable<GridNode> FindCells(BattlePlayer target) => Board
        .GetSummonNodes(target.GetLastSegmentNode(), Owner.GetAttackRangeType(), SearchRange)
        .OrderBy(cell => Vector3.Distance(cell.Position, target.GetPosition()))
        .ThenByDescending(cell => cell.X * Owner.TeamType.Forwards());

    private void Summon(Vector3 position)
    {
        var strongestAlly = Board.GetHighestGrowthPlayer(TargetTeamType.Ally, Owner.TeamType);
        if (CharacterFactory.Instance.CreateCharacter(CreateInfo(position, strongestAlly)) is not { } unit) return;
        if (Owner.IsPetCharacter && strongestAlly != null) unit.CopyMainStatusValues(strongestAlly);
        unit.ChangeMainStatusRate(SkillData.Power);
        LaunchFrom(unit);
        Board.AddSummonPlayer(unit);
        unit.PlayVisualEffectPointFollow(SkillData.EffectName);
        Owner.AddSummonedCharacter(unit);
    }

    private CharacterCreateInfo CreateInfo(Vector3 position, BattlePlayer? strongestAlly)
    {
        var info = Owner.PetCreateInfo is { } pet ? CreatePetInfo(pet, strongestAlly) : Owner.CreateInfo.Clone();
        info.uid = BattleIdIssuer.Instance.IssueId(BattleIDCategory.Character);
        info.characterId = SkillData.SummonCharacterId;
        info.spawnPosition = position;
        info.state = FindAttackTargetState.Instance;
        info.isSummonedCharacter = true;
        return info;
    }

    /// <summary>Returns the values for a unit that a pet summons. Level and grades come from the team's strongest hero.</summary>
    private CharacterCreateInfo CreatePetInfo(PetCreateInfo pet, BattlePlayer? strongestAlly) => new()
    {
        parent = pet.characterParent,
        scale = pet.scale,
        uiCamera = pet.uiCamera,
        characterCamera = pet.characterCamera,
        uiParent = pet.uiParent,
        teamType = Owner.TeamType,
        level = strongestAlly?.GetServerCharacter()?.level ?? 1,
        grade = strongestAlly?.GetServerCharacter()?.grade ?? 1,
        battleGrade = strongestAlly?.BattleGrade ?? 1,
    };

    private void LaunchFrom(BattlePlayer unit)
    {
        if (SkillData.ProjectileName.Length == 0) return;
        var property = CreateProjectileProperty();
        property.firePos = unit.GetPosition();
        property.power = SkillData.ProjectilePower;
        Launch(property);
    }
}
