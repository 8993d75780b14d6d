/*
 * Sorts synergy effects by the power they concern and the units they target.
 */
namespace Karvex.Data.Client;

public enum SynergyEffectType
{
    AttackPower = 0,
    MagicPower = 1,
    DefencePower = 2,
    OrcPower = 3,
}

public enum SynergyTargetType
{
    SynergyType = 0,
    AllAlly = 1,
    AllEnemy = 2,
}
