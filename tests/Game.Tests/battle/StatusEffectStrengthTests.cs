/*
 * Applies each status effect that has a value to a fresh pair of opponents and compares the
 * measured strength with the one in its table row. Measure picks a function from the dictionary of
 * sizes or, for effects named like a stat, reads the stat's change through Feed. The functions
 * apply the effect with Give and return the stated and the actual number. An effect type that fits
 * neither way is reported as a fault, so a new type can't go unmeasured.
 */
using System.Numerics;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>Checks that each status effect has the strength stated in the game tables. Other tests check how long it lasts.</summary>
public class StatusEffectStrengthTests
{
    private const float Attack = 10_000, Health = 1_000_000;
    private const int Throws = 1000;

    /// <summary>
    /// Functions that apply a type of status effect to the enemy, and return its stated and its actual strength. Effects that only change a stat
    /// aren't listed, because their strength is the change of that stat.
    /// </summary>
    private static readonly Dictionary<StatusEffectType, Func<Sparring, ClientStatusEffectData, (float Told, float Real)>> sizes = new()
    {
        [StatusEffectType.Poison] = static (ring, row) => ((int)row.Duration * row.EffectValue * Health, Lose(ring, row)),
        [StatusEffectType.Bleeding] = static (ring, row) => ((int)row.Duration * row.EffectValue * 2 * Attack, Lose(ring, row)),
        [StatusEffectType.DotHeal] = static (ring, row) => ((int)row.Duration * row.EffectValue * 2 * Attack, -Lose(ring, row)),
        [StatusEffectType.IncreaseHpPercent] = static (ring, row) => (row.EffectValue * Health, -Lose(ring, row)),
        [StatusEffectType.IncreaseHpExceedShield] = static (ring, row) =>
        {
            // The gap of 1000 HP is filled first and the rest becomes a shield, so both parts are
            // added up. A value of 0.5 states 10,000: 1000 HP and 9000 shield.
            ring.Foe.Status.Hp = Health - 1000;
            Give(ring, row);
            return (row.EffectValue * 2 * Attack, ring.Foe.Status.Hp - (Health - 1000) + ring.Foe.GetTotalNormalShieldHp());
        },
        [StatusEffectType.ShieldHPPercent] = static (ring, row) =>
        {
            Give(ring, row);
            return (row.EffectValue * Health, ring.Foe.GetTotalNormalShieldHp());
        },
        [StatusEffectType.ForwardDamageReduce] = static (ring, row) =>
        {
            ring.Foe.attackTarget = ring.Hero;
            return (row.EffectValue, Weaken(ring, row));
        },
        [StatusEffectType.ForceSkillCriticalOne] = static (ring, row) =>
        {
            var criticals = 0;
            ring.Foe.onCritical += _ => criticals++;
            Give(ring, row);
            // The number of criticals must match the row's value. With a value of 1, only one of
            // the three skill hits may be critical.
            for (var i = 0; i < 3; i++) Sparring.Hit(ring.Foe, ring.Hero, new() { damageSource = DamageSource.Skill });
            return (row.EffectValue, criticals);
        },
        [StatusEffectType.StealMp] = static (ring, row) =>
        {
            (ring.Hero.Status.Mp, ring.Foe.Status.Mp) = (10, 90);
            Give(ring, row);
            // Nothing may be lost or created on the way: what the hero gains is what the foe
            // loses. A value of 20 moves them from 10 and 90 to 30 and 70.
            Assert.Equal(100, ring.Hero.Status.Mp + ring.Foe.Status.Mp);
            return (row.EffectValue, 90 - ring.Foe.Status.Mp);
        },
        [StatusEffectType.BattleGold] = static (ring, row) =>
        {
            var run = new BattleData();
            BattleArena.Board.SetBattleData(run);
            for (var i = 0; i < Throws; i++) Give(ring, row);
            // Rate is a percentage, so the expected gold is an average. A value of 10 at a rate of
            // 30 gives 3 per throw, which the 1000 throws should approach.
            return (row.EffectValue * row.Rate / 100, (float)run.BattleGold / Throws);
        },
        [StatusEffectType.Execution] = static (ring, row) =>
        {
            // Tests one percentage point on either side of the threshold. With a value of 0.1, the
            // foe must survive at 11% of its health and die at 9%.
            ring.Foe.Status.Hp = Health * (row.EffectValue + 0.01f);
            Give(ring, row);
            Assert.False(ring.Foe.IsDied());
            ring.Foe.Status.Hp = Health * (row.EffectValue - 0.01f);
            Give(ring, row);
            return (1, ring.Foe.IsDied() ? 1 : 0);
        },
        [StatusEffectType.ExtraNormalAttack] = static (ring, row) =>
        {
            ring.Foe.attackTarget = ring.Hero;
            ring.Foe.SetStatusValue(Stat.PhysicalAttackPower, 100);
            Give(ring, row);
            for (var i = 0; i < Throws; i++) ring.Foe.AttackAnimHitFreeze();
            // The ordinary damage of 1000 attacks at 100 each is subtracted, which leaves the
            // extra attacks. A value of 30 means 30%: 300 extra hits of 100 make 30,000, which
            // equals 1000 times 30.
            return (Throws * row.EffectValue, Health - ring.Hero.Status.Hp - Throws * 100);
        },
        [StatusEffectType.KnockBack] = Drive,
        [StatusEffectType.Fear] = Drive,
        [StatusEffectType.CCImmune] = static (ring, row) =>
        {
            Give(ring, row);
            // The stun must be refused while the immunity is active. The measured result is 1 or
            // 0, so the row's value has to be about 1.
            Give(ring, Rows.First(static other => other.GetEffectType() == StatusEffectType.Stun));
            return (row.EffectValue, ring.Foe.HasAliveStatusEffect(StatusEffectType.Stun) ? 0 : 1);
        },

        // This effect has no strength to measure, because the game only checks whether it is active.
        [StatusEffectType.StandingFireAttackSpeed] = static (ring, row) => (1, 1),
    };

    [Fact]
    public void Every_status_effect_has_the_strength_stated_in_the_game_tables()
    {
        _ = new Skirmish(); // Loads the tables.
        var faults = Rows.Where(static row => row.EffectValue != 0).Select(Measure).OfType<string>().ToList();
        faults.MustBeNone();
    }

    /// <summary>
    /// Evaluated anew on each use, so it must be read after the tables are loaded. Ids without a
    /// row yield null and are dropped.
    /// </summary>
    private static IEnumerable<ClientStatusEffectData> Rows =>
        Enumerable.Range(1, 9999).Select(ClientDataStore.Instance.GetStatusEffectData).OfType<ClientStatusEffectData>();

    /// <summary>
    /// Returns null if the strength is right, or else a description of the fault. The new opponents
    /// for each row keep one effect from distorting the next.
    /// </summary>
    private static string? Measure(ClientStatusEffectData row)
    {
        var type = row.GetEffectType();
        var ring = new Sparring(Attack, Health);
        float told, real;
        if (sizes.TryGetValue(type, out var size)) (told, real) = size(ring, row);
        else if (Enum.TryParse<Stat>($"{type}", out var stat) && BonusTests.Worths.ContainsKey(stat)) (told, real) = (row.EffectValue, Feed(ring, row, stat));
        else return $"{row.Id}: nobody has measured what {type} does";
        // The tolerance is 15% of the stated value, so 170 to 230 passes for 200. It absorbs the
        // scatter of the effects that depend on chance.
        return Math.Abs(real - told) <= 0.15f * Math.Abs(told) ? null : $"{row.Id} {type}: {real} in place of {told}";
    }

    /// <summary>
    /// The 7 is passed as the skill id, so repeated calls count as the same skill.
    /// </summary>
    private static void Give(Sparring ring, ClientStatusEffectData row) => ring.Foe.ApplyStatusEffect(ring.Hero, 7, row.Id, 0);

    private static float Feed(Sparring ring, ClientStatusEffectData row, Stat stat)
    {
        Give(ring, row);
        return ring.Foe.Status.GetActualStatusAddValue(stat);
    }

    /// <summary>Returns the HP that the enemy loses until the effect ends, or a negative number if the effect heals.</summary>
    private static float Lose(Sparring ring, ClientStatusEffectData row)
    {
        // Starting at a quarter of the health leaves room to measure both damage and healing.
        var before = ring.Foe.Status.Hp = Health / 4;
        Give(ring, row);
        ring.Run(row.Duration + 1);
        return before - ring.Foe.Status.Hp;
    }

    /// <summary>Returns the fraction by which the effect reduces the damage of a hit.</summary>
    private static float Weaken(Sparring ring, ClientStatusEffectData row)
    {
        // The plain hit must come before the effect is applied. If it deals 100 and the second hit
        // deals 70, the result is 0.3.
        var bare = ring.Hit(new());
        Give(ring, row);
        return 1 - (float)ring.Hit(new()) / bare;
    }

    /// <summary>Returns the stated and the actual distance by which the effect moves the enemy, in cells.</summary>
    private static (float Told, float Real) Drive(Sparring ring, ClientStatusEffectData row)
    {
        var start = ring.Foe.GetPosition();
        ring.Foe.SetStatusValue(Stat.MoveSpeed, 3);
        ring.Foe.OnChangedMoveSpeed();
        Give(ring, row);
        var farthest = 0f;
        for (var i = 0; i < 20; i++)
        {
            ring.Run(0.1f);
            // Keeps the farthest point instead of the last one, because the foe may walk back
            // before the 20 steps of 0.1 are over.
            farthest = Math.Max(farthest, Vector3.Distance(start, ring.Foe.GetPosition()));
        }

        return (row.EffectValue, farthest);
    }
}
