using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Selects the units that the skill affects, according to the target types in its table row.</summary>
public partial class Skill
{
    /// <summary>The units that matched the cast conditions at the last check, or the attacked unit if an attack triggers the skill.</summary>
    /// <remarks>A second skill takes over the targets of the skill that it follows.</remarks>
    public List<BattlePlayer> Targets { get; } = [];

    public void AddTarget(BattlePlayer unit) => Targets.Add(unit);

    public void AddTargets(List<BattlePlayer> units) => Targets.AddRange(units);

    /// <summary>
    /// Returns the units that match any target type in the skill's table row, in the order of these types and without duplicates.
    /// </summary>
    public List<BattlePlayer> GetSkillTargets()
    {
        var found = new List<BattlePlayer>();
        foreach (var type in SkillData.ESkillTargetTypes)
            foreach (var unit in GetSkillTargets(type))
                if (!found.Contains(unit)) found.Add(unit);
        return found;
    }

    public List<BattlePlayer> GetSkillTargets(SkillTargetType type) => type switch
    {
        SkillTargetType.None or SkillTargetType.Target => [.. Targets],
        SkillTargetType.SameSynergyExceptMe => Others(Board.GetPlayersSameTeamSynergy(Owner.TeamType, SkillData.ESkillTargetSynergy)),
        SkillTargetType.Owner => [Owner],
        SkillTargetType.HighHpPercentEnemy => One(Board.GetHighHpPercentEnemy(Owner.TeamType)),
        SkillTargetType.AttackTarget => One(Owner.GetAttackTarget()),
        SkillTargetType.LowestHpPercent => GetLowestHp(checkNoFullHp: false),
        SkillTargetType.LowestHpPercentNoFullHp => GetLowestHp(checkNoFullHp: true),
        SkillTargetType.FarthestPlayer => GetByDistance(BattleDistanceType.Farthest),
        SkillTargetType.ClosestMovableNodePlayer => GetReachable(),
        SkillTargetType.ClosestPlayer or SkillTargetType.NearestPlayer => GetByDistance(BattleDistanceType.Closest),
        SkillTargetType.ClosestPlayerExceptMe => Others(GetByDistance(BattleDistanceType.Closest)),
        SkillTargetType.HighestPhysicalAttackPowerPlayer => GetHighest(CharacterStatusType.PhysicalAttackPower),
        SkillTargetType.HighestPhysicalDefencePowerPlayer => GetHighest(CharacterStatusType.PhysicalDefencePower),
        SkillTargetType.HighestMagicalDefencePowerPlayer => GetHighest(CharacterStatusType.MagicalDefencePower),
        SkillTargetType.MyTeam => Board.GetAlivePlayersSameTeam(Owner.TeamType),
        SkillTargetType.OpponentTeam => Board.GetAlivePlayersOpponentTeam(Owner.TeamType),
        SkillTargetType.HighestGrowthPlayer => One(Board.GetHighestGrowthPlayer(SkillData.ETargetTeamType, Owner.TeamType)),
        SkillTargetType.RandomPlayer => GetShuffledOpponents(),
        SkillTargetType.LastDamagedPlayer => One(lastDamagedPlayer),
        SkillTargetType.InSkillRange =>
            Board.GetSkillRangeTargets(SkillData.ETargetTeamType, Owner, SkillData.EEffectRangeType, SkillData.TargetRange),
        _ => [],
    };

    /// <summary>Returns the targets, but no more than the target count in the table row. A count of 0 means no limit.</summary>
    public List<BattlePlayer> GetMultiTargets()
    {
        var found = GetSkillTargets();
        if (SkillData.TargetCount > 0 && found.Count > SkillData.TargetCount)
            found.RemoveRange(SkillData.TargetCount, found.Count - SkillData.TargetCount);
        return found;
    }

    public BattlePlayer? GetSingleTarget() => GetSkillTargets().FirstOrDefault();

    private static List<BattlePlayer> One(BattlePlayer? unit) => unit == null ? [] : [unit];

    private List<BattlePlayer> Others(List<BattlePlayer> units) => units.FindAll(unit => unit != Owner);

    private List<BattlePlayer> GetLowestHp(bool checkNoFullHp) => Board.GetLowestHpPercentPlayer(
        SkillData.ETargetTeamType, Owner, SkillData.EEffectRangeType, SkillData.TargetRange, checkNoFullHp);

    private List<BattlePlayer> GetByDistance(BattleDistanceType type) =>
        Board.GetTargetDistancePlayers(Owner, SkillData.ETargetTeamType, type);

    private List<BattlePlayer> GetReachable()
    {
        Board.GetDistanceAttackNode(Owner, out var target, BattleDistanceType.Closest);
        return One(target);
    }

    private List<BattlePlayer> GetHighest(CharacterStatusType stat) => One(Board.GetHighestCharacterStatusValuePlayer(
        Owner, Owner.GetAttackRangeType(), Owner.GetAttackRange(), TargetTeamType.Enemy, stat));

    private List<BattlePlayer> GetShuffledOpponents()
    {
        var units = Board.GetAlivePlayersOpponentTeam(Owner.TeamType).ToList();
        CodeHelper.ShuffleList(units);
        return units;
    }
}
