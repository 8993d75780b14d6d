using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>
/// Checks that the skills of pets have the effect that their descriptions state. The strength of a pet is a percentage of the highest strength in its
/// team.
/// </summary>
public class PetSkillTests
{
    private const int Attack = 10_000, Health = 1_000_000, HealBan = 110;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Each_pet_skill_has_the_effect_stated_in_its_description(int pet)
    {
        var battle = new Skirmish();
        var (hero, foe) = (battle.Add(3, TeamType.Blue, 2, 3), battle.Add(3, TeamType.Red, 11, 3));
        var bare = hero.Status.MaxHp;
        foreach (var unit in new[] { hero, foe })
        {
            unit.SetStatusValue(Stat.MaxHp, Health);
            unit.SetStatusValue(Stat.MagicalAttackPower, Attack);
            unit.SetStatusValue(Stat.MagicalDefencePower, 0);
            unit.Status.Hp = Health / 2;
        }

        battle.AddPet(TeamType.Blue, pet);
        Skirmish.Board.StartBattle();
        var (row, power) = (ClientDataStore.Instance.GetPetData(pet, 0)!, Attack * ClientDataStore.Instance.GetPetData(pet, 0)!.MaxPlayerStatusValueRate);
        var skill = ClientDataStore.Instance.GetSkillData(row.SkillId)!;
        var effect = skill.StatusEffectList.Select(static id => ClientDataStore.Instance.GetStatusEffectData(id)!.EffectValue).DefaultIfEmpty().Max();
        // A pet that removes debuffs must remove this heal ban before it heals.
        hero.ApplyStatusEffect([HealBan]);
        Assert.True(Skirmish.Board.TryCastPetSKill(pet));
        var (told, real) = pet switch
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

    /// <summary>An artifact and an item heal or shield a unit when its HP falls below a limit, but not before.</summary>
    [Fact]
    public void Emergency_heals_and_shields_trigger_only_below_their_HP_threshold()
    {
        _ = new Skirmish(); // Loads the tables.
        var helps = SkillTableTests.AllIds.ConvertAll(static id => ClientDataStore.Instance.GetSkillData(id)!)
            .FindAll(static row => row.ESkillCastCondition1 == SkillCastCondition.BelowHpPercent);
        Assert.NotEmpty(helps);
        Assert.All(helps, static row =>
        {
            var limit = float.Parse(row.SkillCastConditionValue1, System.Globalization.CultureInfo.InvariantCulture);
            var ring = new Sparring(health: Health);
            ring.Hero.SetOpenSkill([row.Id], 0);
            Assert.False(IsHelpedAt(limit + 0.01f));
            Assert.True(IsHelpedAt(limit - 0.01f));

            bool IsHelpedAt(float rate)
            {
                ring.Hero.DecreaseHp(ring.Foe, (int)(ring.Hero.Status.Hp - rate * Health));
                return ring.Hero.GetHpRate() > rate + 0.001f || ring.Hero.GetTotalNormalShieldHp() > 0;
            }
        });
    }
}
