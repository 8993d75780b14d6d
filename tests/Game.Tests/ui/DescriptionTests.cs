/*
 * Checks how UIHelper fills the placeholders in descriptions of skills, grade abilities, items,
 * artifacts and pet skills. The constructor loads a small set of tables, and the tests pass a text
 * and a table row to one of the AutoSetValues methods and compare the complete result. Rows refer
 * to each other by id, with "@" between the entries of a list, so an expected number often comes
 * from a chain such as pet, skill, skill level, status effect. xUnit creates the class anew for
 * every case, so the tables are loaded again each time.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tests.Data;
using Karvex.UI;

namespace Karvex.Tests.UI;

public class DescriptionTests
{
    /// <summary>
    /// The rows differ in sign, size and EffectType on purpose, because these decide how a number
    /// is shown: -150 becomes "150" and 0.25 becomes "25". Changing a value here changes the
    /// expected texts of several tests.
    /// </summary>
    private const string Effects = """
        Id|EffectType|EffectValue|EffectValue2|EffectValue3|EffectValue4|Duration|Rate
        1|MaxHp|-150|0|0|0|3|0
        2|Stun|0.25|0|0|0|1.5|40
        3|CrossbowSkillAttack|1.5|0.2|3|0.4|0|0
        4|AmazonBoomerangReflect|2|3|0.5|4|0|0
        """;

    private readonly UICommonDataStore dataStore;

    public DescriptionTests()
    {
        _ = new Engine.World();
        // Load returns a collection that must be empty here, so a table that does not load as
        // expected stops the tests before they compare texts.
        Assert.Empty(TestTables.Load(
            ("StatusEffect.csv", Effects),
            ("Character.csv", "Id|OpenSkillId\n1|7\n2|0"),
            ("CharacterGradeAbility.csv", "CharacterId|Grade|StatusEffectIds\n1|0|2\n1|5|3"),
            ("StatusEffectLevelData.csv", "Id|Level|EffectValue|Duration\n2|3|0|9"),
            ("SkillLevelData.csv", "Id|Level|Power|StatusEffectIds|StatusEffectLevels\n7|2|3.5|2@1|3"),
            ("Skill.csv", """
                Id|Power|SecondPower|TargetRange|SkillCastConditionValue1|StatusEffectIds|ProjectileStatusEffectIds|SecondProjectileStatusEffectIds
                7|0.35|1.2|5|0.3|1@2|2|1
                8|2|0|0|x|2@1||
                """)));
        dataStore = new();
    }

    /// <summary>
    /// Indexes count from 1. Skill 7 lists the effects 1@2, so value_1 is 150 from effect 1 and
    /// duration_2 is 1.5 from effect 2. A placeholder stays in the text unchanged if its name is
    /// unknown, its index is missing, 0 or past the end of the list, or its number is too large for
    /// an int.
    /// </summary>
    [Theory]
    [InlineData("no number", "no number")]
    [InlineData("<$> <$no_such_word_1>", "<$> <$no_such_word_1>")]
    [InlineData("<$skill_power>% and <$skill_power>%", "35% and 35%")]
    [InlineData("<$skill_second_power>", "120")]
    [InlineData("<$status_effect_value_1> for <$status_effect_duration_2> s", "150 for 1.5 s")]
    [InlineData("<$status_effect_value_0><$status_effect_value_3><$status_effect_value><$status_effect_value_99999999999>",
        "<$status_effect_value_0><$status_effect_value_3><$status_effect_value><$status_effect_value_99999999999>")]
    [InlineData("<$projectile_status_effect_value_1> <$second_projectile_status_effect_value_1>", "25 150")]
    [InlineData("<$grade_zero_ability_status_effect_1> <$grade_zero_ability_status_effect_2>", "25 <$grade_zero_ability_status_effect_2>")]
    public void Placeholders_in_a_skill_description_are_replaced_with_the_values_of_the_skill(string text, string expected) => Assert.Equal(expected,
        UIHelper.AutoSetValuesSkillDesc(dataStore.GetCharacterData(1), text, dataStore.GetSkillData(7)!, dataStore));

    /// <summary>
    /// The type of the effect decides which of the four values is multiplied by 100, not the size
    /// of the number. In row 3 these are the second and fourth (0.2 and 0.4), in row 4 the third
    /// (0.5).
    /// </summary>
    [Theory]
    [InlineData(3, "1.5 20 3 40")]
    [InlineData(4, "2 3 50 4")]
    public void Each_status_effect_defines_which_of_its_values_are_shown_as_percentages(int effect, string expected)
    {
        var row = new ClientCharacterGradeAbility { CharacterId = 2, StatusEffectIds = effect.ToString() };
        const string text = "<$ability_status_effect_value_1> <$ability_status_effect_value_two_1> "
            + "<$ability_status_effect_value_three_1> <$ability_status_effect_value_four_1>";
        // The skill level placeholder must survive, as character 2 has 0 as its OpenSkillId.
        Assert.Equal(expected + "<$skill_level_power>", UIHelper.AutoSetValuesGradeSkillDesc(text + "<$skill_level_power>", row, dataStore));
    }

    /// <summary>
    /// A bonus counts as a percentage if the change is "Percent" or if the stat itself is a rate:
    /// 0.05 for CriticalRate becomes 5 even with "Value". The sign is dropped, so -0.3 gives 30.
    /// </summary>
    [Theory]
    [InlineData("PhysicalAttackPower", "Value", "30", "30")]
    [InlineData("PhysicalAttackPower", "Percent", "-0.3", "30")]
    [InlineData("CriticalRate", "Value", "0.05", "5")]
    public void Stat_bonuses_of_items_are_shown_as_whole_numbers_or_percentages(string stat, string change, string value, string expected)
    {
        var item = new ClientBattleItem { StatusTypes = stat, ChangeStatusType = change, StatusValues = value, SkillIds = "7@8" };
        Assert.Equal($"{expected} 40 <$skill_status_effect_rate_1>", UIHelper.AutoSetValuesBattleItemDesc(
            "<$status_value_1> <$skill_status_effect_rate_2_1> <$skill_status_effect_rate_1>", item, dataStore));
    }

    /// <summary>
    /// Index 2 leads to skill 8, whose second effect is effect 1 with 150, while the second effect
    /// of skill 7 would give 25. The range is not shown as it stands in the table: 5 in skill 7
    /// appears as 2.
    /// </summary>
    [Fact]
    public void The_index_of_a_placeholder_determines_which_skill_of_an_artifact_provides_the_value()
    {
        var artifact = new ClientArtifactData { SkillIds = "7@8" };
        Assert.Equal("150 2 0 30", UIHelper.AutoSetValuesGradeArtifactDesc(
            "<$artifact_skill_status_effect_value_2> <$target_range_1> <$target_range_2> <$skill_cast_condition_1>", artifact, dataStore));
    }

    /// <summary>
    /// Level 2 has a row, so the power is 3.5 (350) and the first effect is effect 2 at level 3.
    /// That row has the duration 9 but the value 0, and so the value falls back to the base 0.25
    /// (25). Level 1 has no row and takes everything from skill 7 and effect 1.
    /// </summary>
    [Theory]
    [InlineData(2, "350 25 9")]
    [InlineData(1, "35 150 3")]
    public void The_description_of_a_pet_skill_shows_its_base_values_if_there_is_no_data_for_its_level(int level, string expected)
    {
        var pet = new ClientPetData { SkillId = 7, SkillLevel = level };
        Assert.Equal(expected, UIHelper.AutoSetValuesGradePetSkillDesc(
            "<$pet_skill_power> <$pet_skill_status_value_1> <$pet_skill_status_duration_1>", pet, dataStore));
        // Level data must not be written into the shared row of the effect, or later descriptions
        // would show 9 instead of 1.5.
        Assert.Equal(1.5f, ClientDataStore.Instance.GetStatusEffectData(2)!.Duration);
    }
}
