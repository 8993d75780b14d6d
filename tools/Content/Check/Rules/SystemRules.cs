/*
 * Builds the list of content checks for the game's settings, tutorials, prohibited words,
 * masteries, profile portraits and texts. Each entry chains shared rules such as Key, Texts and
 * Rows, then adds lambdas for what only that table needs. Lambdas given to Whole receive the
 * table, those given to Rule receive a single row, and both report problems through the checker
 * they are passed. The last argument of an error names what was expected in the cell, not what was
 * found there.
 */
using System.Globalization;
using Karvex.Data.Client;

namespace Karvex.Tools.Content.Check.Rules;

internal static class SystemRules
{
    /// <summary>The settings that must be in the table, because the code reads them and has no default values.</summary>
    private static readonly string[] Tunables =
    [
        "AlchemistDungeonBuffMaxInventoryCount", "AlchemistDungeonMaxResetCount", "AlchemistDungeonResetGem",
        "AlchemistDungeonSeason", "BattleFieldSeason",
        "BattleRouletteCost", "BuyGoldSeasonPassPointCost", "ChangeNicknameCost", "CharacterDiceMaterialCount", "CharacterDiceMaterialItemId",
        "CharacterDrawCeilingCardCount", "CharacterDrawCeilingCount", "CreateGuildCost", "DailyMaxReceiveFriendshipPoint", "DrawArtifactItemCount",
        "DrawArtifactItemId", "DrawArtifactItemIncreaseCount", "EntrancePointChargePeriodSecond", "EventBossDungeonDifficultyIncreaseValue",
        "EventHeroDungeonDifficultyIncreaseValue", "EventScarecrowDungeonDifficultyIncreaseValue",
        "ExclusiveWeaponOpenGrade", "GuildRaidBossAttackPowerUpRate",
        "InitCustomSummonGem", "MaxAttackSpeed", "MaxChatBlockCount", "MaxFriendCount", "MaxGuildRaidSetFormationCount", "MaxOpenStageRewardCount",
        "MaxPvPEntranceCount", "MaxPvPSetFormationCount", "MaxSpecialSummonCount", "MaxSquadPresetCount", "MaxSweepCount", "NormalPvPSeason",
        "OfflineModeClearMaxMinute", "OfflineModeClearMinute", "PickupCharacterDrawRate", "PlayRouletteCount",
        "PvPAdditionalEntranceCost", "ResetArtifactCostGem",
        "ResetCharacterExpGem", "SameCharacterCountStageEtc", "SameCharacterCountStageNormal", "SameCharacterCountStageTwo", "SpecialSummonRate",
        "StageLevelDifficultyIncreaseValue", "TagPvPSeason", "TrialSeason",
    ];

    public static readonly TableRules[] All =
    [
        new TableRules<ClientGameConfig>("GameConfig").Key("Key")
            .Whole((table, checker) =>
            {
                // Looks for the names among the table's keys rather than the reverse, so it is the
                // list above that decides which settings are required.
                foreach (var tunable in Tunables) TableRules.Expect(table, "Key", tunable, checker);
            })
            .Rule((row, checker) =>
            {
                // An empty or unreadable cell fails here and leaves value at 0. The rule doesn't
                // stop after an error, so the text comparisons below then run with that 0.
                if (!double.TryParse(row["Value"], CultureInfo.InvariantCulture, out var value) || value < 0)
                    checker.Report.Error(row, "Value", "a number, 0 or more");
                // The suffix decides which settings hold item ids, so a new setting ending in
                // "ItemId" is covered without a change here. The lookup runs only for those keys.
                if (row["Key"].EndsWith("ItemId", StringComparison.Ordinal) && !checker.Use("ItemData", "Id", row["Value"]))
                    checker.Report.Error(row, "Value", "the id of a row in ItemData");
                // Int returns 0 for text that isn't a whole number, so "5.5" is rejected here
                // although it passes the number check above. 49 is accepted and 50 is not.
                if (row["Key"] == "MaxSquadPresetCount" && row.Int("Value") is < 1 or >= 50)
                    checker.Report.Error(row, "Value", "1 to 49: other presets begin at 50");
                // The parsed number goes along with the key of a tutorial text, which ties this
                // setting to the wording players read.
                if (row["Key"] == "SameCharacterCountStageNormal") checker.ExpectInText(row, "Value", "Tutorial_5_1", value);
                // Two numbers are passed for the one text: the setting divided by 60, and the
                // setting itself. The division keeps fractions, so 120 gives 2 and 120, while 90
                // gives 1.5 and 90.
                if (row["Key"] is "OfflineModeClearMinute" or "OfflineModeClearMaxMinute")
                    checker.ExpectInText(row, "Value", "OfflineModeDesc", value / 60, value);
            }),
        new TableRules<ClientTutorial>("Tutorial").Key("Id/Group/Order").Steps("Order", "Id/Group").Texts("DialogKey")
            .Rows("Tutorial", "PrerequisiteId").Rows("Character", "SaleCharacterIds")
            .Rule((row, checker) =>
            {
                // Only the exact word "None" is exempt. An empty cell isn't, and leads to a lookup
                // of the bare key "ContentsHelpType_".
                if (row["HelpType"] != "None" && !checker.HasText("ContentsHelpType_" + row["HelpType"]))
                    checker.Report.Error(row, "HelpType", $"help with the text ContentsHelpType_{row["HelpType"]}");
                // Texts accepts an empty DialogKey, so this covers the one case where empty is
                // wrong: a row whose ShowDialog is 1.
                if (row["ShowDialog"] == "1" && row["DialogKey"].Length == 0)
                    checker.Report.Error(row, "DialogKey", "a text, since the dialog is shown");
            }),
        new TableRules<ClientProhibitedWord>("ProhibitedWords", ',').Key("Id").Filled("Word"),
        new TableRules<ClientMasteryData>("Mastery").Key("Id").NeverNegative().Texts("NameKey", "DescKey")
            .Rows("Mastery", "PreconditionIds").Sprites("UI_Mastery", "ResourceIcon").Positive("MaxLevel", "IncreaseValue")
            .Rule((row, checker) =>
            {
                // The two lists are paired by position. "3@5" with "10" is an error, 2 ids against
                // 1 level, while two empty cells pass because both give lists of length 0.
                if (row.List("PreconditionIds").Length != row.List("PreconditionLevels").Length)
                    checker.Report.Error(row, "PreconditionLevels", "one level for each of PreconditionIds");
                // Apart from stats, this is the only mastery effect that battles support.
                if (row["EffectType"] is not ("None" or "IncreaseStartBattleGold"))
                    checker.Report.Error(row, "EffectType", "an effect that some battle asks for");
                // Battles add EffectValue for each level, but the mastery's description adds IncreaseValue, so both must be the same.
                if (row["EffectType"] != "None" && row["EffectValue"] != row["IncreaseValue"])
                    checker.Report.Error(row, "IncreaseValue", $"the same as EffectValue, {row["EffectValue"]}");
            }),
        new TableRules<ClientProfilePortrait>("ProfilePortrait").Key("Id").Sprites("UI_ProfilePortrait", "IconName"),
        new TableRules<ClientTextData>("TextData").Referred().Whole(TextRules.Check),
    ];
}
