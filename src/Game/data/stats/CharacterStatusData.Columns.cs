namespace Karvex.Data.Client;

/// <summary>The stats that tables give as columns. All read the base value except the maximum HP.</summary>
public partial class CharacterStatusData
{
    public float Hp { get => this[CharacterStatusType.HP]; set => this[CharacterStatusType.HP] = value; }
    public float Mp { get => this[CharacterStatusType.MP]; set => this[CharacterStatusType.MP] = value; }
    public float MaxHp { get => GetActualStatusValue(CharacterStatusType.MaxHp); set => this[CharacterStatusType.MaxHp] = value; }
    public float MaxMp { get => this[CharacterStatusType.MaxMp]; set => this[CharacterStatusType.MaxMp] = value; }
    public float PhysicalAttackPower { get => this[CharacterStatusType.PhysicalAttackPower]; set => this[CharacterStatusType.PhysicalAttackPower] = value; }
    public float MagicalAttackPower { get => this[CharacterStatusType.MagicalAttackPower]; set => this[CharacterStatusType.MagicalAttackPower] = value; }
    public float PhysicalDefencePower { get => this[CharacterStatusType.PhysicalDefencePower]; set => this[CharacterStatusType.PhysicalDefencePower] = value; }
    public float MagicalDefencePower { get => this[CharacterStatusType.MagicalDefencePower]; set => this[CharacterStatusType.MagicalDefencePower] = value; }
    public float AttackDistance { get => this[CharacterStatusType.AttackDistance]; set => this[CharacterStatusType.AttackDistance] = value; }
    public float AttackSpeed { get => this[CharacterStatusType.AttackSpeed]; set => this[CharacterStatusType.AttackSpeed] = value; }
    public float MoveSpeed { get => this[CharacterStatusType.MoveSpeed]; set => this[CharacterStatusType.MoveSpeed] = value; }
    public float CriticalRate { get => this[CharacterStatusType.CriticalRate]; set => this[CharacterStatusType.CriticalRate] = value; }
    public float CriticalDamageRate { get => this[CharacterStatusType.CriticalDamageRate]; set => this[CharacterStatusType.CriticalDamageRate] = value; }

    // The two penetration columns feed the percent stats, not the flat stats of the same name.
    public float PhysicalArmorPenetration { get => this[CharacterStatusType.PhysicalArmorPenetrationPercent]; set => this[CharacterStatusType.PhysicalArmorPenetrationPercent] = value; }
    public float MagicalArmorPenetration { get => this[CharacterStatusType.MagicalArmorPenetrationPercent]; set => this[CharacterStatusType.MagicalArmorPenetrationPercent] = value; }

    public float MpIncrement { get => this[CharacterStatusType.MpIncrement]; set => this[CharacterStatusType.MpIncrement] = value; }
    public float CriticalRateReduce { get => this[CharacterStatusType.CriticalRateReduce]; set => this[CharacterStatusType.CriticalRateReduce] = value; }
    public float CriticalDamageReduce { get => this[CharacterStatusType.CriticalDamageReduce]; set => this[CharacterStatusType.CriticalDamageReduce] = value; }
    public float NormalDamageReduce { get => this[CharacterStatusType.NormalDamageReduce]; set => this[CharacterStatusType.NormalDamageReduce] = value; }
    public float DamageAbsorb { get => this[CharacterStatusType.DamageAbsorb]; set => this[CharacterStatusType.DamageAbsorb] = value; }
    public float PhysicalDamageIncrease { get => this[CharacterStatusType.PhysicalDamageIncrease]; set => this[CharacterStatusType.PhysicalDamageIncrease] = value; }
    public float MagicalDamageIncrease { get => this[CharacterStatusType.MagicalDamageIncrease]; set => this[CharacterStatusType.MagicalDamageIncrease] = value; }

    private float this[CharacterStatusType statusType]
    {
        get => baseValues[(int)statusType];
        set => baseValues[(int)statusType] = value;
    }
}
