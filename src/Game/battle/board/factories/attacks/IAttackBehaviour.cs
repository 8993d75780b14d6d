namespace Karvex.Battle;

/// <summary>How a unit's normal attack hits.</summary>
public interface IAttackBehaviour
{
    void Damage(BattlePlayer attacker, BattlePlayer? target);
}
