/*
 * Tests how table rows turn the text of their cells into lists, enums, dates and bonuses. Some
 * tests set the properties of a row directly, others load a small table and fetch the row from the
 * store. The rules for bad input differ between columns: an entry may be skipped, end the list or
 * raise an exception. Each test fixes one of these rules, so do not unify the parsers without
 * checking them here.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Data;

public class RowTests
{
    private static ClientDataStore Store => ClientDataStore.Instance;

    [Theory]
    [InlineData("3@x@5", 2, "3 5")]
    [InlineData("", 0, "")]
    [InlineData("2@", 1, "2")]
    public void Invalid_entries_in_a_list_of_numbers_are_skipped(string cell, int count, string expected)
    {
        var row = new ClientSkillData { ProjectileStatusEffectIds = cell };
        Assert.Equal(count, row.ProjectileStatusEffectList.Count);
        Assert.Equal(expected, string.Join(' ', row.ProjectileStatusEffectList));
    }

    [Fact]
    public void A_list_of_status_effect_ids_is_read_only_up_to_the_first_invalid_id()
    {
        // The error appears while loading, since Load returns its list before any ids are
        // requested. Unlike in the test above, the valid 102 after the bad entry is lost.
        var errors = TestTables.Load(("Skill.csv", "Id|StatusEffectIds\n1|101@x@102\n2|101@102"));
        Assert.Single(errors);
        Assert.Equal([101], Store.GetSkillData(1)!.GetStatusEffectIds());
        Assert.Equal([101, 102], Store.GetSkillData(2)!.GetStatusEffectIds());
    }

    [Fact]
    public void Enum_values_in_the_tables_are_accepted_only_as_exact_names_or_numbers()
    {
        // The number 7 is accepted as a SceneType.
        var row = new ClientBattleScene { BuffSynergies = "Brave@Knight", SceneType = "7" };
        Assert.Equal(SceneType.InfiniteTowerFormation, row.ESceneType);
        // Enum.Parse alone would accept a comma or a leading space. A rejected value leaves the
        // previous list in place, as the last assertion shows.
        foreach (var bad in new[] { "Brave@", "brave", "Brave,Knight", " Brave" })
            Assert.Throws<ArgumentException>(() => row.BuffSynergies = bad);
        Assert.Equal([SynergyType.Brave, SynergyType.Knight], row.BuffSynergyList);
    }

    [Fact]
    public void Sale_dates_are_converted_from_server_time_but_event_dates_are_read_as_written()
    {
        var product = new ClientShopData { SellStartDate = "2023-01-01 05:00:00" };
        // Server time is nine hours ahead of UTC, so 05:00 becomes 20:00 on the day before.
        Assert.Equal(new DateTime(2022, 12, 31, 20, 0, 0), product.SellStartDateUtcTime);
        Assert.Equal(new DateTime(2023, 1, 1, 5, 0, 0), new ClientEventData { StartDate = "2023-01-01 05:00:00" }.StartDateTime);
        Assert.Throws<FormatException>(() => product.SellEndDate = "soon");
        // The setter throws before it stores anything, so the date keeps its default.
        Assert.Equal(DateTime.MinValue, product.SellEndDateUtcTime);
    }

    [Fact]
    public void The_shortest_list_in_a_table_row_determines_the_number_of_bonuses()
    {
        // There are three types and values but only two kinds, so MaxMp is dropped. The empty
        // value in the middle counts as 0 and keeps its place, so later entries stay aligned. Two
        // skill ids with one power give one entry.
        var row = new ClientAlchemistDungeonBuff
        {
            StatusTypes = "MaxHp@CriticalRate@MaxMp", StatusValues = "0.1@@5", ChangeStatusType = "Percent@Value",
            EnhanceSkillIds = "1@2", EnhanceSkillPowers = "0.5",
        };
        var infos = row.GetChangeStatusInfos();
        // The list is built once and then reused, so callers share it.
        Assert.Same(infos, row.GetChangeStatusInfos());
        Assert.Equal(
            [(CharacterStatusType.MaxHp, 0.1f, ChangeStatusType.Percent), (CharacterStatusType.CriticalRate, 0f, ChangeStatusType.Value)],
            infos.Select(info => (info.statType, info.statValue, info.changeStatusType)));
        Assert.Equal(1, Assert.Single(row.GetEnhanceSynergySkillInfos()).skillId);
    }

    [Fact]
    public void A_hero_has_the_stats_and_skills_in_its_table_row_except_skills_with_id_0()
    {
        // The column PhysicalArmorPenetration supplies the stat PhysicalArmorPenetrationPercent.
        TestTables.Load(("Character.csv", "Id|OpenSkillId|MaxHp|PhysicalArmorPenetration|IsUseMana\n1|1101@0@1102|250|0.3|false"));
        var hero = Store.GetCharacterData(1)!;
        Assert.Equal([1101, 1102], hero.GetOpenSkillIds());
        Assert.Equal(250, hero.MaxHp);
        Assert.Equal(0.3f, hero.GetStatusValue(CharacterStatusType.PhysicalArmorPenetrationPercent));
        Assert.False(hero.IsUseMana);
    }

    [Fact]
    public void Raising_a_skill_level_changes_only_a_copy_of_the_table_row()
    {
        TestTables.Load(
            ("Skill.csv", "Id|Power|StatusEffectIds|SkillCastCondition1|SkillCastConditionValue1|ProjectileName\n1|2.5|101|UseSkill||Arrow"),
            ("SkillLevelData.csv",
                "Id|Level|Power|StatusEffectIds|SkillCastCondition1|SkillCastConditionValue1|ProjectileName\n1|2|0||BelowHpPercent|0.5|"));
        var row = Store.GetSkillData(1)!;
        // The conditions are read before copying, so the copy must show its new ones even if the
        // row has already parsed its own.
        row.GetSkillCastConditions();
        var skill = row.Copy();
        skill.ChangeLevelData(Store.GetSkillLevelData(1, 2));

        // A power of 0 and an empty projectile name keep the old values, but an empty list of
        // status effects replaces the old one.
        Assert.Equal((2.5f, "Arrow", 0), (skill.Power, skill.ProjectileName, skill.GetStatusEffectIds().Count));
        Assert.Equal(
            [(SkillCastCondition.BelowHpPercent, "0.5"), (SkillCastCondition.None, "")],
            skill.GetSkillCastConditions().Select(info => (info.condition, info.value)));
        Assert.Equal([101], row.GetStatusEffectIds());
        Assert.Equal(SkillCastCondition.UseSkill, row.GetSkillCastConditions()[0].condition);
    }
}
