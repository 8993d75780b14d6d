/*
 * Creates a new behaviour object for melee and range attacks, and returns null for other attack
 * types, so callers must expect null.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Script.Karvex.Battle;

namespace Karvex.Global;

public sealed class AttackBehaviourFactory : Singleton<AttackBehaviourFactory>
{
    private AttackBehaviourFactory() { }

    public IAttackBehaviour? Create(BattleAttackType attackType) => attackType switch
    {
        BattleAttackType.Melee => new MeleeAttackBehaviour(),
        BattleAttackType.Range => new RangeAttackBehaviour(),
        _ => null,
    };
}
