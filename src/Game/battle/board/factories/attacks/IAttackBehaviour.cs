namespace Karvex.Battle;

/// <summary>The way in which a unit's normal attack hits its target.</summary>
public interface IAttackBehaviour
{
    void Damage(BattlePlayer attacker, BattlePlayer? target);
}
