using Karvex.Battle;

namespace Karvex.Global;

/// <summary>Counts the kills, damage and healing of each unit. For enemies, only kills are counted.</summary>
public sealed partial class BattleMapManager
{
    public Action? onChangeAttackDamageLog;

    private readonly Dictionary<int, int> killCountInfos = [];
    private readonly Dictionary<int, int> attackDamageInfo = [];
    private readonly Dictionary<int, int> damageTakenInfo = [];
    private readonly Dictionary<int, int> healInfo = [];

    /// <summary>Counts the kill and notifies all living units of the killer's side, including the killer.</summary>
    public void OnKillEnemy(BattlePlayer killer, int skillId)
    {
        Count(killCountInfos, killer, 1);
        foreach (var unit in GetAlivePlayersSameTeam(killer.TeamType)) unit.onAllyKillEnemy?.Invoke();
    }

    public int GetKillCount(int unitId) => killCountInfos.GetValueOrDefault(unitId);

    public void LogAttackDamage(BattlePlayer attacker, int damage)
    {
        if (!IsLogged(attacker)) return;
        Count(attackDamageInfo, attacker, damage);
        onChangeAttackDamageLog?.Invoke();
    }

    public void LogDamageTaken(BattlePlayer unit, int damage)
    {
        if (IsLogged(unit)) Count(damageTakenInfo, unit, damage);
    }

    public void LogHeal(BattlePlayer? healer, int amount)
    {
        if (healer.IsValid() && IsLogged(healer)) Count(healInfo, healer, amount);
    }

    public Dictionary<int, int> GetDamageInfo() => attackDamageInfo;

    public Dictionary<int, int> GetTakenDamageInfo() => damageTakenInfo;

    public Dictionary<int, int> GetHealInfo() => healInfo;

    /// <summary>Clears the damage of the last round. Healing is kept, because it is counted over the whole battle.</summary>
    public void ClearDamageInfo()
    {
        attackDamageInfo.Clear();
        damageTakenInfo.Clear();
    }

    private static void Count(Dictionary<int, int> totals, BattlePlayer unit, int amount) =>
        totals[unit.Id] = totals.GetValueOrDefault(unit.Id) + amount;

    private bool IsLogged(BattlePlayer unit) => IsStartBattle() && unit.TeamType != TeamType.Red;
}
