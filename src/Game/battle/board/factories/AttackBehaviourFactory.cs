/*
 * Exposes one creation method, which throws NotImplementedException for every attack type instead
 * of returning a value.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed class AttackBehaviourFactory : Singleton<AttackBehaviourFactory>
{
    private AttackBehaviourFactory() { }

    public IAttackBehaviour? Create(BattleAttackType attackType) => throw new NotImplementedException();
}
