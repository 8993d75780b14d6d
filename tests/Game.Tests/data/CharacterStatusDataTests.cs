/*
 * Tests how bonuses, status effects, growth, damage, shields, healing and MP change the stats of a
 * battle unit, and which notifications this raises. Block builds the stat block under test and
 * connects its callbacks and both TestUnit objects to the one notices list. The order of entries
 * in that list is therefore the order of events across the block, its owner and the attacker.
 * Tests of events compare the whole list, so an additional or missing notification fails them too.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Kind = Karvex.Data.Client.ChangeStatusType;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Data;

public class CharacterStatusDataTests
{
    private readonly TestUnit attacker = new();
    private readonly TestUnit owner = new();
    private readonly List<string> notices = [];

    /// <summary>
    /// MaxAttackSpeed is the limit that turns 2.9 + 1 into 3 in the first test. xUnit runs this
    /// constructor again for each test case.
    /// </summary>
    public CharacterStatusDataTests() => TestTables.Load(("GameConfig.csv", "Key|Value\nMaxAttackSpeed|3"));

    /// <summary>
    /// For MaxHp, Value adds (1000 + 50) and Percent multiplies (1000 * 1.1). CriticalRate is
    /// itself a rate, so 0.1 is added to 0.2 with None and Percent alike. With None, MoveSpeed is
    /// multiplied (2 * 1.5 = 3), while PhysicalAttackPower and DamageReduce stay as they are.
    /// </summary>
    [Theory]
    [InlineData(Stat.MaxHp, 1000, Kind.Value, 50, 1050)]
    [InlineData(Stat.MaxHp, 1000, Kind.Percent, 0.1, 1100)]
    [InlineData(Stat.PhysicalAttackPower, 100, Kind.None, 10, 100)]
    [InlineData(Stat.CriticalRate, 0.2, Kind.None, 0.1, 0.3)]
    [InlineData(Stat.CriticalRate, 0.2, Kind.Percent, 0.1, 0.3)]
    [InlineData(Stat.AttackSpeed, 1, Kind.Value, 0.2, 1.2)]
    [InlineData(Stat.AttackSpeed, 2.9, Kind.Value, 1, 3)]
    [InlineData(Stat.MoveSpeed, 2, Kind.None, 0.5, 3)]
    [InlineData(Stat.DamageReduce, 0.1, Kind.None, 0.1, 0.1)]
    public void A_bonus_to_a_stat_is_added_or_multiplied_depending_on_its_type_and_the_stat(
        Stat stat, float start, Kind kind, float amount, float expected)
    {
        var block = Block((stat, start));
        block.ChangeStatus([new() { statType = stat, statValue = amount, changeStatusType = kind }]);
        Assert.Equal(expected, block.GetActualStatusValue(stat), 5);
    }

    [Fact]
    public void Percentage_bonuses_are_applied_before_fixed_ones_and_then_health_is_refilled()
    {
        var block = Block((Stat.MaxHp, 1000), (Stat.HP, 1));
        // The result is 1000 * 1.1 + 50 = 1150, although the fixed bonus is listed first; adding
        // it first would give 1155. Health then rises from 1 to the new maximum, and MP becomes
        // StartMp.
        block.ChangeStatus(
        [
            new() { statType = Stat.MaxHp, statValue = 50 },
            new() { statType = Stat.MaxHp, statValue = 0.1f, changeStatusType = Kind.Percent },
            new() { statType = Stat.StartMp, statValue = 20 },
        ]);
        Assert.Equal((1150f, 1150f, 20f), (block.MaxHp, block.Hp, block.Mp));
    }

    /// <summary>
    /// Two cases reach a limit: AttackSpeed 1 with -0.95 stops at 0.1, and PhysicalDefencePower 100
    /// with -30 falls only to 99.
    /// </summary>
    [Theory]
    [InlineData(StatusEffectType.PhysicalAttackPower, Stat.PhysicalAttackPower, 100, 30, 130)]
    [InlineData(StatusEffectType.PhysicalDefencePower, Stat.PhysicalDefencePower, 100, -30, 99)]
    [InlineData(StatusEffectType.AttackSpeed, Stat.AttackSpeed, 1, -0.95, 0.1)]
    [InlineData(StatusEffectType.AttackDistance, Stat.AttackDistance, 4, -2, 2)]
    [InlineData(StatusEffectType.MaxHpPercent, Stat.MaxHp, 1000, 0.5, 1500)]
    public void A_status_effect_changes_the_stat_of_the_same_name_until_it_expires(
        StatusEffectType effect, Stat stat, float start, float amount, float expected)
    {
        var block = Block((stat, start));
        // The expired effect must not count, or its 50 would raise the attack power to 180 instead
        // of 130.
        block.SetStatusEffectAddValue(
            effect, [new TestEffect(effect, amount), new TestEffect(effect, 50, IsExpired: true)]);
        // An empty list does not take the earlier change back: the assertion still expects the
        // changed stat.
        block.SetStatusEffectAddValue(effect, []);
        Assert.Equal(expected, block.GetActualStatusValue(stat), 4);
    }

    /// <summary>
    /// Three kills raise MaxHp to 1000 + 3 * 10. Attack power gains 0.1 of that raised maximum
    /// (103) and 3 * 5 for the kills. The critical rate uses the stat and the HpRate of the owner,
    /// not the health of the block: 1 - 0.375 = 0.625 is missing, which counts as 0.62.
    /// </summary>
    [Fact]
    public void Stats_can_depend_on_kills_and_on_maximum_or_missing_health()
    {
        owner.KillCount = 3;
        owner.HpRate = 0.375f;
        owner.Stats[Stat.IncreaseCriticalRateHpPercent] = 0.2f;
        var block = Block((Stat.MaxHp, 1000), (Stat.MaxHpKillCount, 10), (Stat.PhysicalAttackPower, 100),
            (Stat.PhysicalAttackPowerKillCount, 5), (Stat.StaminaPercentAttackPower, 0.1f));
        Assert.Equal(1030, block.MaxHp);
        Assert.Equal(100 + 103 + 15, block.GetActualStatusValue(Stat.PhysicalAttackPower));
        Assert.Equal(0.2f * 0.62f, block.GetActualStatusValue(Stat.CriticalRate), 6);
    }

    [Fact]
    public void The_newest_shield_absorbs_damage_first()
    {
        var block = Block((Stat.MaxHp, 1000), (Stat.HP, 1000));
        block.AddShield(1, 100);
        block.AddShield(2, 50);
        // AddShield raises shield notices of its own, which would otherwise precede those of the
        // hit.
        notices.Clear();
        Hit(block, 120);
        // The shields hold 150 together, so 120 damage leaves 30 and does not touch health. The hp
        // notice still reports -120, and the shield notice contains 1030 / 1000 and 30 / 1000.
        Assert.Equal(1000, block.Hp);
        Assert.Equal(30, block.GetTotalNormalShieldHp());
        Assert.Equal(["check 1", "hp -120 1", "target 1", "shield 1.03 0.03", "shield hit"], notices);
    }

    [Fact]
    public void A_fatal_hit_raises_its_events_in_a_fixed_order_and_only_once()
    {
        var block = Block((Stat.MaxHp, 100), (Stat.HP, 40));
        // This runs after the callback from Block has noted the death, and it makes the owner dead
        // for the second hit.
        block.onDead += () => owner.IsDead = true;
        Hit(block, 70);
        // The check uses the rate before the hit, 40 / 100. The hp notice follows the death events
        // and reports all 70 damage, not just the 40 that were left.
        Assert.Equal(["check 0.4", "below zero", "kill 7", "dead", "hp -70 0", "target 0"], notices);

        notices.Clear();
        Hit(block, 70);
        Assert.Empty(notices);
    }

    [Fact]
    public void Damage_from_a_dead_attacker_is_ignored()
    {
        var block = Block((Stat.MaxHp, 100), (Stat.HP, 40));
        // Only IsValid changes here; IsDead of the attacker stays false.
        attacker.IsValid = false;
        Hit(block, 70);
        Assert.Equal(40, block.Hp);
        Assert.Empty(notices);
    }

    /// <summary>
    /// The recovery bonus of 0.1 turns 500 into 550. Only 100 fit below the maximum, so 450 are
    /// returned and the notices report 100. With a heal ban the result is 0 and no notice is
    /// raised.
    /// </summary>
    [Theory]
    [InlineData(false, 450, 1000, "hp 100 1", "heal 100")]
    [InlineData(true, 0, 900)]
    public void Healing_beyond_the_maximum_returns_the_excess_amount(bool isBanned, float rest, float hp, params string[] told)
    {
        var block = Block((Stat.MaxHp, 1000), (Stat.HP, 900), (Stat.IncreaseHpRecovery, 0.1f));
        owner.HasHealBan = isBanned;
        Assert.Equal(rest, block.IncreaseHP(null, 500));
        Assert.Equal(hp, block.Hp);
        Assert.Equal(told, notices);
    }

    [Fact]
    public void MP_never_exceeds_its_base_maximum()
    {
        var block = Block((Stat.MaxMp, 100), (Stat.MP, 90), (Stat.MpIncrement, 20), (Stat.DecreaseMpIncrement, 0.5f));
        // The return value is the amount really added: 90 + 30 is cut to 100.
        Assert.Equal(10, block.ChangeMp(30));
        Assert.True(block.IsMpFull());
        block.ResetMp();
        // This adds 20 * (1 - 0.5) = 10 to the 0 that ResetMp leaves.
        block.IncreaseMpAuto();
        Assert.Equal(10, block.Mp);
        block.IsUseMana = false;
        Assert.Equal(0, block.ChangeMp(30));
    }

    [Fact]
    public void The_percentage_of_remaining_HP_or_MP_is_0_if_the_maximum_is_0()
    {
        // Without stats both maximums are 0, and dividing by them would give NaN or infinity
        // instead of a rate.
        var block = Block();
        block.ResetMp();
        block.AddShield(1, 10);
        Assert.Equal(0, block.GetRemainHpRate());
        Assert.Equal(["mp 0", "shield 0 0"], notices);
    }

    [Fact]
    public void The_main_stats_of_a_hero_grow_with_level_and_grade()
    {
        var row = new ClientCharacterBaseStatus { MaxHp = 1000, PhysicalAttackPower = 100, AttackSpeed = 1 };
        var growth = new ClientCharacterGrowthRate { MaxHp = 0.1f, PhysicalAttackPower = 0.1f };
        var hero = row.Copy();
        hero.MergeStatus(new ClientCharacterData { MaxHp = 200 });
        // Level 11 means ten steps of 0.1, and the promotion adds 0.5, so MaxHp is 1000 * 2.5 +
        // 200 = 2700: the merged 200 does not grow. AttackSpeed has no growth rate and is not
        // raised by the promotion either.
        hero.ChangeGrowthRate(11, growth, new ClientCharacterPromotion { StatusIncreaseRate = 0.5f });
        Assert.Equal((2700f, 250f, 1f), (hero.MaxHp, hero.PhysicalAttackPower, hero.AttackSpeed));
        Assert.Equal(1000, row.MaxHp);
    }

    private void Hit(CharacterStatusData block, float damage)
    {
        var result = new DamageResult { damage = damage };
        block.DecreaseHp(attacker, ref result, skillId: 7);
    }

    /// <summary>
    /// Setting stats raises no notices, so a test can compare the list right after this call.
    /// </summary>
    private CharacterStatusData Block(params (Stat Stat, float Value)[] stats)
    {
        attacker.Notices = owner.Notices = notices;
        var block = new CharacterStatusData
        {
            Owner = owner,
            onChangeHp = (amount, rate, _) => notices.Add($"hp {amount} {rate}"),
            onChangeMp = rate => notices.Add($"mp {rate}"),
            onHpBelowZero = () => notices.Add("below zero"),
            onDead = () => notices.Add("dead"),
            onChangedHpShield = (all, shields) => notices.Add($"shield {all} {shields}"),
        };
        foreach (var (stat, value) in stats) block.SetStatusDictValue(stat, value);
        return block;
    }

    private sealed record TestEffect(StatusEffectType EffectType, float Value, bool IsExpired = false) : IStatusEffect
    {
        public float GetEffectValue() => Value;
    }
}
