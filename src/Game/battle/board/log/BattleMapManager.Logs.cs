using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Counts the kill and tells the killer's side.</summary>
    public void OnKillEnemy(BattlePlayer killer, int skillId) => throw new NotImplementedException();

    public int GetKillCount(int unitId) => throw new NotImplementedException();

    public void LogAttackDamage(BattlePlayer attacker, int damage) => throw new NotImplementedException();

    public void LogDamageTaken(BattlePlayer unit, int damage) => throw new NotImplementedException();

    public void LogHeal(BattlePlayer? healer, int amount) => throw new NotImplementedException();

    /// <summary>By unit id, like those below.</summary>
    public Dictionary<int, int> GetDamageInfo() => throw new NotImplementedException();

    public Dictionary<int, int> GetTakenDamageInfo() => throw new NotImplementedException();

    public Dictionary<int, int> GetHealInfo() => throw new NotImplementedException();

    /// <summary>Heals are counted over the whole battle.</summary>
    public void ClearDamageInfo() => throw new NotImplementedException();
}
