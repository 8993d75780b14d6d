/*
 * Gives each stat column a property that reads and writes one slot of baseValues through the
 * private indexer, so table rows and battle code share the same storage. The setters neither clamp
 * nor raise callbacks; methods such as DecreaseHp and ChangeMp do that around their own writes. To
 * read a stat with its buffs, callers use GetActualStatusValue instead.
 */
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>The current HP and MP, and the stats with their own table columns. Only the maximum HP includes buffs.</summary>
public partial class CharacterStatusData
{
    public float Hp { get => this[Stat.HP]; set => this[Stat.HP] = value; }
    public float Mp { get => this[Stat.MP]; set => this[Stat.MP] = value; }
    /// <summary>
    /// The getter and setter are not symmetric: reading includes buffs, writing replaces only the
    /// base value. A compound assignment such as MaxHp *= 2 would therefore make the current buffs
    /// a permanent part of the base.
    /// </summary>
    public float MaxHp { get => GetActualStatusValue(Stat.MaxHp); set => this[Stat.MaxHp] = value; }
    public float MaxMp { get => this[Stat.MaxMp]; set => this[Stat.MaxMp] = value; }
    public float PhysicalAttackPower { get => this[Stat.PhysicalAttackPower]; set => this[Stat.PhysicalAttackPower] = value; }
    public float MagicalAttackPower { get => this[Stat.MagicalAttackPower]; set => this[Stat.MagicalAttackPower] = value; }
    public float PhysicalDefencePower { get => this[Stat.PhysicalDefencePower]; set => this[Stat.PhysicalDefencePower] = value; }
    public float MagicalDefencePower { get => this[Stat.MagicalDefencePower]; set => this[Stat.MagicalDefencePower] = value; }
    public float AttackDistance { get => this[Stat.AttackDistance]; set => this[Stat.AttackDistance] = value; }
    /// <summary>
    /// ChangeStatus multiplies this stat and MoveSpeed for modifiers of either kind, so a modifier
    /// of 0.1 turns 2 into 2.2, not 2.1.
    /// </summary>
    public float AttackSpeed { get => this[Stat.AttackSpeed]; set => this[Stat.AttackSpeed] = value; }
    public float MoveSpeed { get => this[Stat.MoveSpeed]; set => this[Stat.MoveSpeed] = value; }
    public float CriticalRate { get => this[Stat.CriticalRate]; set => this[Stat.CriticalRate] = value; }
    public float CriticalDamageRate { get => this[Stat.CriticalDamageRate]; set => this[Stat.CriticalDamageRate] = value; }

    // The two penetration columns set the percentage stats, not the flat stats of the same name.
    public float PhysicalArmorPenetration { get => this[Stat.PhysicalArmorPenetrationPercent]; set => this[Stat.PhysicalArmorPenetrationPercent] = value; }
    public float MagicalArmorPenetration { get => this[Stat.MagicalArmorPenetrationPercent]; set => this[Stat.MagicalArmorPenetrationPercent] = value; }

    public float MpIncrement { get => this[Stat.MpIncrement]; set => this[Stat.MpIncrement] = value; }
    /// <summary>
    /// Like the reductions and increases below, this is a fraction: 0.15 is displayed as 15%. A
    /// percentage modifier of 0.05 is added and gives 0.2.
    /// </summary>
    public float CriticalRateReduce { get => this[Stat.CriticalRateReduce]; set => this[Stat.CriticalRateReduce] = value; }
    public float CriticalDamageReduce { get => this[Stat.CriticalDamageReduce]; set => this[Stat.CriticalDamageReduce] = value; }
    public float NormalDamageReduce { get => this[Stat.NormalDamageReduce]; set => this[Stat.NormalDamageReduce] = value; }
    public float DamageAbsorb { get => this[Stat.DamageAbsorb]; set => this[Stat.DamageAbsorb] = value; }
    public float PhysicalDamageIncrease { get => this[Stat.PhysicalDamageIncrease]; set => this[Stat.PhysicalDamageIncrease] = value; }
    public float MagicalDamageIncrease { get => this[Stat.MagicalDamageIncrease]; set => this[Stat.MagicalDamageIncrease] = value; }

    /// <summary>
    /// The stat's enum value is the index, and an index outside StatValues throws. Because
    /// StatValues is a struct, SetData and Clone copy all slots, and later writes here don't reach
    /// the other stat block.
    /// </summary>
    private float this[Stat statusType]
    {
        get => baseValues[(int)statusType];
        set => baseValues[(int)statusType] = value;
    }
}
