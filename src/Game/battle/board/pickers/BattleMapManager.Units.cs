using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Units whom skills pick.</summary>
public sealed partial class BattleMapManager
{
    public List<BattlePlayer> GetTargetDistancePlayers(BattlePlayer unit, TargetTeamType targetTeamType, BattleDistanceType distanceType) => throw new NotImplementedException();

    public BattlePlayer? GetTargetDistancePlayerOne(BattlePlayer unit, TargetTeamType targetTeamType, BattleDistanceType distanceType) => throw new NotImplementedException();

    public BattlePlayer? GetHighestGrowthPlayer(TargetTeamType targetTeamType, TeamType teamType) => throw new NotImplementedException();

    public BattlePlayer? GetHighHpPercentEnemy(TeamType teamType) => throw new NotImplementedException();

    /// <summary>Lowest first; a range of 0 means the whole board.</summary>
    public List<BattlePlayer> GetLowestHpPercentPlayer(
        TargetTeamType targetTeamType, BattlePlayer searcher, AttackRangeType rangeType, int range, bool checkNoFullHp) => throw new NotImplementedException();

    public BattlePlayer? GetHighestPhysicalAttackPowerPlayer(
        BattlePlayer owner, AttackRangeType rangeType, int range, TargetTeamType targetTeamType) => throw new NotImplementedException();

    public BattlePlayer? GetHighestCharacterStatusValuePlayer(
        BattlePlayer owner, AttackRangeType rangeType, int range, TargetTeamType targetTeamType, CharacterStatusType statusType) => throw new NotImplementedException();

    public List<BattlePlayer> GetSkillRangeTargets(
        TargetTeamType targetTeamType, BattlePlayer searcher, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public List<BattlePlayer> GetPlayersSameTeamSynergy(TeamType teamType, SynergyType synergyType) => throw new NotImplementedException();

    public List<BattlePlayer> GetAroundSameSynergyPlayers(BattlePlayer unit, SynergyType synergyType, float distance) => throw new NotImplementedException();

    /// <summary>Scarecrows left out.</summary>
    public float GetTeamHighestStatusValue(TeamType teamType, CharacterStatusType statusType) => throw new NotImplementedException();

    /// <summary>Scarecrows included.</summary>
    public float GetMaxCharacterStatusTypeValue(TeamType teamType, CharacterStatusType statusType) => throw new NotImplementedException();

    public List<BattlePlayer> GetHigherBattleGradePlayer(TeamType teamType, int grade) => throw new NotImplementedException();
}
