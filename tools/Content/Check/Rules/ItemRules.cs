/*
 * Checks the tables for items, accessories, artifacts, exclusive weapons and their runes. Each
 * chain in All covers keys, texts, pictures and levels, and small lambdas handle columns that
 * matter only for certain types of row. Range builds the rule that compares a lower and an upper
 * column, so tables with different column names can share it.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check.Rules;

internal static class ItemRules
{
    public static readonly TableRules[] All =
    [
        new TableRules<ClientItemData>("ItemData").Key("Id").Texts("NameKey", "DescKey").Filled("IconName")
            .Sprites("@IconAtlas", "IconName").Every<ItemType>("ItemType"),
        new TableRules<ClientAccessoryData>("AccessoryData").Key("Id").Texts("NameTextKey").Row("ItemData", "DisassembleMaterialId")
            .Rule(Range("MinStatusValue", "MaxStatusValue"))
            .Sprites("@AtlasName", "IconName"),
        new TableRules<ClientAccessoryOption>("AccessoryOption").Key("Id").Texts("DescKey").Rows("Skill", "SkillId")
            .Rule(Range("ValueMin", "ValueMax"))
            .Rule((row, checker) =>
            {
                // A SkillId of 0 means no skill, which is fine for options that apply to something
                // else.
                if (row["ApplyType"] == "Skill" && row["SkillId"] == "0") checker.Report.Error(row, "SkillId", "the skill of this option");
            }),
        new TableRules<ClientArtifactData>("ArtifactData").Key("Id/Grade").Steps("Grade", "Id", from: 0, to: 10).Texts("NameKey", "DescKey")
            .Rows("Skill", "SkillIds").Rows("StatusEffect", "StatusEffectIds", "MoreStatusEffectIds")
            .Stats().Stats("MoreStatusTypes", "MoreStatusValues", "MoreChangeStatusType")
            .Stats("HaveStatusTypes", "HaveStatusValues", "HaveChangeStatusTypes")
            .Sprites("UI_Artifact", "IconName").Assets("Assets/Prefabs/Battle/VisualEffect/", ".prefab", "VisualEffectName")
            .Rule((row, checker) =>
            {
                // EffectValue is read as the id of a unit only for this effect type, so the lookup
                // must stay behind the type check.
                if (row["ArtifactEffectType"] == "Scarecrow" && !checker.Use("Character", "Id", row["EffectValue"]))
                    checker.Report.Error(row, "EffectValue", "the id of the scarecrow in Character");
                // SkillIds is a list, so a missing skill shows as an empty cell here and not as 0.
                if (row["ArtifactEffectType"] == "CharacterSkill" && row["SkillIds"].Length == 0)
                    checker.Report.Error(row, "SkillIds", "the skill this artifact gives");
            }),
        new TableRules<ClientArtifactExp>("ArtifactExpData").Steps("Level", to: 10)
            .Row("ItemData", "MaterialItemId", only: "ItemType/ArtifactEnhanceMaterial"),
        new TableRules<ClientArtifactDraw>("DrawArtifact").Key("DrawType").Texts("NameKey").Every<ArtifactDrawType>("DrawType"),
        new TableRules<ClientExclusiveWeapon>("ExclusiveWeapon").Key("CharacterId/Level").Steps("Level", "CharacterId", from: 0)
            .Row("Character", "CharacterId")
            .Row("ExclusiveWeaponLevel", "Level", "Level").Sprites("UI_ExclusiveWeaponIcon", "IconName"),
        new TableRules<ClientExclusiveWeaponLevel>("ExclusiveWeaponLevel").Steps("Level", from: 0)
            .Row("ItemData", "MaterialItemId", only: "ItemType/EnhanceExclusiveWeapon")
            .Rule((row, checker) =>
            {
                // The rate counts hundredths of a percent: 250 is 2.5% and 10000 is certain
                // success. A rate of 0 is reported, because such a level could never be reached.
                if (row.Int("EnhanceRate") is < 1 or > 10000) checker.Report.Error(row, "EnhanceRate", "1 to 10000 hundredths of a percent");
                // Unlike the rate, 0 is valid here and means a weapon without sockets.
                if (row.Int("RuneCount") is < 0 or > 5) checker.Report.Error(row, "RuneCount", "0 to 5 sockets");
            }),
        new TableRules<ClientExclusiveWeaponRune>("ExclusiveWeaponRune").Key("Id").Texts("NameTextKey").Rule(Range("ValueMin", "ValueMax"))
            .Sprites("UI_Rune", "IconName")
            .Rule((row, checker) =>
            {
                // The text and the picture depend on the stat and not on the grade, so checking
                // the Common rune is enough and avoids a repeated report for each higher grade.
                // This relies on every stat having a Common rune.
                if (row["Grade"] != "Common") return;
                if (!checker.HasText("RuneName_" + row["StatusType"]))
                    checker.Report.Error(row, "StatusType", $"a stat with the text RuneName_{row["StatusType"]}");
                if (!checker.Assets.HasSprite("UI_Rune", "Icon_Rune_Sorting_" + row["StatusType"]))
                    checker.Report.Error(row, "StatusType", "a stat with its filter picture in UI_Rune");
            }),
    ];

    /// <summary>
    /// Returns a rule that remembers the two column names, ready to be passed to Rule in a chain.
    /// </summary>
    private static Action<Row, Checker> Range(string min, string max) => (row, checker) =>
    {
        // Equal values pass and give a fixed value. The columns are compared as numbers, so a
        // negative range must run from -10 to -5, not the other way round.
        if (row.Number(min) > row.Number(max)) checker.Report.Error(row, min, $"at most {max}, {row[max]}");
    };
}
