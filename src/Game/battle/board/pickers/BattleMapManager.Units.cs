using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>Finds units by distance, HP, stats or synergies, mostly for skills. These methods don't change the order of the roster.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>Returns the units ordered by distance from <paramref name="unit"/>. If allies are wanted, the unit itself is included.</summary>
    public List<BattlePlayer> GetTargetDistancePlayers(BattlePlayer unit, TargetTeamType targetTeamType, BattleDistanceType distanceType) =>
        OrderByDistance(
            GetTargetTeamPlayers(battlePlayers, targetTeamType, unit.TeamType).Where(static other => other.Exists()),
            unit, static other => other.GetPosition(), distanceType);

    public BattlePlayer? GetTargetDistancePlayerOne(BattlePlayer unit, TargetTeamType targetTeamType, BattleDistanceType distanceType) =>
        GetTargetDistancePlayers(unit, targetTeamType, distanceType).FirstOrDefault();

    /// <summary>Returns the unit with the highest battle grade. Ties are decided by the hero's own grade, and then by its level.</summary>
    public BattlePlayer? GetHighestGrowthPlayer(TargetTeamType targetTeamType, TeamType teamType) =>
        GetTargetTeamPlayers(battlePlayers, targetTeamType, teamType)
            .Where(static unit => !unit.CreateInfo.isFixedType && !unit.IsPetCharacter)
            .OrderByDescending(static unit => unit.BattleGrade)
            .ThenByDescending(static unit => unit.GetServerCharacter()?.grade ?? 0)
            .ThenByDescending(static unit => unit.GetServerCharacter()?.level ?? 0)
            .ThenByDescending(static unit => unit.Id)
            .FirstOrDefault();

    public BattlePlayer? GetHighHpPercentEnemy(TeamType teamType) =>
        battlePlayers.Where(unit => unit.TeamType != teamType && unit.GetHpRate() > 0).MaxBy(static unit => unit.GetHpRate());

    /// <summary>Returns units ordered by HP percentage, lowest first. A range of 0 means the whole board.</summary>
    public List<BattlePlayer> GetLowestHpPercentPlayer(
        TargetTeamType targetTeamType, BattlePlayer searcher, AttackRangeType rangeType, int range, bool checkNoFullHp)
    {
        var near = range == 0 ? battlePlayers : GetNodePlayersInRange(searcher.GetLastSegmentNode(), rangeType, range);
        return
        [
            .. GetTargetTeamPlayers(near, targetTeamType, searcher.TeamType)
                .Where(unit => !checkNoFullHp || unit.GetHpRate() < 1)
                .OrderBy(static unit => unit.GetHpRate()),
        ];
    }

    public BattlePlayer? GetHighestPhysicalAttackPowerPlayer(
        BattlePlayer owner, AttackRangeType rangeType, int range, TargetTeamType targetTeamType) =>
        GetHighestCharacterStatusValuePlayer(owner, rangeType, range, targetTeamType, CharacterStatusType.PhysicalAttackPower);

    public BattlePlayer? GetHighestCharacterStatusValuePlayer(
        BattlePlayer owner, AttackRangeType rangeType, int range, TargetTeamType targetTeamType, CharacterStatusType statusType) =>
        GetSkillRangeTargets(targetTeamType, owner, rangeType, range).MaxBy(unit => unit.GetActualStatusValue(statusType));

    public List<BattlePlayer> GetSkillRangeTargets(
        TargetTeamType targetTeamType, BattlePlayer searcher, AttackRangeType rangeType, int range) =>
        GetNodeTeamPlayersInRange(searcher.GetLastSegmentNode(), rangeType, range, targetTeamType, searcher.TeamType);

    public List<BattlePlayer> GetPlayersSameTeamSynergy(TeamType teamType, SynergyType synergyType) =>
        GetAlivePlayersSameTeam(teamType).FindAll(unit => unit.ContainSynergy(synergyType));

    /// <summary>Returns all allies within the distance if the unit has the synergy. The allies themselves don't need to have it.</summary>
    public List<BattlePlayer> GetAroundSameSynergyPlayers(BattlePlayer unit, SynergyType synergyType, float distance) =>
        !unit.IsValid() || !unit.ContainSynergy(synergyType)
            ? []
            : battlePlayers.FindAll(other => other != unit && other.IsValid() && other.TeamType == unit.TeamType
                && Vector3.Distance(other.GetPosition(), unit.GetPosition()) <= distance);

    /// <summary>Returns the highest value of a stat in the team, ignoring scarecrows.</summary>
    public float GetTeamHighestStatusValue(TeamType teamType, CharacterStatusType statusType) =>
        Highest(GetAlivePlayersSameTeam(teamType).Where(static unit => !unit.IsArtifactScarecrow), statusType);

    /// <summary>Returns the highest value of a stat in the team, including scarecrows.</summary>
    public float GetMaxCharacterStatusTypeValue(TeamType teamType, CharacterStatusType statusType) =>
        Highest(GetAlivePlayersSameTeam(teamType), statusType);

    public List<BattlePlayer> GetHigherBattleGradePlayer(TeamType teamType, int grade) =>
        battlePlayers.FindAll(unit => unit.TeamType == teamType && unit.BattleGrade >= grade);

    private static float Highest(IEnumerable<BattlePlayer> units, CharacterStatusType statusType) =>
        units.Select(unit => unit.GetActualStatusValue(statusType)).DefaultIfEmpty().Max();
}
