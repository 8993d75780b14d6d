/*
 * Measures in a staged fight what a stat does to its outcome. Worths holds for a stat the amount
 * to give, the way to measure and the expected relation between the two results. Measure builds
 * one Sparring without the amount and one with it, runs the same measurement on both and returns
 * an error text if they don't fit. The helpers change the ring they get, its HP, MP, handlers and
 * clock, so a ring serves for one measurement.
 */
using System.Numerics;
using Karvex.Battle;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>The measurements that show how each stat affects a fight.</summary>
public sealed partial class BonusTests
{
    /// <summary>
    /// A critical rate of 0.4 should give 400 criticals here, and the tolerance in Measure accepts
    /// 376 to 424. Fewer throws would let chance push the share out of that range.
    /// </summary>
    private const int Throws = 1000;
    private const int Boss = 201;

    /// <param name="Told">Calculates the expected value from the value without the stat and from the amount.</param>
    /// <param name="Foe">The character id of the enemy.</param>
    internal sealed record Worth(float Amount, Func<float, float, float> Told, Func<Sparring, float> Measure, int Apart = 1, int Foe = 1);

    internal static readonly IReadOnlyDictionary<Stat, Worth> Worths = new Dictionary<Stat, Worth>
    {
        [Stat.MaxHp] = new(5000, Adds, static ring => ring.Hero.Status.MaxHp),
        [Stat.PhysicalAttackPower] = new(5000, Adds, static ring => Strike(ring)),
        [Stat.MagicalAttackPower] = new(5000, Adds, static ring => Strike(ring, DamageType.Magical)),
        [Stat.AttackSpeed] = new(0.5f, Raises, CountBlows),
        [Stat.AttackDistance] = new(2, Adds, Reach, Apart: 8),
        [Stat.MoveSpeed] = new(0.5f, Raises, Walk, Apart: 8),
        [Stat.PhysicalDefencePower] = new(300, Halves, static ring => Suffer(ring)),
        [Stat.MagicalDefencePower] = new(300, Halves, static ring => Suffer(ring, DamageType.Magical)),
        [Stat.PhysicalDefencePowerPercent] = new(-0.5f, Raises, static ring =>
        {
            // A percentage needs some defence to work on. From 300, the amount of -0.5 must leave
            // 150.
            ring.Hero.SetStatusValue(Stat.PhysicalDefencePower, 300);
            return ring.Hero.GetActualStatusValue(Stat.PhysicalDefencePower);
        }),
        [Stat.CriticalRate] = new(0.4f, Adds, static ring => CountCriticals(ring, DamageSource.Normal)),
        [Stat.SkillCritical] = new(1, Adds, static ring =>
        {
            ring.Hero.SetStatusValue(Stat.CriticalRate, 1);
            return CountCriticals(ring, DamageSource.Skill);
        }),
        [Stat.CriticalDamageRate] = new(0.5f, Raises, static ring =>
        {
            // Sparring sets CriticalDamageRate to 1, so a certain critical deals the plain 10,000
            // at first. Adding 0.5 makes it 15,000, which is why Raises fits.
            ring.Hero.SetStatusValue(Stat.CriticalRate, 1);
            return Strike(ring);
        }),
        [Stat.DamageIncrease] = new(0.3f, Raises, static ring => Strike(ring)),
        [Stat.IncreaseBossDamage] = new(0.3f, Raises, static ring => Strike(ring), Foe: Boss),
        [Stat.DamageReduce] = new(0.3f, Lowers, static ring => Suffer(ring)),
        [Stat.InvincibleShield] = new(4, Adds, static ring => Enumerable.Range(0, 9).Count(_ => Suffer(ring) == 0)),
        [Stat.IncreaseHpRecovery] = new(0.3f, Raises, static ring => Recover(ring, () => ring.Hero.IncreaseHPValue(ring.Hero, 1000))),
        [Stat.DamageAbsorb] = new(0.3f, Adds, static ring =>
        {
            // The left operand runs first, so Strike has filled this variable by the time the
            // division reads it. The result is the healed share of the damage.
            var dealt = 0f;
            return Recover(ring, () => dealt = Strike(ring)) / dealt;
        }),
        [Stat.StartMp] = new(20, Adds, static ring => Charge(ring, ring.Hero.ResetRoundProperties)),
        [Stat.AttackMp] = new(20, Adds, static ring => Charge(ring, ring.Hero.AttackAnimHitFreeze)),
        [Stat.IncreaseMpKillEnemy] = new(20, Adds, static ring => Charge(ring, () =>
        {
            // With 1 HP left the strike is fatal, which the bonus for a kill depends on.
            ring.Foe.Status.Hp = 1;
            Strike(ring);
        })),
    };

    private static float Adds(float bare, float amount) => bare + amount;

    private static float Raises(float bare, float amount) => bare * (1 + amount);

    private static float Lowers(float bare, float amount) => bare * (1 - amount);

    /// <summary>
    /// Ignores the amount, so it fits only the 300 defence that its entries use: such a defence
    /// lets half of the damage through.
    /// </summary>
    private static float Halves(float bare, float amount) => bare / 2;

    private static IEnumerable<string> Measure(Stat stat)
    {
        if (!Worths.TryGetValue(stat, out var worth)) return [$"Nobody has measured what {stat} does."];
        // Each look gets a new ring, so HP, MP and handlers of the first cannot distort the
        // second.
        var (told, real) = (worth.Told(Look(0), worth.Amount), Look(worth.Amount));
        // The tolerance is a share of the expected value: 15,000 may be off by 900, but an
        // expected 0 must be met exactly.
        return Math.Abs(real - told) <= 0.06f * Math.Abs(told) ? [] : [$"{stat} {worth.Amount} makes {real}, not {told}"];

        float Look(float amount)
        {
            var ring = new Sparring(10_000, 1_000_000, worth.Apart, worth.Foe);
            ring.Hero.ChangeAddStatusValue(stat, amount);
            return worth.Measure(ring);
        }
    }

    private static float Strike(Sparring ring, DamageType type = DamageType.Physical) => ring.Hit(Blow(type));

    private static float Suffer(Sparring ring, DamageType type = DamageType.Physical)
    {
        // Sparring gives attack power to the hero alone, so the foe needs some before it can hurt
        // him.
        ring.Foe.SetStatusValue(Stat.PhysicalAttackPower, 10_000);
        ring.Foe.SetStatusValue(Stat.MagicalAttackPower, 10_000);
        return Sparring.Hit(ring.Foe, ring.Hero, Blow(type));
    }

    private static DamageProperty Blow(DamageType type) => new() { damageAttackType = type, damageDefenceType = type };

    private static float CountCriticals(Sparring ring, DamageSource source)
    {
        var count = 0f;
        ring.Hero.onCritical += _ => count++;
        // Full hits of 10,000 would use up the foe's 1,000,000 HP after 100 throws. The low power
        // keeps it alive for all of them.
        for (var i = 0; i < Throws; i++) ring.Hit(new() { damageSource = source, power = 0.001f });
        return count / Throws;
    }

    private static float CountBlows(Sparring ring)
    {
        var count = 0;
        ring.Hero.onNormalAttack += _ => count++;
        ring.Begin();
        // Counts are whole, and one blow more or less fits the 6% tolerance only from 17 blows on,
        // hence the long run.
        ring.Run(30);
        return count;
    }

    /// <summary>Returns the distance at which the hero starts to attack, in cells.</summary>
    private static float Reach(Sparring ring)
    {
        var cells = 0f;
        // Keeps the distance of the first attack, as the hero may move on later. Without an attack
        // the result stays 0.
        ring.Hero.onNormalAttack += target => cells = cells > 0 ? cells : ring.Hero.GetCellsTo(target);
        ring.Begin();
        ring.Run(12);
        return cells;
    }

    private static float Walk(Sparring ring)
    {
        ring.Begin();
        // Leaves the start of the walk out of the measured two seconds.
        ring.Run(0.5f);
        var start = ring.Hero.GetPosition();
        ring.Run(2);
        return Vector3.Distance(start, ring.Hero.GetPosition());
    }

    private static float Recover(Sparring ring, Action act)
    {
        // Starts far below the maximum of 1,000,000, so that a heal isn't cut off.
        var before = ring.Hero.Status.Hp = 1000;
        act();
        return ring.Hero.Status.Hp - before;
    }

    private static float Charge(Sparring ring, Action act)
    {
        // The maximum is 100, so 10 leaves room for the 20 that the entries expect on top.
        var before = ring.Hero.Status.Mp = 10;
        act();
        return ring.Hero.Status.Mp - before;
    }
}
