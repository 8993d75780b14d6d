/*
 * Declares the consistency rules for the tables of the game modes: tower, boss, alchemist and
 * trial dungeons, guild raids and dispatches. Each entry chains general checks on columns with
 * rules of its own, which get one row, or the whole table where neighbouring rows must fit
 * together. These rules look up other tables, spawn layouts and sprites through the Checker and
 * report what a cell should hold instead. Nothing is changed or returned, so one row can cause
 * several errors.
 */
using System.Globalization;
using Karvex.Data.Client;

namespace Karvex.Tools.Content.Check.Rules;

internal static class ModeRules
{
    /// <summary>
    /// Building this array only stores the rules. The lambdas run later, when a caller hands them a
    /// row or table with its Checker.
    /// </summary>
    public static readonly TableRules[] All =
    [
        new TableRules<ClientInfiniteTower>("InfiniteTower").Steps("Floor").Reward().Rule((row, checker) =>
        {
            // The pattern matches only an empty result. If Find returned null, the floor would
            // pass without an error.
            if (checker.Spawns.Find("BattleInfiniteTower_Spawn", ("floor", row.Int("Floor"))) is { Count: 0 })
                checker.Report.Error(row, "Floor", "a floor with a wave in BattleInfiniteTower_Spawn");
        }),
        new TableRules<ClientEventBossDungeon>("EventBossDungeon").Key("Id/Difficulty").Steps("Difficulty", "Id")
            .Texts("NameKey", "DescKey").Row("BattleScene", "SceneId").Row("EventData", "Id", "SubId").Reward(),
        new TableRules<ClientAlchemistDungeonBuff>("AlchemistDungeonBuff").Key("Id").Texts("NameText", "DescText").Stats()
            .SameLength("EnhanceStatusEffectIds", "EnhanceStatusEffectValues").SameLength("EnhanceSkillIds", "EnhanceSkillPowers")
            .Row("BattleSynergy", "SynergyType", "Type").Rule(Enhances).Rule(Describes),
        new TableRules<ClientAlchemistNode>("AlchemistNode").Key("Id/Difficulty").Steps("Id", "Difficulty")
            .Row("BattleScene", "SceneId", only: "SceneType/AlchemistDungeon").Sprites("UI_Lobby", "IconName").Reward()
            .Rule((row, checker) => Wave(row, "BattleAlchemist_Spawn", "alchemistNodeId", checker)),
        new TableRules<ClientTrialDungeon>("TrialDungeon").Steps("Id").Row("BattleScene", "SceneId", only: "SceneType/TrialDungeon").Reward()
            .Rule((row, checker) => Wave(row, "BattleTrial_Spawn", "trialStageId", checker)),
        new TableRules<ClientGuildRaid>("GuildRaid").Key("Id").Texts("NameKey", "DescKey").Reward()
            .Positive("BuffSynergyPowerRate").Rule((row, checker) =>
        {
            // Both columns must match in the same row of Character, so an existing unit whose
            // IsGuildRaidBoss is 0 is reported as well.
            if (!checker.Use("Character", "Id/IsGuildRaidBoss", $"{row["CharacterId"]}/1"))
                checker.Report.Error(row, "CharacterId", "a unit with IsGuildRaidBoss 1");
            if (!checker.Use("BattleScene", "SceneType/SubId", $"GuildRaidBoss/{row["Id"]}"))
                checker.Report.Error(row, "Id", "a raid with its own scene");
            // The name of the sprite is built from the Id, so a new raid needs a new picture even
            // though no column mentions it.
            if (!checker.Assets.HasSprite("LobbyImageBtn", "lobby_btn_mode_worldraid_" + row["Id"]))
                checker.Report.Error(row, "Id", "a raid with its picture lobby_btn_mode_worldraid_ID in LobbyImageBtn");
        }),
        new TableRules<ClientGuildRaidReward>("GuildRaidReward").Reward().Expect("MinScore", "0").Whole((table, checker) =>
        {
            // Zip pairs each row with the next one, so a table with fewer than two rows has
            // nothing to compare. If a band starts at MinScore 1000, the next row must have
            // MaxScore 999. 1000 would overlap, and 998 would leave out the score 999.
            foreach (var (better, row) in table.Rows.Zip(table.Rows.Skip(1)))
                if (row.Int("MaxScore") != better.Int("MinScore") - 1)
                    checker.Report.Error(row, "MaxScore", $"{better.Int("MinScore") - 1}: the best band first, and no gap between them");
            // The first row has no upper limit. Its MaxScore must equal its MinScore, because the game shows "MaxScore or more".
            if (table.Rows.FirstOrDefault() is { } top && top["MaxScore"] != top["MinScore"])
                checker.Report.Error(top, "MaxScore", $"{top["MinScore"]}, since this band has no end");
        }),
        new TableRules<ClientDispatch>("Dispatch").Steps("Level").Reward().Sprites("LobbyImageDispatch", "ResourceImage").Rule((row, checker) =>
        {
            if (row.Int("CharacterCount") is < 1 or > 10) checker.Report.Error(row, "CharacterCount", "1 to 10 places");
        }),
        new TableRules<ClientDispatchBoxReward>("DispatchBoxReward").Key("Id").Reward().Sum("Rate", 10000),
    ];

    /// <summary>Checks that the description of a card contains its values, which can also be written in percent and without a minus sign.</summary>
    private static void Describes(Row row, Checker checker)
    {
        // A cell of 0.15 can appear in the text as 15 or 0.15, and -0.2 as 20 or 0.2. Cells that
        // are not numbers are skipped. The invariant culture keeps the decimal point independent
        // of the computer's language settings.
        foreach (var cell in row.List("StatusValues"))
            if (double.TryParse(cell, CultureInfo.InvariantCulture, out var value))
                checker.ExpectInText(row, "StatusValues", row["DescText"], Math.Abs(value * 100), Math.Abs(value));
    }

    /// <summary>Checks that a card of the alchemist's dungeon enhances only skills and status effects of its own synergy.</summary>
    /// <remarks>The card works only while this synergy is active.</remarks>
    private static void Enhances(Row row, Checker checker)
    {
        // A synergy can have several rows, one per tier, and a card may enhance what any of them
        // grants. For an unknown SynergyType the sets below stay empty, so each id on the card is
        // reported.
        var tiers = checker["BattleSynergy"].Find("Type", row["SynergyType"]);
        var skills = tiers.SelectMany(tier => tier.List("SkillIds")).ToHashSet();
        // Effects count if a tier grants them directly or if one of its skills applies them, by
        // itself or with its projectile. An effect that comes from another column has to be added
        // here before a card can enhance it.
        var effects = skills.SelectMany(id => checker["Skill"].Find("Id", id))
            .SelectMany(skill => skill.List("StatusEffectIds").Concat(skill.List("ProjectileStatusEffectIds")))
            .Concat(tiers.SelectMany(tier => tier.List("StatusEffectIds").Concat(tier.List("MoreStatusEffectIds")))).ToHashSet();
        // An empty list is a subset of every set, so cards that enhance no effects pass.
        if (!effects.IsSupersetOf(row.List("EnhanceStatusEffectIds")))
            checker.Report.Error(row, "EnhanceStatusEffectIds", $"some of the effects of {row["SynergyType"]}: {string.Join(' ', effects)}");
        if (!skills.IsSupersetOf(row.List("EnhanceSkillIds")))
            checker.Report.Error(row, "EnhanceSkillIds", $"some of the skills of {row["SynergyType"]}: {string.Join(' ', skills)}");
    }

    private static void Wave(Row row, string layout, string field, Checker checker)
    {
        // Only round 1 is looked up, because a stage needs its first wave to start. The field
        // differs between layouts, but its value is the row's Id in each case.
        if (checker.Spawns.Find(layout, (field, row.Int("Id")), ("round", 1)) is { Count: 0 })
            checker.Report.Error(row, "Id", $"a number with waves in {layout}");
    }
}
