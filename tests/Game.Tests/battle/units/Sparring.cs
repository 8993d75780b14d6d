using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>
/// A hero and an enemy on a board on which the fight has started. They have only basic stats and those that a test sets, and don't act by themselves.
/// <see cref="Begin"/> makes the hero fight.
/// </summary>
internal sealed class Sparring
{
    private readonly BattleArena arena = new();

    public Sparring(float attack = 100, float health = 1000, int apart = 1, int foe = 1)
    {
        BattleArena.Board.StartBattle();
        (Hero, Foe) = (arena.AddDummy(TeamType.Blue, 3, 3), arena.AddDummy(TeamType.Red, 3 + apart, 3, foe));
        foreach (var unit in new[] { Hero, Foe })
        {
            unit.ClearSkill();
            unit.RemoveAllStatusEffect();
            unit.Status.SetData(new CharacterStatusData());
            unit.Status.IsUseMana = true;
            foreach (var (stat, value) in new[] { (Stat.MaxHp, health), (Stat.MaxMp, 100), (Stat.CriticalDamageRate, 1), (Stat.AttackDistance, 1) })
                unit.SetStatusValue(stat, value);
            unit.Status.InitStatusValues();
            unit.TakeFreeCell();
        }

        Hero.SetStatusValue(Stat.PhysicalAttackPower, attack);
        Hero.SetStatusValue(Stat.MagicalAttackPower, 2 * attack);
        Hero.attackTarget = Foe;
    }

    public BattlePlayer Hero { get; }

    public BattlePlayer Foe { get; }

    public void Run(float seconds) => arena.Run(seconds);

    /// <summary>Hits the enemy and returns the HP that it has lost.</summary>
    public int Hit(DamageProperty hit) => Hit(Hero, Foe, hit);

    public static int Hit(BattlePlayer attacker, BattlePlayer target, DamageProperty hit)
    {
        var before = target.Status.Hp;
        hit.attacker = attacker;
        target.Damage(hit);
        return (int)(before - target.Status.Hp);
    }

    /// <summary>Makes the hero fight by himself, at a normal speed.</summary>
    public void Begin()
    {
        Hero.ChangeStatusValue(Stat.AttackSpeed, 1);
        Hero.ChangeStatusValue(Stat.MoveSpeed, 1);
        Hero.OnChangedAttackSpeed();
        Hero.OnChangedMoveSpeed();
        BattleMapManager.Instance.StartBattlePlayer(Hero);
    }
}
