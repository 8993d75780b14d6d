/*
 * Casts the skill of each guardian in a small battle and compares the measured effect with the
 * value calculated from the data tables. A second test finds all skills that trigger below a
 * health limit and tries each one just above and just below it. Both set large round values for
 * health, so that rounding hardly matters.
 */
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>What guardians do when they are called is as much as their texts say: of their own strength, which is a share of their team's best.</summary>
public class GuardianTests
{
    private const int Attack = 10_000, Health = 1_000_000, HealBan = 110;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void A_guardian_gives_what_is_told(int guardian)
    {
        var battle = new Skirmish();
        var (hero, foe) = (battle.Add(3, TeamType.Blue, 2, 3), battle.Add(3, TeamType.Red, 11, 3));
        // Read before the values below replace it, because the copy made by the last guardian is
        // measured against the original maximum health.
        var bare = hero.Status.MaxHp;
        foreach (var unit in new[] { hero, foe })
        {
            unit.SetStatusValue(Stat.MaxHp, Health);
            unit.SetStatusValue(Stat.MagicalAttackPower, Attack);
            unit.SetStatusValue(Stat.MagicalDefencePower, 0);
            // Half health leaves room both for healing and for damage, and is the starting point
            // of the differences below.
            unit.Status.Hp = Health / 2;
        }

        battle.AddPet(TeamType.Blue, guardian);
        Skirmish.Board.StartBattle();
        var (row, power) = (ClientDataStore.Instance.GetPetData(guardian, 0)!, Attack * ClientDataStore.Instance.GetPetData(guardian, 0)!.MaxPlayerStatusValueRate);
        var skill = ClientDataStore.Instance.GetSkillData(row.SkillId)!;
        // A skill without status effects gives 0 here instead of an exception from Max.
        var effect = skill.StatusEffectList.Select(static id => ClientDataStore.Instance.GetStatusEffectData(id)!.EffectValue).DefaultIfEmpty().Max();
        // Who ends what ails somebody ends this before it heals.
        hero.ApplyStatusEffect([HealBan]);
        Assert.True(Skirmish.Board.TryCastPetSKill(guardian));
        // Each case pairs the expected value with the measured change: mana, damage to the foe,
        // healing, shield, or the maximum health of the copy. The tolerance of 2 below absorbs
        // rounding.
        var (told, real) = guardian switch
        {
            1 => (skill.Power, hero.Status.Mp),
            2 => (skill.Power * power, Health / 2 - foe.Status.Hp),
            4 => (effect * power, hero.Status.Hp - Health / 2),
            5 => (effect * Health, hero.GetTotalNormalShieldHp()),
            _ => (skill.Power * bare, Copy().Status.MaxHp),
        };
        Assert.Equal(told, real, 2f);

        BattlePlayer Copy() => Skirmish.Board.GetAlivePlayers().Find(static unit => unit.IsDuplicatedCharacter)!;
    }

    /// <summary>A jewel, an artifact and a piece of armour heal or shield whoever is badly hurt, not before.</summary>
    [Fact]
    public void Help_comes_at_the_health_that_is_told()
    {
        _ = new Skirmish(); // reads the tables
        var helps = SkillTableTests.AllIds.ConvertAll(static id => ClientDataStore.Instance.GetSkillData(id)!)
            .FindAll(static row => row.ESkillCastCondition1 == SkillCastCondition.BelowHpPercent);
        // Assert.All passes on an empty list, so without this line a filter that finds nothing
        // would go unnoticed.
        Assert.NotEmpty(helps);
        Assert.All(helps, static row =>
        {
            var limit = float.Parse(row.SkillCastConditionValue1, System.Globalization.CultureInfo.InvariantCulture);
            var ring = new Sparring(health: Health);
            ring.Hero.SetOpenSkill([row.Id], 0);
            // The higher rate has to come first, because health is only lowered from one call to
            // the next. With a limit of 0.3, health drops to 310,000 without help and then to
            // 290,000, where help must come.
            Assert.False(IsHelpedAt(limit + 0.01f));
            Assert.True(IsHelpedAt(limit - 0.01f));

            bool IsHelpedAt(float rate)
            {
                ring.Hero.DecreaseHp(ring.Foe, (int)(ring.Hero.Status.Hp - rate * Health));
                // Help shows either as health clearly above the rate just set or as a shield; the
                // margin of 0.001 covers rounding.
                return ring.Hero.GetHpRate() > rate + 0.001f || ring.Hero.GetTotalNormalShieldHp() > 0;
            }
        });
    }
}
