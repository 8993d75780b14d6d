/*
 * Checks how status effects start, stack, replace each other and end on units in a battle arena.
 * One test sends each table row through Try, which applies the effect to a new unit, looks at it
 * shortly before and after its stated end, and compares the unit's stats with those from before.
 * The other tests apply chosen effects to two dummies through Apply and Row and check the rules
 * between effects. Rows reads the loaded tables, so the arena field has to exist first.
 */
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class StatusEffectTests
{
    /// <summary>
    /// States that a unit must have left once its effect is over. Try compares exact types, so a
    /// class derived from one of these would not match.
    /// </summary>
    private static readonly Type[] Held =
    [
        typeof(StunState), typeof(FreezingState), typeof(FearState), typeof(CakeState), typeof(KnockBackState), typeof(KnockbackJumpState),
        typeof(SkillStandingFireAttackState), typeof(SkillStandInPlaceDurationState),
    ];

    private readonly BattleArena arena = new();

    /// <summary>Checks that each effect plays its visual effect, lasts as long as its table row states, and leaves nothing behind.</summary>
    [Fact]
    public void Every_status_effect_lasts_as_long_as_stated_and_leaves_no_permanent_change()
    {
        // Faults are collected instead of asserted one by one, so a single run names all the rows
        // that fail.
        var faults = new List<string>();
        foreach (var row in Rows)
            if (Try(row) is { } fault) faults.Add($"{row.Id} {row.EffectType}: {fault}");
        faults.MustBeNone();
    }

    [Fact]
    public void A_stronger_crowd_control_effect_replaces_a_weaker_one()
    {
        var (unit, caster) = AddDummies();
        Apply(unit, caster, StatusEffectType.Stun);
        Assert.IsType<StunState>(unit.GetCurrentState());
        Apply(unit, caster, StatusEffectType.Freezing);
        Assert.IsType<FreezingState>(unit.GetCurrentState());
        Assert.False(unit.HasAliveStatusEffect(StatusEffectType.Stun));
        // The weaker stun must not take hold while the unit is frozen.
        Apply(unit, caster, StatusEffectType.Stun);
        Assert.False(unit.HasAliveStatusEffect(StatusEffectType.Stun));
        unit.RemoveAllStatusEffect();

        Apply(unit, caster, StatusEffectType.Confusion);
        // Immunity doesn't end a confusion that is already active. The stun that follows is
        // refused, yet it still ends the confusion, so neither remains.
        Apply(unit, caster, StatusEffectType.CCImmune);
        Assert.True(unit.HasAliveStatusEffect(StatusEffectType.Confusion));
        Apply(unit, caster, StatusEffectType.Stun);
        Assert.False(unit.HasAliveStatusEffect(StatusEffectType.Confusion) || unit.HasAliveStatusEffect(StatusEffectType.Stun));
    }

    /// <summary>
    /// A unit searches for a new target when a status effect that controlled the unit ends, unless another such effect or a skill is still active.
    /// </summary>
    [Fact]
    public void A_stunned_unit_stays_stunned_when_another_status_effect_ends()
    {
        var (unit, caster) = AddDummies();
        Apply(unit, caster, StatusEffectType.WheelWind);
        Apply(unit, caster, StatusEffectType.Stun);
        // The end of the whirlwind must not send the unit looking for a target, because the stun
        // still holds it. Only once the stun is gone too does the search start.
        unit.RemoveEffectType(StatusEffectType.WheelWind);
        Assert.IsType<StunState>(unit.GetCurrentState());
        unit.RemoveAllStatusEffect();
        Assert.IsType<FindAttackTargetState>(unit.GetCurrentState());

        Apply(unit, caster, StatusEffectType.Confusion);
        // Here a state other than the confusion's own is active when the confusion ends, and it
        // must be left alone.
        unit.ChangeState(PhantomReturnState.Instance);
        unit.RemoveEffectType(StatusEffectType.Confusion);
        Assert.IsType<PhantomReturnState>(unit.GetCurrentState());
    }

    [Fact]
    public void The_stack_limit_of_a_status_effect_applies_to_each_skill_separately()
    {
        var (unit, caster) = AddDummies();
        var poison = Row(StatusEffectType.Poison);
        // Applies the effect once more than the limit allows. With a limit of 3, four applications
        // from skill 7 count as three. One from skill 8 then raises the total to four, because it
        // has its own limit.
        for (var i = 0; i <= poison.OverlapCount; i++) unit.ApplyStatusEffect(caster, 7, poison.Id, 0);
        Assert.Equal(poison.OverlapCount * poison.EffectValue, unit.GetAliveEffectValue2TotalValue(poison.GetEffectType(), 0), 1e-5f);
        unit.ApplyStatusEffect(caster, 8, poison.Id, 0);
        Assert.Equal((poison.OverlapCount + 1) * poison.EffectValue, unit.GetAliveEffectValue2TotalValue(poison.GetEffectType(), 0), 1e-5f);
    }

    [Fact]
    public void Poison_deals_damage_every_second_and_cleansing_removes_debuffs_but_not_shields()
    {
        var (unit, caster) = AddDummies();
        var poison = Row(StatusEffectType.Poison);
        var bites = 0;
        // Counts each change of HP, whatever its size or sign, so a stray heal would also fail the
        // test.
        unit.onChangeHp += (_, _) => bites++;
        unit.ApplyStatusEffect(caster, 7, poison.Id, 0);
        // The two extra seconds would reveal damage after the end. A duration of 5 must give
        // exactly five bites, and at 0.02 each they leave an HP rate of 0.9.
        arena.Run(poison.Duration + 2);
        Assert.Equal((int)poison.Duration, bites);
        Assert.Equal(1 - bites * poison.EffectValue, unit.GetHpRate(), 0.01f);

        Apply(unit, caster, StatusEffectType.Silence);
        Apply(unit, caster, StatusEffectType.ShieldHPPercent);
        Apply(unit, caster, StatusEffectType.ReleaseDebuff);
        Assert.False(unit.HasAliveStatusEffect(StatusEffectType.Silence));
        Assert.True(unit.GetTotalNormalShieldHp() > 0);
    }

    /// <summary>
    /// An accessory can override the value of the effect that its skill applies. The table and other units must keep their own value.
    /// </summary>
    [Fact]
    public void Changing_the_strength_of_a_status_effect_for_one_unit_does_not_affect_other_units()
    {
        var (unit, other) = AddDummies();
        var option = ClientDataStore.Instance.GetSkillData(63001)!;
        var effect = Row(StatusEffectType.DamageReduce);
        unit.SetOpenSkill([option.Id], 0);
        // The override is stored on this unit's own copy of the skill, so the skill has to be
        // opened first. The other unit receives the same effect under the same skill id, but must
        // get the value from the table.
        unit.GetSkills().Find(skill => skill.GetSkillId() == option.Id)!.ChangeStatusEffectValue = 0.5f;
        foreach (var one in new[] { unit, other }) one.ApplyStatusEffect(one, option.Id, effect.Id, 0);
        Assert.Equal(0.5f, unit.GetAliveStatusEffect(StatusEffectType.DamageReduce)!.GetEffectValue());
        Assert.Equal(effect.EffectValue, other.GetAliveStatusEffect(StatusEffectType.DamageReduce)!.GetEffectValue());
    }

    private (BattlePlayer Unit, BattlePlayer Caster) AddDummies()
    {
        BattleArena.Board.StartBattle();
        return (arena.AddDummy(TeamType.Blue, 3, 3), arena.AddDummy(TeamType.Red, 9, 3, 2));
    }

    /// <summary>
    /// Passes 7 as the skill id each time, so tests about separate skills call ApplyStatusEffect
    /// themselves.
    /// </summary>
    private static void Apply(BattlePlayer unit, BattlePlayer caster, StatusEffectType type) => unit.ApplyStatusEffect(caster, 7, Row(type).Id, 0);

    /// <summary>
    /// Takes the row with the lowest id for the type and throws if there is none.
    /// </summary>
    private static ClientStatusEffectData Row(StatusEffectType type) => Rows.First(row => row.GetEffectType() == type);

    private static IEnumerable<ClientStatusEffectData> Rows =>
        Enumerable.Range(1, 9999).Select(ClientDataStore.Instance.GetStatusEffectData).OfType<ClientStatusEffectData>();

    /// <summary>
    /// Returns null if the effect behaves, or else the first fault found. The checks follow the
    /// effect's course, so their order matters.
    /// </summary>
    private string? Try(ClientStatusEffectData row)
    {
        var hero = arena.Add(TeamType.Blue, 1, 1);
        var foe = arena.Add(TeamType.Red, 12, 5, 2);
        BattleArena.Board.StartBattle();
        try
        {
            var before = Stats(hero);
            hero.ApplyStatusEffect(foe, 0, row.Id, 0);
            if (!hero.HasAliveStatusEffect(row.GetEffectType())) return "was refused";
            if (row.VisualEffect.Length > 0 && Marks(hero) == 0) return "does not show";
            // Stops 0.1 before the stated end, but runs for at least 0.05. A duration of 3 runs
            // for 2.9, and a duration of 0 for 0.05.
            arena.Run(Math.Max(row.Duration - 0.1f, 0.05f));
            if (!hero.HasAliveStatusEffect(row.GetEffectType()) && !IsUsedUp(row)) return "ended early";
            // Goes well past the end: for a duration of 3, the total is now 3.9.
            arena.Run(1);
            // A permanent effect must still be active now. It is then removed by hand, so that the
            // checks for leftovers below apply to it too.
            if (row.Eternally == 1)
            {
                if (!hero.HasAliveStatusEffect(row.GetEffectType())) return "does not last";
                hero.RemoveAllStatusEffect();
            }

            if (hero.HasAliveStatusEffect(row.GetEffectType())) return "does not end";
            if (Marks(hero) > 0) return "still shows";
            if (Held.Contains(hero.GetCurrentState()?.GetType())) return $"leaves the unit in {hero.GetCurrentState()}";
            // The values are compared exactly, so even a small rounding error left by adding and
            // removing a bonus counts as a fault.
            var after = Stats(hero);
            return before.SequenceEqual(after)
                ? null : "changes stats for good: " + string.Join(", ", before.Zip(after).Where(pair => pair.First != pair.Second));
        }
        finally
        {
            // Runs after the early returns as well, so that the next row doesn't meet units from
            // this one.
            BattleArena.Board.RemoveAllBattlePlayers();
            arena.Run(0.1f);
        }
    }

    /// <summary>Whether the effect may end early, because the unit's next hit uses it up.</summary>
    private static bool IsUsedUp(ClientStatusEffectData row) => row.GetEffectType() == StatusEffectType.ForceSkillCriticalOne;

    /// <summary>
    /// HP and MP are left out, because damage, healing and use change them without any fault in the
    /// effect.
    /// </summary>
    private static List<(CharacterStatusType, float)> Stats(BattlePlayer unit) =>
        [.. Enum.GetValues<CharacterStatusType>().Where(stat => stat is not (CharacterStatusType.HP or CharacterStatusType.MP))
            .Select(stat => (stat, unit.GetActualStatusValue(stat)))];

    /// <summary>
    /// Counts only the visual effects that are playing for a status effect, so others on the unit
    /// don't matter.
    /// </summary>
    private static int Marks(BattlePlayer unit) => unit.Object.GetComponentsInChildren<VisualEffect>().Count(effect => effect.IsPlayedStatusEffect);
}
